import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { detailPage } from './detail/detail-page';

export default [
  comingPages(OperationHistoryRoute.OPERATION_HISTORY, 'component.common.operations', MenuId.OPERATIONS),

  detailPage('TRANSFERS', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  detailPage('INVESTMENT_DEMANDS', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  detailPage('PAYMENT_DEMANDS', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  detailPage('UNIT_ADJUSTMENTS', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  detailPage('DIVIDENDS', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  detailPage('INCOMES', () => import('@widgets/coming/coming-page').then((m) => m.ComingPage)),

  comingPages('operation/history', 'component.common.operations', MenuId.OPERATIONS),
] satisfies Routes;
