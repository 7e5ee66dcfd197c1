import type { FeatureCode } from '@core/models/feature-code';

/** Whoever holds one of them may move savings. */
export const TransferableProductsFeatureCodes: readonly FeatureCode[] = [
  'EP_OP_ARB',
  'EP_OP_DMDTRF',
  'ARBITRATION_AND_TRANSFER',
];
