export { BoFacade } from './data/bo-facade';
export { BoNavigationHelper } from './data/bo-navigation-helper';
export type { ProfitSharingVM } from './models/profit-sharing-vm';
