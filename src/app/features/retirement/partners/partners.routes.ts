/*
 * Declares the lazily loaded partner routes and the rights they ask for. The menu, appointment and
 * ending routes share one fixed right, while the home route derives its right from the partner
 * type in the address. The ending route also has a guard built from the menu route.
 */
import type { CanActivateFn, Routes } from '@angular/router';
import { PartnerServiceType } from '@core/models/choice-values';
import { FeatureCode } from '@core/models/feature-code';
import { page, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { requireRight } from '@core/navigation/require-right';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';

const HEADER = { title: 'page.pensevia.mobile-title', back: RetirementRoute.ROOT };
const rights = [FeatureCode.EP_RT_PENSEVIA];

/**
 * The partner type is known only at navigation time, so the right is picked here and the matching
 * guard is then run with the same route and state. Another type than SORVIK, or a missing one,
 * falls back to EP_RT_PENSEVIA.
 */
const requireRightOfService: CanActivateFn = (route, state) => {
  const isSorvik = route.paramMap.get('partner-type') === PartnerServiceType.SORVIK;
  return requireRight(isSorvik ? FeatureCode.EP_AV_SORVIK : FeatureCode.EP_RT_PENSEVIA)(route, state);
};

const appointmentPage = () => import('./pages/retirement-pensevia').then((m) => m.RetirementPensevia);
const endingPage = () =>
  import('./pages/retirement-pensevia-ending-page').then((m) => m.RetirementPenseviaEndingPage);

export const partnerRoutes: Routes = [
  page(
    PartnerServiceRoute.MENU_FULL,
    () => import('./pages/retirement-pensevia-menu-page').then((m) => m.RetirementPenseviaMenuPage),
    { ...HEADER, rights },
  ),
  page(
    `${PartnerServiceRoute.HOME_FULL}/:partner-type`,
    () => import('./pages/retirement-pensevia-home-page').then((m) => m.RetirementPenseviaHomePage),
    { ...HEADER, guards: [requireRightOfService] },
  ),
  page(PartnerServiceRoute.APPOINTMENT_FULL, withEnding(appointmentPage, endingPage), { ...HEADER, rights }),
  page(PartnerServiceRoute.END_FULL, endingPage, {
    rights,
    guards: [requireSent(PartnerServiceRoute.MENU_FULL)],
  }),
];
