import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { overviewRoutes } from './overview/overview.routes';
import { investmentRoutes } from './investments/investment-routes';

export default [
  ...overviewRoutes,
  page(
    SavingRoute.DIRECTED_SCHEME_LINK,
    () => import('./pages/saving-directed-scheme-page').then((m) => m.SavingDirectedSchemePage),
    { title: 'component.directed-scheme.title' },
  ),
  ...investmentRoutes,
  comingPages(SavingRoute.ROOT, 'component.common.saving', MenuId.SAVING),
] satisfies Routes;
