import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(TransferableProductsRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
  comingPages(TransferableProductsRoute.DIRECTED_SCHEME, 'component.common.operations', MenuId.OPERATIONS),
  comingPages(
    `${InvestmentsRoute.ROOT}/${ReblockingRoute.ROOT}`,
    'component.common.operations',
    MenuId.OPERATIONS,
  ),
  comingPages(AccountConsolidationRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
