import type { Routes } from '@angular/router';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { comingPage } from '../routes/coming-page';
import { requireDemandToComplete } from '../routes/guards';

/** A demand that awaits documents, and a declined one. */
export const followUpRoutes: Routes = [
  page(RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_INFO, comingPage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    blockingMessages: 'EP_OP_DMD_RMB',
    guards: [requireDemandToComplete],
    log: MobileLogFeatureCode.REDEMPTION_COMPLETE_DEMAND_INFO,
  }),
  page(RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_PJ, comingPage, {
    title: 'component.redemption.breadcrumb.home',
    back: OperationsRoute.ROOT,
    guards: [requireDemandToComplete],
    log: MobileLogFeatureCode.REDEMPTION_COMPLETE_DEMAND_PJ,
  }),
  page(RedemptionRoute.REDEMPTION_NOT_RECEIVABLE, comingPage, {
    title: 'component.history.detail.breadcrumb',
    back: OperationHistoryRoute.OPERATION_HISTORY,
  }),
];
