import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { transferRoutes } from './transfer/transfer.routes';

export default [
  ...transferRoutes,
  comingPages(
    `${InvestmentsRoute.ROOT}/${ReblockingRoute.ROOT}`,
    'component.common.operations',
    MenuId.OPERATIONS,
  ),
  comingPages(AccountConsolidationRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
