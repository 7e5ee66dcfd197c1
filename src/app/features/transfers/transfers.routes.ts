import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { reblockingRoutes } from './reblocking/reblocking.routes';
import { transferRoutes } from './transfer/transfer.routes';

export default [
  ...transferRoutes,
  ...reblockingRoutes,
  comingPages(AccountConsolidationRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
