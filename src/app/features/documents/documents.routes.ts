import type { Routes } from '@angular/router';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { TaxInformationRoute } from '@core/navigation/routes/tax-information-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(DocumentsRoute.DOCUMENTS, 'component.common.documents'),
  comingPages(TaxInformationRoute.TAX_INFORMATION, 'component.common.documents'),
] satisfies Routes;
