/*
 * Lists the routes for the employee's personal, postal and tax details. Page components are
 * imported inside functions, so their code is fetched when it is needed and not with the route
 * table. Back links lead from the tax details to the personal details and from there to the
 * profile root.
 */
import type { Routes } from '@angular/router';
import { ProfileTraceCode, ProfileTraces } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { page, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { ProfileExit } from '../models/profile-exit';

/**
 * Must stay a function: a direct call here would load the page as soon as the routes are read.
 */
const postalDetailsPage = () =>
  import('./pages/update-postal-details-page').then((m) => m.UpdatePostalDetailsPage);
/**
 * Used twice below, as the ending of the postal details route and as a page under its own link, so
 * both show the same component.
 */
const letterSentPage = () =>
  import('./pages/update-postal-details-secure-post-mail-ending-page').then(
    (m) => m.UpdatePostalDetailsSecurePostMailEndingPage,
  );

/**
 * The ending page's own route has the `requireSent` guard, which is given the personal details
 * link. The overlay for cancelling an address change is mounted with the personal details page and
 * is imported on demand like the pages.
 */
export const addressRoutes: Routes = [
  page(
    ProfileRoute.PERSONAL_DETAILS_LINK,
    () => import('./pages/personal-details-page').then((m) => m.PersonalDetailsPage),
    {
      title: 'page.profile.personal-detail.breadcrumb',
      back: ProfileRoute.ROOT,
      trace: ProfileTraces[ProfileTraceCode.PERSONAL_DETAILS],
      log: MobileLogFeatureCode.SC_EP_OP_ADR,
      guards: [
        mountOverlay(() =>
          import('./components/page-cancel-address-modification').then(
            (m) => m.PageCancelAddressModification,
          ),
        ),
      ],
    },
  ),
  page(ProfileRoute.UPDATE_POSTAL_DETAILS_LINK, withEnding(postalDetailsPage, letterSentPage), {
    ownHeader: true,
    blockingMessages: FeatureCode.EP_OP_ADR,
    trace: ProfileTraces[ProfileTraceCode.UPDATE_POSTAL_DETAILS],
  }),
  page(ProfileRoute.UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_ENDING_LINK, letterSentPage, {
    guards: [requireSent(ProfileRoute.PERSONAL_DETAILS_LINK)],
  }),
  page(
    ProfileRoute.UPDATE_TAX_DETAILS_LINK,
    () => import('./pages/update-tax-details-page').then((m) => m.UpdateTaxDetailsPage),
    {
      title: 'page.profile.personal-detail.breadcrumb',
      back: ProfileRoute.PERSONAL_DETAILS_LINK,
      exitEvent: ProfileExit.EXIT_TAX,
      blockingMessages: FeatureCode.EP_OP_IFU,
      trace: ProfileTraces[ProfileTraceCode.UPDATE_TAX_DETAILS],
      log: MobileLogFeatureCode.SC_EP_OP_IFU,
    },
  ),
];
