export { TransferableProductsFeatureCodes } from './models/feature-codes';
export { TransferableProductsFacade } from './transfer/data/transferable-products-facade';
