/*
 * Declares the single route of the profit sharing timeline, loaded on demand. It uses page without
 * the allocation guard, so it opens from its address alone, and the data page of the reply uses
 * this same address as its way back.
 */
import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';

export const timelineRoutes: Routes = [
  page(
    OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
    () => import('../timeline/pages/profit-sharing-timeline-page').then((m) => m.ProfitSharingTimelinePage),
    {
      ownHeader: true,
      menuId: MenuId.OPERATIONS,
      blockingMessages: FeatureCode.timeline,
      log: MobileLogFeatureCode.TIMELINE_BO,
    },
  ),
];
