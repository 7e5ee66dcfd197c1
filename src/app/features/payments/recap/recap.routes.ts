import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { amountPage } from '../flow-page';

const loadEnding = () => import('./end-page').then((m) => m.EndPage);

/** With the ending: were that missing once the payment is out, the recap would offer to pay again. */
const loadRecap = () => Promise.all([import('./recap-page'), loadEnding()]).then(([m]) => m.RecapPage);

/** The recap of a payment and its ending. */
export const recapRoutes: Routes = [
  amountPage(VoluntaryPaymentRoute.RECAP_FULL, loadRecap, {
    ownHeader: true,
    log: MobileLogFeatureCode.VERS_RECAP,
  }),
  page(VoluntaryPaymentRoute.END_FULL, loadEnding, {
    guards: [requireSent(InvestmentsRoute.HOME_FULL)],
    log: MobileLogFeatureCode.VERS_ENDING,
  }),
];
