/*
 * Routes the evolution link to its page, which is imported only when the route is first opened;
 * going back leads to the savings root.
 */
import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export const evolutionRoutes: Routes = [
  page(SavingRoute.EVOLUTION_LINK, () => import('./pages/evolution-page').then((m) => m.EvolutionPage), {
    title: 'component.common.your-evolution',
    back: SavingRoute.ROOT,
    menuId: MenuId.SAVING,
  }),
];
