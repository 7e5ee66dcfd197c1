import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(InvestmentsRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
