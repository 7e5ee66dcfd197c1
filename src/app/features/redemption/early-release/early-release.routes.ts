import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { comingPage } from '../routes/coming-page';
import { requireReason } from '../routes/guards';

/** What the law allows, as the CMS explains it. */
export const earlyReleaseRoutes: Routes = [
  page(EarlyReleaseRoute.EARLY_RELEASE, comingPage, {
    title: 'component.common.early-release',
    blockingMessages: 'EP_GP_CDD',
    log: MobileLogFeatureCode.EARLY_RELEASE,
  }),
  page(EarlyReleaseRoute.REASON_LINK, comingPage, {
    ownHeader: true,
    guards: [requireReason],
    log: MobileLogFeatureCode.REDEMPTION_REASON_PAGE,
  }),
];
