import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { flowRoutes } from './flow/flow.routes';
import { meansRoutes } from './means/means.routes';
import { recapRoutes } from './recap/recap.routes';
import { recurringRoutes } from './recurring/recurring.routes';

export default [
  ...flowRoutes,
  ...meansRoutes,
  ...recapRoutes,
  ...recurringRoutes,
  comingPages(InvestmentsRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
