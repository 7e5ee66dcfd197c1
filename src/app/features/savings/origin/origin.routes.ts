/*
 * Gives the origin page its address and loads its code through a dynamic import, while title, back
 * target, menu entry and log code travel with the route.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export const originRoutes: Routes = [
  page(SavingRoute.ORIGIN_LINK, () => import('./pages/origin-page').then((m) => m.OriginPage), {
    title: 'component.saving-origin-donut.title',
    back: SavingRoute.ROOT,
    menuId: MenuId.SAVING,
    log: MobileLogFeatureCode.SAVING_ORIGINE,
  }),
];
