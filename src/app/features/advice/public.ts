export { AdviceFacade } from './data/advice-facade';
export { AdvicePendingKey } from './data/advice-pending-key';
export type { AdviceProject, AdvisedOrder, AssetClassShare, ProfitSharingAdviceView } from './models/advice';
