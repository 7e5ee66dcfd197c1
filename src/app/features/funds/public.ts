export { EsgAllocation } from './models/esg-allocation';
export type { FundByFcp, FundPerformances } from './models/fund-by-fcp';
