import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export default [
  page(SavingRoute.ROOT, () => import('./pages/home-page').then((m) => m.HomePage), {
    menuId: MenuId.SAVING,
  }),
] satisfies Routes;
