/**
 * Complete paths of the control pages. Identity verification and wealth information each have one
 * for saving and one for investment; the document upload has a single path.
 */
export const ControlsRoute = {
  IDENTITY_VERIFICATION_SAVING: 'controls/saving/identity-verification',
  IDENTITY_VERIFICATION_INVESTMENT: 'controls/investment/identity-verification',
  WEALTH_INFORMATION_SAVING: 'controls/saving/wealth-information',
  WEALTH_INFORMATION_INVESTMENT: 'controls/investment/wealth-information',
  IDENTITY_VERIFICATION_DOCUMENT_UPLOAD: 'controls/identity-verification/identity-document-upload',
} as const;
