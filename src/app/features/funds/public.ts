export type { FundByFcp, FundPerformances } from './models/fund-by-fcp';
