import type { Routes } from '@angular/router';
import { InvestmentMobileTraces } from '@core/analytics/catalogue/investment-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { flowPage } from '../flow-page';

/** The recurring payments and their detail. The payments home loads them, with the catalogue. */
export const recurringRoutes: Routes = [
  flowPage(
    InvestmentsRoute.RECURRING_FULL,
    () => import('./list/investments-recurring-page').then((m) => m.InvestmentsRecurringPage),
    {
      title: 'component.investment.recurring-investments.breadcrumb',
      back: InvestmentsRoute.HOME_FULL,
      blockingMessages: 'RECURRING_INVESTMENTS',
      log: MobileLogFeatureCode.RECURRING_INVESTMENTS,
    },
  ),
  flowPage(
    InvestmentsRoute.DETAIL_FULL,
    () => import('./detail/investments-detail-page').then((m) => m.InvestmentsDetailPage),
    {
      title: 'component.investment.detail-investments.breadcrumb',
      back: InvestmentsRoute.RECURRING_FULL,
      blockingMessages: 'EC_EP_OP_VLIB_REGVVP_MODIFICATION',
      guards: [
        mountOverlay(() =>
          import('./overlays/page-delete-investment-demand').then((m) => m.PageDeleteInvestmentDemand),
        ),
        mountOverlay(() =>
          import('./overlays/page-suspend-resume-investment-demand').then(
            (m) => m.PageSuspendResumeInvestmentDemand,
          ),
        ),
      ],
      trace: InvestmentMobileTraces.INVESTMENT_INVESTMENT_DETAIL,
      log: MobileLogFeatureCode.INVESTMENT_DETAIL,
    },
  ),
];
