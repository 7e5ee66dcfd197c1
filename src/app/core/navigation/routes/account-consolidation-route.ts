/*
 * Paths of the account consolidation pages, each child under a short key and, with `_FULL`, as a
 * complete path: `EMITTER` is `emitter`, `EMITTER_FULL` is
 * `operations/account-consolidation/emitter`. The root is written twice, so both must change
 * together.
 */
import { fullPaths } from './full-paths';

export const AccountConsolidationRoute = {
  ROOT: 'operations/account-consolidation',
  ...fullPaths('operations/account-consolidation', '_FULL', {
    EMITTER: 'emitter',
    RECEIVER: 'receiver',
    DOCUMENT_UPLOAD_ART83: 'document-upload/art83',
    DOCUMENT_UPLOAD_KYC_CHOICE: 'document-upload/kyc',
    DOCUMENT_UPLOAD_KYC_UPLOAD: 'document-upload/kyc/identity-document-upload',
    DOCUMENT_UPLOAD_REQUIRED_DOCUMENTS: 'document-upload/required-documents',
    DOCUMENT_UPLOAD_ENDING: 'document-upload/ending',
  }),
} as const;
