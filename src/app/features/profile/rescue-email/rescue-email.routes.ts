/*
 * Declares the two routes that edit the rescue e-mail, one returning to connection and security
 * and one for the login steps. Both fetch their page on demand and share the same traces, but
 * differ in how the employee may leave them.
 */
import type { Routes } from '@angular/router';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbModel } from '@core/navigation/breadcrumb';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ProfileExit } from '../models/profile-exit';

/**
 * The first route takes this key as its title, the second inside its breadcrumb model.
 */
const title = 'page.profile.connection-and-security-detail.rescue-mail-management.update.breadcrumb';
/**
 * Spread into both routes, so a change here alters what the two of them record.
 */
const traces = {
  trace: ProfileContactTraces[ProfileTraceCode.UPDATE_RESCUE_MAIL],
  log: MobileLogFeatureCode.SC_EP_OP_ADRMAIL_SOS,
};

/**
 * Only the first route mounts the delete overlay, because the login page has no delete click.
 */
export const rescueEmailRoutes: Routes = [
  page(
    ProfileRoute.UPDATE_RESCUE_MAIL_LINK,
    () => import('./pages/update-rescue-mail-page').then((m) => m.UpdateRescueMailPage),
    {
      title,
      ...traces,
      back: ProfileRoute.CONNECTION_AND_SECURITY_LINK,
      exitEvent: ProfileExit.EXIT_MAIL,
      blockingMessages: FeatureCode.EP_OP_ADRMAILRECUP,
      guards: [
        mountOverlay(() =>
          import('./components/page-delete-rescue-email-component').then(
            (m) => m.PageDeleteRescueEmailComponent,
          ),
        ),
      ],
    },
  ),
  page(
    ProfileRoute.UPDATE_RESCUE_MAIL_LOGIN_LINK,
    () => import('./pages/update-rescue-mail-login-page').then((m) => m.UpdateRescueMailLoginPage),
    {
      ...traces,
      // No arrow, but a back link for the close button to follow.
      data: { breadcrumb: new BreadcrumbModel(title, SavingRoute.ROOT, true, undefined, undefined, false) },
    },
  ),
];
