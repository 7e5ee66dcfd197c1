import type { Amount } from '@core/models/common';
import type { PaymentFee } from '@core/models/operation-records';
import type { TransactionKind } from '@core/models/transaction-values';

/** A second fee of the same kind is never read. */
export const findFee = (
  fees: readonly PaymentFee[] | null | undefined,
  kind: TransactionKind,
): PaymentFee | undefined => fees?.find(({ type }) => type === kind);

export const valueOrZero = (amount: Amount | null | undefined): number => amount?.value ?? 0;

/** What was withheld reads as a negative amount; 0 stays, without a sign. */
export const negated = (value?: number | null): number | undefined =>
  typeof value === 'number' ? 0 - value : undefined;

/** As `negated`, but a deduction of 0 is none. */
export const deduction = (value?: number | null): number | undefined => (value ? -value : undefined);

export const positive = (value?: number | null): number | undefined =>
  value && value > 0 ? value : undefined;
