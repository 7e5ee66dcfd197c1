export { BoFacade } from './data/bo-facade';
export { BoNavigationHelper } from './data/bo-navigation-helper';
export { injectReplyOpener } from './data/bo-reply-opener';
export { ProfitSharingTransactionFacade } from './data/profit-sharing-transaction-facade';
export type { ProfitSharingVM } from './models/profit-sharing-vm';
export { CardBoViewModel } from './builders/card-bo-view-model';
export { ShareholdingFacade } from './data/shareholding-facade';
export type { ShareholdingOperation } from './models/shareholding';
export { OstrinaNavigationService } from './shareholding/data/ostrina-navigation-service';
