/*
 * Builds the Angular route of a detail page from its DetailKind. The kind picks the address, the
 * trace and the log code, while the title, the way back, the menu entry and the feature of the
 * blocking messages are the same for each kind. The caller adds only a loader for the component,
 * so the page's code can be fetched when the route is opened.
 */
import type { Type } from '@angular/core';
import type { Route } from '@angular/router';
import { TransactionHistoryMobileTraces } from '@core/analytics/catalogue/transaction-history-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import { page } from '@core/navigation/page-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import type { DetailKind } from '../models/detail-records';

/**
 * The Record type makes the compiler demand an address for each DetailKind, so a new kind does not
 * build until it has one here and in LOGS.
 */
export const DETAIL_ADDRESSES: Readonly<Record<DetailKind, string>> = {
  TRANSFERS: OperationHistoryRoute.OPERATION_HISTORY_TRANSFER,
  INVESTMENT_DEMANDS: OperationHistoryRoute.OPERATION_HISTORY_INVESTMENT,
  PAYMENT_DEMANDS: OperationHistoryRoute.OPERATION_HISTORY_PAYMENT_DEMAND,
  UNIT_ADJUSTMENTS: OperationHistoryRoute.OPERATION_HISTORY_UNITS_ADJUSTMENT,
  DIVIDENDS: OperationHistoryRoute.OPERATION_HISTORY_DIVIDENDS,
  INCOMES: OperationHistoryRoute.OPERATION_HISTORY_BCA_INCOMES,
};

/**
 * Traces have no such table: their key is put together from the kind, as in
 * TRANSACTION_HISTORY_DETAIL_DIVIDENDS, so a renamed kind needs a trace key renamed with it.
 */
const LOGS: Readonly<Record<DetailKind, MobileLogFeatureCode>> = {
  TRANSFERS: MobileLogFeatureCode.HISTO_TRF,
  INVESTMENT_DEMANDS: MobileLogFeatureCode.HISTO_VERS,
  PAYMENT_DEMANDS: MobileLogFeatureCode.HISTO_REMB,
  UNIT_ADJUSTMENTS: MobileLogFeatureCode.HISTO_AJUST_PARTS,
  DIVIDENDS: MobileLogFeatureCode.HISTO_REVENU_FCP,
  INCOMES: MobileLogFeatureCode.HISTO_REVENU_CCB,
};

/** The route of a kind's detail page. */
export const detailPage = (kind: DetailKind, load: () => Promise<Type<unknown>>): Route =>
  page(DETAIL_ADDRESSES[kind], load, {
    title: 'component.history.detail.breadcrumb',
    back: OperationHistoryRoute.OPERATION_HISTORY,
    menuId: MenuId.OPERATIONS,
    blockingMessages: FeatureCode.EP_OP_HIS,
    trace: TransactionHistoryMobileTraces[`TRANSACTION_HISTORY_DETAIL_${kind}`],
    log: LOGS[kind],
  });
