import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(OperationHistoryRoute.OPERATION_HISTORY, 'component.common.operations', MenuId.OPERATIONS),
  comingPages('operation/history', 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
