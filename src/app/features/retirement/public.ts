export { RetirementPlanningFacade } from './planning/data/retirement-planning-facade';
export type { RetirementProjectVM } from './planning/models/retirement-plan';
