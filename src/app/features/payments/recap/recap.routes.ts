import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';

/** The recap of a payment and its ending. */
export const recapRoutes: Routes = [
  page(VoluntaryPaymentRoute.RECAP_FULL, () => import('./recap-page').then((m) => m.RecapPage), {
    ownHeader: true,
    log: MobileLogFeatureCode.VERS_RECAP,
  }),
  page(VoluntaryPaymentRoute.END_FULL, () => import('./end-page').then((m) => m.EndPage), {
    log: MobileLogFeatureCode.VERS_ENDING,
  }),
];
