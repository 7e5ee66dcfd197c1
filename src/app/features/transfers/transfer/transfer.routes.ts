/*
 * Declares the pages of a transfer, from the home page to the ending, with their titles, rights,
 * guards and log codes. The pages are loaded by dynamic imports, so their code is fetched when a
 * route needs it. `requireSelection` protects the steps that work on chosen options: it hands the
 * number of options in the facade to `requirePrepared`, together with the home page as the place
 * to go. The ending is guarded by `requireSent` instead.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { map } from 'rxjs';
import { TransferableProductsTraces as Traces } from '@core/analytics/catalogue/transferable-products-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { page, type PageOptions, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { TransferableProductsRoute as Route } from '@core/navigation/routes/transferable-products-route';
import { TransferableProductsFeatureCodes } from '../models/feature-codes';
import { TransferableProductsFacade } from './data/transferable-products-facade';
import { TransferableProductsStep as Step } from './models/transferable-products-step';

/** The steps after the choice have nothing to show without one. */
const requireSelection = requirePrepared(Route.HOME_FULL, () =>
  inject(TransferableProductsFacade).selectedIssuingOptions$.pipe(map((options) => options.length)),
);

/**
 * Shared by two routes, the one inside a transfer and the one opened by a link, so title, rights
 * and log code stay the same for both. A change here affects both ways in.
 */
const DIRECTED_SCHEME: PageOptions = {
  title: 'component.directed-scheme.title',
  rights: ['EP_OP_GDS'],
  log: Log.EP_OP_GDS,
};

/**
 * A function and not a promise: the import starts when the function is called. Called at this
 * level, it would load the page together with the routes.
 */
const homePage = () =>
  import('./home/transferable-products-home-page').then((m) => m.TransferableProductsHomePage);
const issuingProductPage = () =>
  import('./issuing/transferable-products-issuing-product-choice-page').then(
    (m) => m.TransferableProductsIssuingProductChoicePage,
  );
/**
 * Serves two routes, one with a product and one with a product and options in its path. The page
 * therefore has to cope with `options` being absent from the parameters.
 */
const issuingOptionPage = () =>
  import('./issuing/transferable-products-issuing-option-choice-page').then(
    (m) => m.TransferableProductsIssuingOptionChoicePage,
  );
/**
 * Kept apart from its route because `withEnding` takes it together with the ending's loader.
 */
const synthesisPage = () =>
  import('./pages/transferable-products-synthesis-page').then((m) => m.TransferableProductsSynthesisPage);
/**
 * Used twice: paired with the synthesis in `withEnding`, and as the loader of the ending's own
 * route.
 */
const endPage = () =>
  import('./pages/transferable-products-end-page').then((m) => m.TransferableProductsEndPage);

/**
 * The issuing pages carry no `requireSelection`, since the selection is made there; the floor
 * value, both receiving pages and the synthesis do. The ending must not use it: a successful save
 * empties the selection, so that guard would find nothing and turn the employee away right after
 * sending. Routes with `ownHeader` give no title or back target here. The receiving product page,
 * for one, sets its header itself on each visit, because its back target depends on the floor
 * value step. A new step that reads the chosen options needs the guard as well.
 */
export const transferRoutes: Routes = [
  page(Route.HOME_FULL, homePage, {
    title: 'component.transferable-products.title',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EC_EP_OP_DMDTRF_08',
    rights: TransferableProductsFeatureCodes,
    trace: Traces.TRANSFERABLE_PRODUCTS_HOME_LOAD,
    log: Log.SC_EP_OP_TRANSFER,
  }),
  page(Route.ISSUING_PRODUCT_CHOICE_FULL, issuingProductPage, {
    title: Step.CHOICE,
    back: Route.HOME_FULL,
    blockingMessages: 'EC_EP_OP_DMDTRF_02',
    trace: Traces.TRANSFERABLE_PRODUCTS_ISSUING_PRODUCT_LOAD,
    log: Log.TRF_TRANSFERABLE_PRODUCT,
  }),
  page(`${Route.ISSUING_OPTION_CHOICE_FULL}/:product`, issuingOptionPage, {
    ownHeader: true,
    blockingMessages: 'EC_EP_OP_DMDTRF_02',
    log: Log.TRF_TRANSFERABLE_OPTION,
  }),
  page(`${Route.ISSUING_DETAILS_OPTION_CHOICE_FULL}/:product/:options`, issuingOptionPage, {
    ownHeader: true,
    blockingMessages: 'EC_EP_OP_DMDTRF_02',
    log: Log.TRF_TRANSFERABLE_DETAILED_OPTION,
  }),

  // From the floor value to the ending.
  page(
    Route.FLOOR_VALUE_FULL,
    () =>
      import('./pages/transferable-products-floor-value-page').then(
        (m) => m.TransferableProductsFloorValuePage,
      ),
    {
      title: 'component.transferable-products.floor-value.breadcrumb',
      back: Route.ISSUING_PRODUCT_CHOICE_FULL,
      guards: [requireSelection],
      log: Log.TRF_FLOOR_VALUE,
    },
  ),
  page(
    Route.FLOOR_VALUE_ABOUT_FULL,
    () =>
      import('./pages/transferable-products-floor-value-about-page').then(
        (m) => m.TransferableProductsFloorValueAboutPage,
      ),
    { title: 'page.transaction.floor-value-about-title' },
  ),
  page(
    Route.RECEIVING_PRODUCT_CHOICE_FULL,
    () =>
      import('./pages/transferable-products-receiving-product-choice-page').then(
        (m) => m.TransferableProductsReceivingProductChoicePage,
      ),
    {
      ownHeader: true,
      guards: [requireSelection],
      trace: Traces.TRANSFERABLE_PRODUCTS_PRODUCT_CHOICE_LOAD,
      log: Log.TRF_RECEIVING_PRODUCT_CHOICE,
    },
  ),
  page(
    Route.RECEIVING_OPTION_CHOICE_FULL,
    () =>
      import('./pages/transferable-products-receiving-option-choice-page').then(
        (m) => m.TransferableProductsReceivingOptionChoicePage,
      ),
    {
      title: Step.ALLOCATION,
      back: Route.RECEIVING_PRODUCT_CHOICE_FULL,
      guards: [requireSelection],
      trace: Traces.TRANSFERABLE_PRODUCTS_FUND_CHOICE_LOAD,
      log: Log.TRF_RECEIVING_OPTIONS,
    },
  ),
  page(
    Route.DIRECTED_SCHEME_FULL,
    () =>
      import('./pages/transferable-products-directed-scheme-page').then(
        (m) => m.TransferableProductsDirectedSchemePage,
      ),
    DIRECTED_SCHEME,
  ),
  // Opened by a link, outside any transfer.
  page(
    Route.DIRECTED_SCHEME,
    () => import('./pages/directed-scheme-link-page').then((m) => m.DirectedSchemeLinkPage),
    DIRECTED_SCHEME,
  ),
  page(Route.SYNTHESIS_FULL, withEnding(synthesisPage, endPage), {
    title: Step.SYNTHESIS,
    guards: [requireSelection],
    trace: Traces.TRANSFERABLE_PRODUCTS_SYNTHESIS_LOAD,
    log: Log.TRF_RECAP,
  }),
  page(Route.END_FULL, endPage, {
    guards: [requireSent(Route.HOME_FULL)],
    trace: Traces.TRANSFERABLE_PRODUCTS_ENDING_LOAD,
    log: Log.EP_OP_DMDTRF,
  }),
];
