/*
 * Declares the pages of the flow, from the choice of days to the end page, each loaded on demand
 * with its title, guards, trace and log code. The home page and its description are open, the
 * steps in between need chosen days or a recorded reply, and the end page needs a reply that was
 * sent. The products and options pages set their own headers, because their titles depend on the
 * total or on the product.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { combineLatest, map } from 'rxjs';
import { CetMobileTraces } from '@core/analytics/catalogue/time-savings-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { CetFacade } from './data/cet-facade';

/** The steps after the choice of days have nothing to show without one, except the recap of a recorded reply. */
const requireDays = requirePrepared(CetRoute.ROOT, () => {
  // inject works only in an injection context, so it has to be called here directly and not inside
  // the stream.
  const { totalToTransfer$, modifyMode$ } = inject(CetFacade);
  // Answers only after both streams have emitted. With 3 days the result is 3, which counts as
  // true; with 0 days it is whatever modifyMode$ says, so a recorded reply still opens its recap.
  return combineLatest([totalToTransfer$, modifyMode$]).pipe(
    map(([{ days }, isRecorded]) => days || isRecorded),
  );
});

const endPage = () => import('./pages/cet-end-page').then((m) => m.CetEndPage);
/**
 * The recap is tied to the page that follows it, through the same loader that the end route uses,
 * so both name one module.
 */
const recapPage = withEnding(() => import('./pages/cet-recap-page').then((m) => m.CetRecapPage), endPage);

/**
 * All links come from the route constants that the pages navigate with, so a path changes in one
 * place.
 */
export default [
  page(CetRoute.ROOT, () => import('./pages/cet-home-page').then((m) => m.CetHomePage), {
    title: 'component.cet.breadcrumb.home',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EC_EP_OP_DMDTRFJTF_02',
    trace: CetMobileTraces.CET_HOME_LOAD,
    log: MobileLogFeatureCode.SC_EP_OP_DMDTRFJTF,
  }),
  page(
    CetRoute.CET_HOME_DESCRIPTION_LINK,
    () => import('./pages/cet-home-description-page').then((m) => m.CetHomeDescriptionPage),
    {
      title: 'component.cet.breadcrumb.home-description',
      back: CetRoute.ROOT,
      trace: CetMobileTraces.CET_HOME_DESCRIPTION_LOAD,
    },
  ),
  page(CetRoute.CET_PRODUCTS_LINK, () => import('./pages/cet-products-page').then((m) => m.CetProductsPage), {
    ownHeader: true,
    guards: [requireDays],
    trace: CetMobileTraces.CET_PRODUCTS_LOAD,
    log: MobileLogFeatureCode.PASS_PRODUCT_CHOICE,
  }),
  page(CetRoute.CET_OPTIONS_LINK, () => import('./pages/cet-options-page').then((m) => m.CetOptionsPage), {
    ownHeader: true,
    guards: [requireDays],
    log: MobileLogFeatureCode.PASS_FUND_PLACEMENT,
  }),
  page(
    CetRoute.CET_DIRECTED_SCHEME_LINK,
    () => import('./pages/cet-directed-scheme-page').then((m) => m.CetDirectedSchemePage),
    {
      title: 'component.directed-scheme.title',
      blockingMessages: 'EP_OP_DMDTRFJTF',
      guards: [requireDays],
      log: MobileLogFeatureCode.EP_OP_GDS,
    },
  ),
  page(CetRoute.CET_RECAP_LINK, recapPage, {
    title: 'component.cet.breadcrumb.recap',
    guards: [requireDays],
    trace: CetMobileTraces.CET_RECAP_LOAD,
    log: MobileLogFeatureCode.PASS_RECAP,
  }),
  page(CetRoute.CET_END_LINK, endPage, {
    guards: [requireSent(CetRoute.ROOT)],
    trace: CetMobileTraces.CET_END_LOAD,
    log: MobileLogFeatureCode.PASS_ENDING,
  }),
] satisfies Routes;
