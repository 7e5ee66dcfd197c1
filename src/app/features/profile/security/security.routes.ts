/*
 * Declares the routes of the connection and security page and of the biometric settings page. Each
 * page is imported when its route is visited, which keeps its code out of the initial load.
 */
import type { Routes } from '@angular/router';
import { MenuMobileTraces, MenuTraceCode } from '@core/analytics/catalogue/menu-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';

/**
 * Only the first route names a page to go back to, and only the second adds a trace to its log
 * code.
 */
export const securityRoutes: Routes = [
  page(
    ProfileRoute.CONNECTION_AND_SECURITY_LINK,
    () =>
      import('./pages/connection-and-security-details-page').then((m) => m.ConnectionAndSecurityDetailsPage),
    {
      title: 'page.profile.connection-and-security-detail.breadcrumb',
      back: ProfileRoute.ROOT,
      log: MobileLogFeatureCode.SC_EP_CONNEX_SECU,
    },
  ),
  page(
    ProfileRoute.SECURITY_SETTINGS_LINK,
    () => import('./pages/security-settings-page').then((m) => m.SecuritySettingsPage),
    {
      title: 'component.common.security-settings',
      trace: MenuMobileTraces[MenuTraceCode.MENU_SECURITY_SETTINGS],
      log: MobileLogFeatureCode.SC_EP_OP_AUTHBIO,
    },
  ),
];
