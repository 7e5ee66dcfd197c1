/*
 * Routes to the list and to a single item, both loaded on demand; ":type" must equal an item type
 * such as percol-rent, and the item page titles itself after the item's plan.
 */
import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export const estimateRoutes: Routes = [
  page(SavingRoute.ESTIMATE_LINK, () => import('./pages/estimate-page').then((m) => m.EstimatePage), {
    title: 'component.saving-estimate.title',
    menuId: MenuId.SAVING,
  }),
  page(
    `${SavingRoute.ESTIMATE_LINK}/:type`,
    () => import('./pages/estimate-item-page').then((m) => m.EstimateItemPage),
    { ownHeader: true },
  ),
];
