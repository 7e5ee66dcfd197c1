import type { Routes } from '@angular/router';
import { EarlyReleaseTraces } from '@core/analytics/catalogue/early-release-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { requireReason } from '../routes/guards';

/** What the law allows, as the CMS explains it. */
export const earlyReleaseRoutes: Routes = [
  page(
    EarlyReleaseRoute.EARLY_RELEASE,
    () => import('./pages/early-release-page').then((m) => m.EarlyReleasePage),
    {
      title: 'component.common.early-release',
      blockingMessages: 'EP_GP_CDD',
      trace: EarlyReleaseTraces.MENU_EARLY_RELEASE,
      log: MobileLogFeatureCode.EARLY_RELEASE,
    },
  ),
  page(EarlyReleaseRoute.REASON_LINK, () => import('./pages/reason-page').then((m) => m.ReasonPage), {
    ownHeader: true,
    guards: [requireReason],
    log: MobileLogFeatureCode.REDEMPTION_REASON_PAGE,
  }),
];
