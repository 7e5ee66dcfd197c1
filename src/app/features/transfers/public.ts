export { TransferableProductsFeatureCodes } from './models/feature-codes';
export { TransferableProductsFacade } from './transfer/data/transferable-products-facade';
export { ReblockingFacade } from './reblocking/data/reblocking-facade';
