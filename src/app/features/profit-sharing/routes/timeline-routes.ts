import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { comingPages } from '@widgets/coming/coming-routes';

export const timelineRoutes: Routes = [
  comingPages(
    OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
    'component.common.operations',
    MenuId.OPERATIONS,
  ),
];
