/*
 * Joins the routes of the savings areas into one flat list, and adds the directed scheme page,
 * whose code is fetched only when it is opened.
 */
import type { Routes } from '@angular/router';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { availabilityRoutes } from './availability/availability.routes';
import { estimateRoutes } from './estimate/estimate.routes';
import { evolutionRoutes } from './evolution/evolution.routes';
import { originRoutes } from './origin/origin.routes';
import { statementRoutes } from './statement/statement.routes';
import { overviewRoutes } from './overview/overview.routes';
import { investmentRoutes } from './investments/investment-routes';

/**
 * The order counts: Angular takes the first route that matches, so a broad path placed early would
 * hide later ones. `satisfies` checks the list as `Routes`.
 */
export default [
  ...overviewRoutes,
  page(
    SavingRoute.DIRECTED_SCHEME_LINK,
    () => import('./pages/saving-directed-scheme-page').then((m) => m.SavingDirectedSchemePage),
    { title: 'component.directed-scheme.title' },
  ),
  ...investmentRoutes,
  ...availabilityRoutes,
  ...originRoutes,
  ...evolutionRoutes,
  ...estimateRoutes,
  ...statementRoutes,
] satisfies Routes;
