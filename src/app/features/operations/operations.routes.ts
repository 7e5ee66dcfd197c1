/*
 * Maps the root of the operations tab to its page, which is imported only when the loader runs,
 * together with the title, menu entry and trace of that page.
 */
import type { Routes } from '@angular/router';
import { OnboardingMobileTraces } from '@core/analytics/onboarding-traces';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';

export default [
  page(OperationsRoute.ROOT, () => import('./pages/operations-page').then((m) => m.OperationsPage), {
    title: 'page.transaction.operations-title',
    back: false,
    menuId: MenuId.OPERATIONS,
    trace: OnboardingMobileTraces.OPERATION,
  }),
] satisfies Routes;
