/*
 * Lists the routes of the transaction history: the list itself, a detail page for each DetailKind,
 * the retraction with its ending, and the CET detail. Components are imported dynamically, so
 * their code is loaded on demand. Detail pages go through detailPage, which gives them their
 * common options; the other routes call page and state their own.
 */
import type { Routes } from '@angular/router';
import { TransactionHistoryMobileTraces } from '@core/analytics/catalogue/transaction-history-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import { page, withEnding } from '@core/navigation/page-route';
import { requireSent } from '@core/navigation/require-prepared';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { detailPage } from './detail/detail-page';

const retractionPage = () =>
  import('./retraction/pages/transaction-history-cancellation-page').then(
    (m) => m.TransactionHistoryCancellationPage,
  );
/**
 * Used twice below, by withEnding next to the retraction page and by the ending's own route, so
 * both show the same component.
 */
const retractionEndingPage = () =>
  import('./retraction/pages/transaction-history-cancellation-ending-page').then(
    (m) => m.TransactionHistoryCancellationEndingPage,
  );

/**
 * The ending has a guard, requireSent, which is given the address of the list. The CET page cannot
 * use detailPage, because CET is no DetailKind and has no entry in its tables. It also takes its
 * subject from the address: both cetId and status are path segments, and an address that lacks one
 * does not match the route. By contrast, the dividend page depends on the transaction selected in
 * the facade and opens the list without one. The satisfies clause checks the array against Routes
 * and keeps its inferred type.
 */
export default [
  page(
    OperationHistoryRoute.OPERATION_HISTORY,
    () => import('./list/pages/transaction-history').then((m) => m.TransactionHistory),
    {
      title: 'component.history.breadcrumb',
      back: OperationsRoute.ROOT,
      menuId: MenuId.OPERATIONS,
      blockingMessages: FeatureCode.EP_OP_HIS,
      trace: TransactionHistoryMobileTraces.TRANSACTION_HISTORY,
      log: MobileLogFeatureCode.HISTO_LISTE,
    },
  ),

  detailPage('TRANSFERS', () => import('./transfer/pages/transfer-page').then((m) => m.TransferPage)),

  detailPage('INVESTMENT_DEMANDS', () =>
    import('./investment/pages/transaction-history-investment-page').then(
      (m) => m.TransactionHistoryInvestmentPage,
    ),
  ),
  page(OperationHistoryRoute.OPERATION_HISTORY_RETRACTION, withEnding(retractionPage, retractionEndingPage), {
    title: 'component.history.cancellation.title',
    menuId: MenuId.OPERATIONS,
    log: MobileLogFeatureCode.RETRACTION_INV,
  }),
  page(OperationHistoryRoute.OPERATION_HISTORY_RETRACTION_ENDING, retractionEndingPage, {
    menuId: MenuId.OPERATIONS,
    guards: [requireSent(OperationHistoryRoute.OPERATION_HISTORY)],
    log: MobileLogFeatureCode.RETRACTION_ENDING,
  }),

  detailPage('PAYMENT_DEMANDS', () =>
    import('./payment-demand/pages/payment-demand-page').then((m) => m.PaymentDemandPage),
  ),

  detailPage('UNIT_ADJUSTMENTS', () =>
    import('./units-adjustment/pages/transaction-history-units-adjustment').then(
      (m) => m.TransactionHistoryUnitsAdjustment,
    ),
  ),

  detailPage('DIVIDENDS', () =>
    import('./dividend/pages/transaction-history-dividend-page').then(
      (m) => m.TransactionHistoryDividendPage,
    ),
  ),

  detailPage('INCOMES', () =>
    import('./incomes/pages/transaction-history-incomes-page').then((m) => m.TransactionHistoryIncomesPage),
  ),

  page(
    `${OperationHistoryRoute.OPERATION_HISTORY_CET}/:cetId/:status`,
    () =>
      import('./time-savings/pages/transaction-history-cet-page').then((m) => m.TransactionHistoryCetPage),
    {
      title: 'component.history.detail.breadcrumb',
      back: OperationHistoryRoute.OPERATION_HISTORY,
      blockingMessages: FeatureCode.EP_OP_HIS,
    },
  ),
] satisfies Routes;
