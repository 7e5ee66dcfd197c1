export { BlockingMessagesFacade } from './data/blocking-messages-facade';
export { ContributionStore } from './data/contribution-store';
export { provideCms } from './data/provide-cms';
