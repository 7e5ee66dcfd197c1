/*
 * Declares the three follow-up pages and the loaders of two deletion dialogs. Pages and dialogs
 * are reached through dynamic imports, so loading the route table does not pull in their code. The
 * two pages for completing a demand share a guard and lead back to operations. The page of a
 * declined demand has no guard, loads its own data and leads back to the history.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { mountOverlay } from '@core/navigation/feature-overlays';
import { page } from '@core/navigation/page-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { requireDemandToComplete } from '../routes/guards';

/**
 * First step of completing a demand; it moves on to the documents page below.
 */
const infoPage = () =>
  import('./pages/redemption-in-progress-demand-complete-demand-info-page').then(
    (m) => m.RedemptionInProgressDemandCompleteDemandInfoPage,
  );
/**
 * Carries the same `requireDemandToComplete` guard as the first step, since its route can also be
 * opened directly.
 */
const pjPage = () =>
  import('./pages/redemption-in-progress-demand-complete-demand-pj-page').then(
    (m) => m.RedemptionInProgressDemandCompleteDemandPjPage,
  );
/**
 * Keep this a function: a bare `import()` here would fetch the page as soon as the routes are
 * loaded.
 */
const notReceivablePage = () =>
  import('./pages/redemption-not-receivable-demand-page').then((m) => m.RedemptionNotReceivableDemandPage);

/**
 * Listed among the guards of the info route, which is how the dialog is attached to that page.
 */
export const mountDemandDeletion = mountOverlay(() =>
  import('./components/page-delete-redemption-demand-component').then(
    (m) => m.PageDeleteRedemptionDemandComponent,
  ),
);
/**
 * Takes a loader like the one above, but is not among the guards of the routes below; a route that
 * needs this dialog has to list it.
 */
export const mountFloorValuesDeletion = mountOverlay(() =>
  import('./components/page-redemption-delete-floor-values-component').then(
    (m) => m.PageRedemptionDeleteFloorValuesComponent,
  ),
);

/** A demand that awaits documents, and a declined one. */
export const followUpRoutes: Routes = [
  page(RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_INFO, infoPage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EP_OP_DMD_RMB',
    guards: [requireDemandToComplete, mountDemandDeletion],
    log: MobileLogFeatureCode.REDEMPTION_COMPLETE_DEMAND_INFO,
  }),
  page(RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_PJ, pjPage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    guards: [requireDemandToComplete],
    log: MobileLogFeatureCode.REDEMPTION_COMPLETE_DEMAND_PJ,
  }),
  page(RedemptionRoute.REDEMPTION_NOT_RECEIVABLE, notReceivablePage, {
    title: 'component.history.detail.breadcrumb',
    back: OperationHistoryRoute.OPERATION_HISTORY,
  }),
];
