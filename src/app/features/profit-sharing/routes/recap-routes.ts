/*
 * Lists the routes for the closing part of a reply to an allocation: synthesis, ending, full data
 * and tax form. Steps that exist for both kinds of allocation go through twinPages, which calls
 * the options function with true and then false and yields two routes, while the data page has one
 * address and goes through replyPage directly. Both paths put the allocation guard ahead of the
 * guards given here.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { type PageOptions, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { boAddress, type BoStep } from '../builders/bo-address';
import { replyPage, twinPages } from './reply-page';

const endingPage = () => import('../recap/pages/bo-response-ending-page').then((m) => m.BoResponseEndingPage);
const synthesisPage = withEnding(
  () => import('../recap/pages/bo-response-synthesis-page').then((m) => m.BoResponseSynthesisPage),
  endingPage,
);
const dataPage = () => import('../recap/pages/bo-data-response-page').then((m) => m.BoDataResponsePage);
const taxPage = () => import('../recap/pages/bo-tax-form-page').then((m) => m.BoTaxFormPage);
const exitOverlay = () => import('../recap/components/page-exit-bo').then((m) => m.PageExitBo);

/**
 * The first call fixes the step to go back to; twinPages makes the second, once per kind, so each
 * twin returns to its own kind. With 'MIXED' and false, back is boAddress('MIXED', false).
 */
const taxSimulationFrom =
  (origin: BoStep) =>
  (mandatory: boolean): PageOptions => ({
    title: 'component.transaction.tax-simulation.title-mobile',
    back: boAddress(origin, mandatory),
    close: true,
  });

export const recapRoutes: Routes = [
  ...twinPages('SYNTHESIS', synthesisPage, (mandatory) => ({
    ownHeader: true,
    guards: [mountOverlay(exitOverlay)],
    log: mandatory ? Log.BO_RSP_RECAP : Log.BO_INT_RECAP,
  })),
  ...twinPages('ENDING', endingPage, (mandatory) => ({
    guards: [requireSent(OperationsRoute.ROOT)],
    log: mandatory ? Log.BO_RSP_SYNTHESE : Log.BO_INT_SYNTHESE,
  })),
  replyPage(ProfitSharingResponseRoute.DATA_FULL, dataPage, {
    title: 'component.transaction.bo.title-synthesis',
    back: OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
  }),
  ...twinPages('TAX_SIMULATION', taxPage, taxSimulationFrom('CHOICE')),
  ...twinPages('TAX_SIMULATION_MIXED', taxPage, taxSimulationFrom('MIXED')),
];
