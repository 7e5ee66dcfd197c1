import type { HateoasLink } from '@core/models/common';
import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';

/** One card of the history. Its labels are translated, its amounts are net and in euros. */
export interface TransactionCard {
  id: string;
  date: string;
  type: TransactionKind;
  /** Stands in for `type` in the filter and in the check for a detail page. */
  filterType: TransactionKind | null;
  amount: number | null;
  /** What the employer has added; never 0. */
  contribution: number | null;
  total: number | null;
  natureCode: string | null;
  natureLabel: string;
  status: TransactionStatus;
  statusLabel: string;
  /** Empty when the status needs no explanation. */
  statusSubLabel: string;
  companyName?: string;
  /** The card can be opened. Whether the operation is over is `finished`. */
  completed: boolean;
  displayTooltip: boolean;
  link: HateoasLink | null;
  finished: boolean;
  /** The employer pays, not the keeper. */
  isByCompany: boolean;
}
