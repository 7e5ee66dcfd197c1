/*
 * Declares the routes of the profile's first page and of the charter page, each with a dynamic
 * import that keeps the component out of the bundle holding this list.
 */
import type { Routes } from '@angular/router';
import { ProfileTraceCode, ProfileTraces } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

/**
 * The `back` targets form a chain: charter to profile, profile to savings. Only the profile page
 * has a trace and a log code.
 */
export const homeRoutes: Routes = [
  page(ProfileRoute.ROOT, () => import('./pages/profile-page').then((m) => m.ProfilePage), {
    title: 'page.profile.home.breadcrumb',
    back: SavingRoute.ROOT,
    trace: ProfileTraces[ProfileTraceCode.PROFILE],
    log: MobileLogFeatureCode.SC_EP_AV_IDE,
  }),
  page(ProfileRoute.CHARTER_LINK, () => import('./pages/charter-page').then((m) => m.CharterPage), {
    title: 'page.profile.charter.breadcrumb',
    back: ProfileRoute.ROOT,
    close: true,
  }),
];
