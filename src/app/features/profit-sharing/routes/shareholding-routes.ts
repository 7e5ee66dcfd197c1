/*
 * Declares the single route of the share offer page, loaded on demand. It uses page directly
 * rather than replyPage, so it carries no allocation guard and can be opened without a reply under
 * way.
 */
import type { Routes } from '@angular/router';
import { ShareholdingAnalyticsTable } from '@core/analytics/catalogue/shareholding-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';

export const shareholdingRoutes: Routes = [
  page(
    ShareholdingRoute.OPERATION_FULL,
    () =>
      import('../shareholding/pages/shareholding-operation-page').then((m) => m.ShareholdingOperationPage),
    {
      ownHeader: true,
      trace: ShareholdingAnalyticsTable.SHAREHOLDING_OPERATION_PAGE_LOAD,
      log: MobileLogFeatureCode.SC_EP_ACTIONNARIAT,
    },
  ),
];
