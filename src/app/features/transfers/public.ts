export type { DocumentContact } from './models/document-contact';
export { TransferableProductsFeatureCodes } from './models/feature-codes';
