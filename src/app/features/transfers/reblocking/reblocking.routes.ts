/*
 * Declares the routes of the reblocking journey, each with a lazily imported page, its header,
 * analytics and guards. The path runs from issuing to receiving, with side steps for a product's
 * options or the directed scheme, then through deductibility where it applies to the synthesis and
 * the end. The guards read LegacyStore, which the steps share, so a deep link or a reload into a
 * later step falls back to ISSUING_FULL when the state it needs is absent.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import {
  reblockingEndTrace,
  ReblockingTraces as Traces,
  receivingOptionsTrace,
} from '@core/analytics/catalogue/reblocking-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import type { AnalyticsData, AnalyticsDataProvider } from '@core/analytics/trace';
import { page, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { ReblockingRoute as Route } from '@core/navigation/routes/reblocking-route';
import { LegacyStore } from './data/legacy-store';
import type { LegacyStoreState } from './data/legacy-store-state';

/**
 * Translation key shared by the steps with a standard header. The receiving options page sets its
 * own breadcrumb instead, hence ownHeader and no title there.
 */
const title = 'component.investment.reblocking.title';

/**
 * Pairs a function with the store whose state it reads, so that trace data can depend on what the
 * user chose, such as the label of the place product, instead of being fixed when the routes are
 * declared.
 */
const fromStore = (
  provide: (state: LegacyStoreState) => AnalyticsData,
): AnalyticsDataProvider<LegacyStoreState> => ({ storeType: LegacyStore, provide });

/** A step that has nothing to show leads to the first one. */
const requires = (field: keyof LegacyStoreState) =>
  requirePrepared(Route.ISSUING_FULL, () => inject(LegacyStore).state[field]);

const synthesisPage = () =>
  import('./pages/reblocking-synthesis-page').then((m) => m.ReblockingSynthesisPage);
/**
 * Named because it is used twice: withEnding combines it with the synthesis page, and END_FULL
 * loads it as a route of its own.
 */
const endPage = () => import('./pages/reblocking-end-page').then((m) => m.ReblockingEndPage);

/**
 * The guard fields follow the order in which the journey fills the store: issuingSelection opens
 * the receiving and directed scheme steps, placeProduct the options, and
 * initReceivingInvestmentOptionsDone the deductibility and synthesis steps. The end page asks for
 * a sent demand instead. ISSUING_FULL carries no guard, since it is where the other guards lead.
 */
export const reblockingRoutes: Routes = [
  page(
    Route.ISSUING_FULL,
    () => import('./pages/reblocking-issuing-page').then((m) => m.ReblockingIssuingPage),
    {
      title,
      back: InvestmentsRoute.HOME_FULL,
      blockingMessages: 'EP_OP_VLIB_TRB',
      trace: Traces.ISSUING_MOBILE_PAGE_LOAD,
      log: Log.SC_EP_OP_VLIB_TRB,
    },
  ),
  page(
    `${Route.ISSUING_PRODUCT_FULL}/:product`,
    () => import('./pages/reblocking-issuing-product-page').then((m) => m.ReblockingIssuingProductPage),
    {
      title,
      back: Route.ISSUING_FULL,
      guards: [requires('initIssuingInvestmentOptionsDone')],
      trace: Traces.ISSUING_MOBILE_OPTIONS_PAGE_LOAD,
      log: Log.TRB_ISSUING_COMPART_CHOICE,
    },
  ),
  page(
    Route.RECEIVING_FULL,
    () => import('./pages/reblocking-receiving-page').then((m) => m.ReblockingReceivingPage),
    {
      title,
      back: Route.ISSUING_FULL,
      blockingMessages: 'EC_EP_OP_VLIB_TRB_02',
      guards: [requires('issuingSelection')],
      trace: Traces.RECEIVING_PAGE_LOAD,
      log: Log.TRB_RECEIVING_PRODUCT_CHOICE,
    },
  ),
  page(
    Route.RECEIVING_OPTIONS_FULL,
    () => import('./pages/reblocking-receiving-options-page').then((m) => m.ReblockingReceivingOptionsPage),
    {
      ownHeader: true,
      guards: [requires('placeProduct')],
      trace: fromStore(({ placeProduct }) => receivingOptionsTrace(placeProduct?.label)),
      log: Log.TRB_RECEIVING_OPTION_CHOICE,
    },
  ),
  page(
    Route.DIRECTED_SCHEME_FULL,
    () => import('./pages/reblocking-directed-scheme-page').then((m) => m.ReblockingDirectedSchemePage),
    {
      title,
      back: Route.RECEIVING_FULL,
      rights: ['EP_OP_GDS'],
      guards: [requires('issuingSelection')],
      log: Log.EP_OP_GDS,
    },
  ),
  page(
    Route.DEDUCTIBILITY_FULL,
    () => import('./pages/reblocking-deductibility-page').then((m) => m.ReblockingDeductibilityPage),
    {
      title,
      back: Route.RECEIVING_FULL,
      guards: [requires('initReceivingInvestmentOptionsDone')],
      trace: Traces.DEDUCTIBILITY_PAGE_LOAD,
      log: Log.TRB_TAX_CHOICE,
    },
  ),
  page(Route.SYNTHESIS_FULL, withEnding(synthesisPage, endPage), {
    title,
    guards: [requires('initReceivingInvestmentOptionsDone')],
    trace: Traces.SYNTHESIS_PAGE_LOAD,
    log: Log.TRB_RECAP,
  }),
  page(Route.END_FULL, endPage, {
    guards: [requireSent(Route.ISSUING_FULL)],
    trace: fromStore((state) => reblockingEndTrace(state.selectedTaxDeductibility)),
    log: Log.EP_OP_VLIB_TRB,
  }),
];
