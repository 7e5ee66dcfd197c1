import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { AccountConsolidationFacade } from './account-consolidation-facade';

/** The first page that asks for documents, once the contact and the situation are known. */
export const documentsStep = (facade: AccountConsolidationFacade): string =>
  facade.needsIdentityCheck()
    ? AccountConsolidationRoute.DOCUMENT_UPLOAD_KYC_CHOICE_FULL
    : AccountConsolidationRoute.DOCUMENT_UPLOAD_REQUIRED_DOCUMENTS_FULL;
