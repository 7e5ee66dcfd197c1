export type { RetirementProjectVM } from './models/retirement-plan';
