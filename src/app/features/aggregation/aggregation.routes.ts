/*
 * Maps the addresses of the aggregated savings to their pages, each fetched by a dynamic import
 * only when its route is needed. Pages with a fixed title declare it together with a link back to
 * the savings root, while those marked `ownHeader` declare neither here. The paths build on shared
 * route constants, so that links and routes stay in step.
 */
import type { Routes } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

/**
 * As a default export, the list can be loaded lazily without naming it. `:productId` and
 * `:companyLabel` each match a single segment, so a value that contains a slash must be encoded
 * before it goes into an address.
 */
export default [
  page(
    SavingRoute.AGGREGATED_ACCOUNTS_LINK,
    () => import('./pages/aggregated-accounts-page').then((m) => m.AggregatedAccountsPage),
    { title: 'component.aggregator.add-account', back: SavingRoute.ROOT },
  ),
  page(
    `${SavingRoute.AGGREGATED_PRODUCT_INVESTMENTS_LINK}/:productId`,
    () =>
      import('./pages/aggregated-product-investments-page').then((m) => m.AggregatedProductInvestmentsPage),
    { ownHeader: true },
  ),
  page(
    `${SavingRoute.AGGREGATED_COMPANY_PRODUCT_INVESTMENTS_LINK}/:productId/:companyLabel`,
    () =>
      import('./pages/aggregated-company-product-investments-page').then(
        (m) => m.AggregatedCompanyProductInvestmentsPage,
      ),
    { ownHeader: true },
  ),
  page(
    AggregatorRoute.SAVING_DETAIL_FULL,
    () => import('./composition/pages/aggregated-saving-page').then((m) => m.AggregatedSavingPage),
    { title: 'page.aggregator.my-aggregated-savings', back: SavingRoute.ROOT },
  ),
  page(
    AggregatorRoute.PRODUCT_COMPANIES_FULL,
    () =>
      import('./composition/pages/aggregated-product-company-composition-page').then(
        (m) => m.AggregatedProductCompanyCompositionPage,
      ),
    { ownHeader: true },
  ),
  page(
    AggregatorRoute.COMPANY_PRODUCT_COMPOSITION_FULL,
    () =>
      import('./composition/pages/aggregated-company-product-investment-composition-page').then(
        (m) => m.AggregatedCompanyProductInvestmentCompositionPage,
      ),
    { ownHeader: true },
  ),
] satisfies Routes;
