import { FeatureCode } from './feature-code';

/** Any of them opens the redemptions. */
export const REDEMPTION_AUTHORISATIONS: readonly FeatureCode[] = [
  FeatureCode.EP_OP_DMD_RMB,
  FeatureCode.EP_OP_RMB_DSP,
  FeatureCode.EP_OP_RMB_DEBLO,
];
