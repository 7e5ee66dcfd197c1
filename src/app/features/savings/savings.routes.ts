import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [comingPages(SavingRoute.ROOT, 'component.common.saving', MenuId.SAVING)] satisfies Routes;
