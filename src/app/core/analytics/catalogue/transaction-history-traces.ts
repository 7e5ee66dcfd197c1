import { ValueOf, valueSet } from '../../models/value-set';
import type { AnalyticsData, Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const TransactionHistoryTraceCode = {
  ...valueSet(
    'TRANSACTION_HISTORY',
    'TRANSACTION_HISTORY_DETAIL',
    'TRANSACTION_HISTORY_DETAIL_INVESTMENT_DEMANDS',
    'TRANSACTION_HISTORY_DETAIL_PROFIT_SHARINGS',
    'TRANSACTION_HISTORY_DETAIL_PAYMENT_DEMANDS',
    'TRANSACTION_HISTORY_DETAIL_TRANSFERS',
    'TRANSACTION_HISTORY_DETAIL_DIVIDENDS',
    'TRANSACTION_HISTORY_DETAIL_INCOMES',
    'TRANSACTION_HISTORY_DETAIL_UNIT_ADJUSTMENTS',
    'TRANSACTION_HISTORY_TIMELINE',
  ),
  /** For the type filter too. */
  TRANSACTION_HISTORY_FILTER: 'TRANSACTION_HISTORY_DATE_FILTER',
} as const;
export type TransactionHistoryTraceCode = ValueOf<typeof TransactionHistoryTraceCode>;

const HISTORY = at('operations', 'historique');
const VIEW = view('consultation');
const CLICK = click('navigation', '${clicLabel}');

export const TransactionHistoryMobileTraces = traceTable<TransactionHistoryTraceCode>(
  page(HISTORY, 'historique', { TRANSACTION_HISTORY: VIEW, TRANSACTION_HISTORY_DATE_FILTER: CLICK }),
  page(HISTORY, '${operationNature}', { TRANSACTION_HISTORY_DETAIL: VIEW }),
  page(HISTORY, 'detail versement', { TRANSACTION_HISTORY_DETAIL_INVESTMENT_DEMANDS: VIEW }),
  page(HISTORY, 'detail reponse participation et interessement', {
    TRANSACTION_HISTORY_DETAIL_PROFIT_SHARINGS: VIEW,
  }),
  page(HISTORY, 'detail suivi de remboursement', { TRANSACTION_HISTORY_DETAIL_PAYMENT_DEMANDS: VIEW }),
  page(HISTORY, 'detail transfert', { TRANSACTION_HISTORY_DETAIL_TRANSFERS: VIEW }),
  page(HISTORY, 'detail revenus FCP', { TRANSACTION_HISTORY_DETAIL_DIVIDENDS: VIEW }),
  page(HISTORY, 'detail revenus CCB', { TRANSACTION_HISTORY_DETAIL_INCOMES: VIEW }),
  page(HISTORY, 'detail ajustement de parts', { TRANSACTION_HISTORY_DETAIL_UNIT_ADJUSTMENTS: VIEW }),
  page(HISTORY, 'detail ${operationNature}', 'consultation', { TRANSACTION_HISTORY_TIMELINE: CLICK }),
);

/** The web front keeps its own labels for the history. */
export const TransactionHistoryWebTraces: Readonly<Record<string, AnalyticsData>> = {};

export class TransactionHistoryTraceBuilder {
  static createTransactionHistoryCompleteTrace(
    isMobile: boolean,
    code?: TransactionHistoryTraceCode,
    clicLabel?: string,
    operationNature?: string,
  ): Trace {
    const tables = { mobile: TransactionHistoryMobileTraces, web: TransactionHistoryWebTraces };
    return code ? createTableTrace(tables, isMobile, code, { clicLabel, operationNature }) : {};
  }
}
