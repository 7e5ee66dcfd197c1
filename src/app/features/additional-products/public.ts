export { DistributionStore } from './data/distribution-store';
export { DistributionFacade } from './data/distribution-facade';
export { DonationDialogHelper } from './data/donation-dialog-helper';
