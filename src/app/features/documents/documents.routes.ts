/*
 * Declares the two pages of the documents feature, the document list and the tax information. Each
 * component is imported when its route is opened, which keeps it out of the initial bundle.
 */
import type { Routes } from '@angular/router';
import { TaxInformationMobileTraces } from '@core/analytics/catalogue/tax-information-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { TaxInformationRoute } from '@core/navigation/routes/tax-information-route';

/**
 * Only the tax page names a page to go back to, a required right, a trace and a log code.
 * `satisfies` checks the array against Routes without widening its type.
 */
export default [
  page(
    DocumentsRoute.DOCUMENTS,
    () => import('./pages/documents-page').then((m) => m.DocumentsPageComponent),
    {
      title: 'component.documents.page-title',
    },
  ),
  page(
    TaxInformationRoute.TAX_INFORMATION,
    () => import('./tax-information/pages/tax-information-page').then((m) => m.TaxInformationPage),
    {
      title: 'page.tax-information.breadcrumb',
      back: ProfileRoute.ROOT,
      rights: ['TAX_INFORMATION'],
      trace: TaxInformationMobileTraces.TAX_INFORMATION,
      log: MobileLogFeatureCode.TAX_INFORMATION,
    },
  ),
] satisfies Routes;
