import type { TransactionDocumentType } from '@core/models/transaction';
import type { TransactionKind } from '@core/models/transaction-values';
import type { Say } from '../world/cms';
import { yearOf, type Day } from '../world/day';
import type { StoredFile } from '../world/files';
import type { Operation, Portfolio } from '../world/savings/portfolio';
import { pdf } from './pdf';
import { inLetters, statementOf } from './savings';

/** A document of the employee, generated on request. */
export interface Notice {
  id: string;
  date: Day;
  type: TransactionDocumentType;
  /** Of the partner insurer that it comes from. */
  contract?: string;
  /** The employer of the time, when the savings came from there. */
  formerCompany?: string;
  open: (say: Say) => StoredFile;
}

const TYPES: Partial<Record<TransactionKind, TransactionDocumentType>> = {
  PROFIT_SHARINGS: 'PROFIT_SHARING_NOTICE',
  INVESTMENT_DEMANDS: 'INVESTMENT_NOTICE',
  PAYMENT_DEMANDS: 'REDEMPTION_NOTICE',
  TRANSFERS: 'TRANSFER_NOTICE',
};

const noticeOf = (operation: Operation, { ledger }: Portfolio, holder: string): Notice[] => {
  const { id, kind, askedOn, payout, sides, planned, settle } = operation;
  const type = TYPES[kind];
  // Samples without ledger entries have no notice.
  if (!type || payout || sides) return [];
  // A bonus is announced, everything else is only told once it is done.
  if (kind !== 'PROFIT_SHARINGS' && (planned || settle)) return [];
  const open = (say: Say) =>
    pdf(`${say('Avis', 'Notice')} ${askedOn}.pdf`, say('Avis d’opération', 'Notice of an operation'), [
      holder,
      say(`Opération du ${inLetters(askedOn, say)}`, `Operation of ${inLetters(askedOn, say)}`),
      say(`Référence ${id}`, `Reference ${id}`),
    ]);
  const contract = ledger.lots.find((lot) => lot.operation === id)?.plan.contract;
  return [{ id, date: askedOn, type, contract, open }];
};

/** Newest first: a notice for each operation, and a statement for each year that has ended. */
export const noticesOf = (portfolio: Portfolio, holder: string, since: Day): Notice[] => {
  const { today, ledger, operations, joined } = portfolio;
  const statements = Array.from({ length: 5 }, (_, index) => `${yearOf(today) - 1 - index}-12-31`)
    .filter((day) => ledger.holdingsAt(day).length > 0)
    .map((day): Notice => ({
      id: `statement-${day}`,
      date: day,
      type: 'ANNUAL_STATEMENT',
      open: (say) => statementOf(portfolio, day, holder, say),
    }));
  const notices = operations.flatMap((operation) => noticeOf(operation, portfolio, holder)).reverse();
  return [...notices, ...statements]
    .filter(({ date }) => date >= since)
    .map((notice) =>
      joined && notice.date < joined.day ? { ...notice, formerCompany: joined.from } : notice,
    )
    .sort((a, b) => b.date.localeCompare(a.date));
};
