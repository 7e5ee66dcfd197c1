import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(OperationsRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
