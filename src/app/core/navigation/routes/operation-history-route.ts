/**
 * Complete paths of the operation history, written out by hand because they share no single
 * prefix. The history itself is under `operations`, in the plural, while the other pages are under
 * `operation`. The timeline and the contact page are not below `operation/history` either, so no
 * path here can be derived from `OPERATION_HISTORY`.
 */
export const OperationHistoryRoute = {
  OPERATION_HISTORY: 'operations/history',
  OPERATION_HISTORY_TRANSFER: 'operation/history/transfer',
  OPERATION_HISTORY_INVESTMENT: 'operation/history/investment',
  OPERATION_HISTORY_PAYMENT_DEMAND: 'operation/history/payment-demand',
  OPERATION_HISTORY_UNITS_ADJUSTMENT: 'operation/history/units-adjustment',
  OPERATION_HISTORY_DIVIDENDS: 'operation/history/dividends',
  OPERATION_HISTORY_BCA_INCOMES: 'operation/history/bca-incomes',
  OPERATION_PROFIT_SHARING_TIMELINE: 'operation/profit-sharing-timeline',
  OPERATION_HISTORY_CONTACT: 'operation/help_phone',
  OPERATION_HISTORY_RETRACTION: 'operation/history/retraction',
  OPERATION_HISTORY_RETRACTION_ENDING: 'operation/history/retraction/ending',
  OPERATION_HISTORY_CET: 'operation/history/cet',
} as const;
