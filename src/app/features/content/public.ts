export { BlockingMessagesFacade } from './data/blocking-messages-facade';
export { ContributionFacade } from './data/contribution-facade';
export { ContributionStore } from './data/contribution-store';
export type { ContributionState, FeatureCodeGroup } from './data/contribution-store';
export type * from './models/content';
export { NewsViewModel } from './builders/news-view-model';
