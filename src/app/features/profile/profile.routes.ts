/*
 * Gathers the routes of the profile feature into one lazily loaded tree. Sections with a route
 * file of their own are spread in, and the two remaining pages are declared here with their title,
 * back target and logging. A parent route with an empty path wraps them, so that one provider
 * covers the whole feature without adding to the URL.
 */
import { inject, provideEnvironmentInitializer } from '@angular/core';
import type { Routes } from '@angular/router';
import { ProfileTraceCode, ProfileTraces } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { addressRoutes } from './address/address.routes';
import { bankRoutes } from './bank/bank.routes';
import { birthRoutes } from './birth/birth.routes';
import { ProfileExitListener } from './data/profile-exit-listener';
import { homeRoutes } from './home/home.routes';
import { rescueEmailRoutes } from './rescue-email/rescue-email.routes';
import { securityRoutes } from './security/security.routes';

/**
 * The router takes the first match, so the order counts as soon as two paths could match the same
 * URL.
 */
const pages: Routes = [
  ...homeRoutes,
  ...securityRoutes,
  ...rescueEmailRoutes,
  ...addressRoutes,
  page(
    ProfileRoute.SUBSCRIPTIONS_LINK,
    () => import('./subscriptions/pages/subscriptions-page').then((m) => m.SubscriptionsPage),
    {
      title: 'page.profile.subscriptions.breadcrumb',
      back: ProfileRoute.ROOT,
      trace: ProfileTraces[ProfileTraceCode.SUBSCRIPTIONS],
      log: MobileLogFeatureCode.SC_EP_OPTPREF,
    },
  ),
  ...bankRoutes,
  ...birthRoutes,
  page(
    ProfileRoute.PERIODIC_CONTROL_LINK,
    () => import('./periodic-control/pages/periodic-control-page').then((m) => m.PeriodicControlPage),
    { title: 'page.profile.periodic-control.title', back: false, log: MobileLogFeatureCode.EP_OP_CTRLPERIOD },
  ),
];

/**
 * The listener is injected for the effect of creating it. The initializer runs when the injector
 * of this route is set up, before a page below it is shown, so no page has to ask for the
 * listener.
 */
export default [
  {
    path: '',
    providers: [provideEnvironmentInitializer(() => inject(ProfileExitListener))],
    children: pages,
  },
] satisfies Routes;
