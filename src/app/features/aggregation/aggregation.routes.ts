import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(AggregatorRoute.ROOT, 'component.common.saving', MenuId.SAVING),
  comingPages(SavingRoute.AGGREGATED_ACCOUNTS_LINK, 'component.common.saving', MenuId.SAVING),
  comingPages(SavingRoute.AGGREGATED_PRODUCT_INVESTMENTS_LINK, 'component.common.saving', MenuId.SAVING),
  comingPages(
    SavingRoute.AGGREGATED_COMPANY_PRODUCT_INVESTMENTS_LINK,
    'component.common.saving',
    MenuId.SAVING,
  ),
] satisfies Routes;
