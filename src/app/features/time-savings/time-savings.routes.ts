import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(CetRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
