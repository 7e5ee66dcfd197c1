import type { Amount } from '@core/models/common';
import type { PaymentFee } from '@core/models/operation-records';
import type { TransactionKind } from '@core/models/transaction-values';

/** A second fee of the same kind is never read. */
export const findFee = (
  fees: readonly PaymentFee[] | null | undefined,
  kind: TransactionKind,
): PaymentFee | undefined => fees?.find(({ type }) => type === kind);

export const valueOrZero = (amount: Amount | null | undefined): number => amount?.value ?? 0;

/** What was withheld reads as a negative amount; 0 stays unsigned. */
export const asDeduction = (value: number | null | undefined): number | null =>
  typeof value === 'number' ? 0 - value : null;
