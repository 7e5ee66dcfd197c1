export { DistributionStore } from './data/distribution-store';
