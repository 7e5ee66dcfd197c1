export { AvailabilityFacade } from './availability/data/availability-facade';
export { planTitle } from './builders/plans';
export { SavingBcaDetailViewmodel } from './builders/saving-bca-detail-viewmodel';
export { SavingDetailViewModel } from './builders/saving-detail-view-model';
export { SavingInvestmentOptionsViewmodel } from './builders/saving-investment-options-viewmodel';
export { SavingProductViewmodel } from './builders/saving-product-viewmodel';
export { SavingsViewModel } from './builders/savings-view-model';
export { SavingCompositionViewModel } from './composition/builders/saving-composition-view-model';
export type { SavingCompositionMobileVm, SavingCompositionVm } from './composition/models/saving-composition';
export { SavingFacade } from './data/saving-facade';
export { SavingEvolutionFacade } from './evolution/data/saving-evolution-facade';
export type { SavingEvolutionDetail } from './evolution/models/saving-evolution';
export type { BcaDetailVm, BcaPeriodVm } from './models/bca-detail';
export { createSavingDetail, SavingDetailType, SavingTab } from './models/saving-detail';
export type { SavingDetailMobile, SavingDetailModel } from './models/saving-detail';
export type * from './models/savings';
export { SavingOriginDetailViewModel } from './origin/builders/saving-origin-detail-view-model';
export type { SavingOriginDetail } from './origin/models/saving-origin';
export { SavingPendingKey } from './products/data/products-loaded';
export { SavingEffects } from './products/data/saving-effects';
export {
  SavingActions,
  SavingApiActions,
  savingFeature,
  SavingInvestmentsActions,
  SavingProductsActions,
} from './products/data/saving-slice';
export type * from './products/models/outside-savings';
export type * from './products/models/products';
