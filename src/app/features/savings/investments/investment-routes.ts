/*
 * Declares the lazy routes to a plan's investments, the funds of one directed scheme and the
 * composition by type. Route parameters arrive as text, so the flags in the second path are the
 * words "true" and "false", and their order must match the address that the investments page
 * builds.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

/**
 * Spread into each route before its own title, so the pages share one menu entry and one log code.
 */
const shared = { menuId: MenuId.SAVING, log: MobileLogFeatureCode.SAVING_COMPOSITION };

/** The pages that show in which funds the savings are invested. */
export const investmentRoutes: Routes = [
  page(
    `${SavingRoute.INVESTMENTS_LINK}/:family/:productId`,
    () => import('./pages/saving-investments-page').then((m) => m.SavingInvestmentsPage),
    { ...shared, title: 'component.saving-investments.title' },
  ),
  page(
    `${SavingRoute.ADHESION_FUNDS_LINK}/:directedSchemeId/:showShares/:showGainOrLoss`,
    () => import('./pages/saving-adhesion-funds-page').then((m) => m.SavingAdhesionFundsPage),
    { ...shared, title: 'component.saving-directed-scheme.adhesion-funds-list.title' },
  ),
  page(
    `${SavingRoute.COMPOSITION_LINK}/:type`,
    () => import('../composition/pages/composition-page').then((m) => m.CompositionPage),
    { ...shared, title: 'component.common.your-saving', back: SavingRoute.ROOT },
  ),
];
