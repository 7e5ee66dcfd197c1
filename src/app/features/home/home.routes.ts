import type { Routes } from '@angular/router';
import { SavingMobileTraces, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

export default [
  page(SavingRoute.ROOT, () => import('./pages/saving-dashboard-page').then((m) => m.SavingDashboardPage), {
    menuId: MenuId.SAVING,
    trace: SavingMobileTraces[SavingTraceCode.SAVING],
    log: MobileLogFeatureCode.DASHBOARD,
  }),
] satisfies Routes;
