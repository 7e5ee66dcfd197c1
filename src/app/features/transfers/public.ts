export { TransferableProductsFeatureCodes } from './models/feature-codes';
