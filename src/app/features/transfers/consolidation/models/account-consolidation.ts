import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  ConsolidationProductFamily,
} from '@core/models/transfer-values';
import type { DocumentContact } from '@widgets/document-contact/document-contact';

/** The families of outside plans that can be brought in, by the card that offers them. */
export interface AccountConsolidationVM {
  savingProductFamiliesToTransfer: ConsolidationProductFamily[];
  article83ProductFamiliesToTransfer: ConsolidationProductFamily[];
  otherProductFamiliesToTransfer: ConsolidationProductFamily[];
}

/** One receiving account manager. Its consolidations make one demand, on the terms of the first. */
export interface ConsolidationContact {
  consolidationId: string;
  isArt83Consolidation: boolean;
  productsLabel: string;
  documentContact: DocumentContact;
  documentsByContext: ReadonlyMap<ConsolidationDocumentContext, readonly ConsolidationDocumentType[]>;
  isSelfServiceAllowed: boolean;
  /** By the first context alone. */
  isKYCRequired: boolean;
  accountManagerCompanyCode: AccountManagerCompanyCode;
}

/** Goes through the identity check, and is never attached to a demand. */
export const IDENTITY_DOCUMENT: ConsolidationDocumentType = 'PROOF_OF_IDENTITY_DOCUMENT';
