export { BlockingMessagesFacade } from './cms/blocking-messages-facade';
export { ContributionFacade } from './cms/contribution-facade';
export { ContributionStore } from './cms/contribution-store';
export type { ContributionState, FeatureCodeGroup } from './cms/contribution-store';
export type * from './cms/models';
export { NewsViewModel } from './cms/news-view-model';
export { provideCms } from './cms/provide-cms';
