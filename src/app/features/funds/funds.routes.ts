import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(FundsRoute.FUNDS, 'page.not-there-yet.funds', MenuId.FUNDS),
  comingPages('alert', 'page.not-there-yet.funds', MenuId.FUNDS),
] satisfies Routes;
