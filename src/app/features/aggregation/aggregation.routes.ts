import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';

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
  comingPages(AggregatorRoute.ROOT, 'component.common.saving', MenuId.SAVING),
] satisfies Routes;
