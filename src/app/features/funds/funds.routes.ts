import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { alertRoutes } from './alerts/alert-routes';

export default [
  comingPages(FundsRoute.FUNDS, 'page.not-there-yet.funds', MenuId.FUNDS),
  ...alertRoutes,
] satisfies Routes;
