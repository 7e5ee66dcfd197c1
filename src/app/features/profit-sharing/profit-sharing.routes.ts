import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(ProfitSharingResponseRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
  comingPages(
    OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
    'component.common.operations',
    MenuId.OPERATIONS,
  ),
  comingPages(ShareholdingRoute.ROOT, 'component.common.saving'),
] satisfies Routes;
