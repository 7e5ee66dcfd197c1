/*
 * Declares the pages on which a reply is divided and placed. For a step, twinPages gets one page
 * loader and a function from the mandatory flag to the options, so both variants share a page but
 * keep their own log codes. MIXED also varies its trace and its back address.
 */
import type { Routes } from '@angular/router';
import { BoMobileTraces } from '@core/analytics/catalogue/profit-sharing-traces';
import { MobileLogFeatureCode as Log } from '@core/analytics/log-feature-codes';
import { boAddress } from '../builders/bo-address';
import { twinPages } from './reply-page';

const mixedPage = () =>
  import('../placement/pages/bo-response-mixed-page').then((m) => m.BoResponseMixedPage);
const productPage = () =>
  import('../placement/pages/bo-response-place-product-page').then((m) => m.BoResponsePlaceProductPage);
const fundPage = () =>
  import('../placement/pages/bo-response-place-fund-page').then((m) => m.BoResponsePlaceFundPage);
const schemePage = () =>
  import('../placement/pages/bo-response-directed-scheme-page').then((m) => m.BoResponseDirectedSchemePage);

/**
 * PLACE_PRODUCT and PLACE_DONATION share the fund page and its options, so flatMap builds the
 * routes of both and joins them into one list. The const assertion keeps the step names as literal
 * types instead of widening them to string.
 */
export const placementRoutes: Routes = [
  ...twinPages('MIXED', mixedPage, (mandatory) => ({
    title: 'component.transaction.bo.title-mixed',
    back: boAddress('CHOICE', mandatory),
    trace: mandatory
      ? BoMobileTraces.BO_RESPONSE_MIXED_MANDATORY
      : BoMobileTraces.BO_RESPONSE_MIXED_COMPLEMENTARY,
    log: mandatory ? Log.BO_RSP_MIXTE : Log.BO_INT_MIXTE,
  })),
  ...twinPages('PLACE', productPage, (mandatory) => ({
    ownHeader: true,
    log: mandatory ? Log.BO_RSP_TOUT_PLACER : Log.BO_INT_TOUT_PLACER,
  })),
  ...(['PLACE_PRODUCT', 'PLACE_DONATION'] as const).flatMap((step) =>
    twinPages(step, fundPage, (mandatory) => ({
      ownHeader: true,
      log: mandatory ? Log.BO_RSP_CHOIX_FORMES_PLAC : Log.BO_INT_CHOIX_FORMES_PLAC,
    })),
  ),
  ...twinPages('DIRECTED_SCHEME', schemePage, (mandatory) => ({
    title: 'component.directed-scheme.title',
    log: mandatory ? Log.BO_RSP_MAJ_DISPOSITIF : Log.BO_INT_MAJ_DISPOSITIF,
  })),
];
