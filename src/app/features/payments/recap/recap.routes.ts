/*
 * Declares two routes: the recap, which is given the ending as well through `withEnding`, and the
 * ending under its own path, which `requireSent` guards with the investments home as its argument.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { amountPage } from '../flow-page';

/**
 * Both loaders are functions, so a page's code is imported only when its loader is called.
 */
const recapPage = () => import('./recap-page').then((m) => m.RecapPage);
const endPage = () => import('./end-page').then((m) => m.EndPage);

/** The recap of a payment and its ending. */
export const recapRoutes: Routes = [
  amountPage(VoluntaryPaymentRoute.RECAP_FULL, withEnding(recapPage, endPage), {
    ownHeader: true,
    log: MobileLogFeatureCode.VERS_RECAP,
  }),
  page(VoluntaryPaymentRoute.END_FULL, endPage, {
    guards: [requireSent(InvestmentsRoute.HOME_FULL)],
    log: MobileLogFeatureCode.VERS_ENDING,
  }),
];
