/*
 * Derives the types of a past transfer from the core transfer record, so they follow its changes.
 */
import type { TransferRecord } from '@core/models/transfer';

/**
 * Arrays are matched before objects so that their items, not their methods, are made optional.
 * Plain values are kept.
 */
type Loose<T> = T extends readonly (infer Item)[]
  ? Loose<Item>[]
  : T extends object
    ? { [K in keyof T]?: Loose<T[K]> }
    : T;

/** In the history, any field of a transfer may be absent. */
export type PastTransfer = Loose<TransferRecord>;
/**
 * NonNullable strips the undefined that Loose adds, without which the list could not be indexed.
 */
export type IssuingProduct = NonNullable<PastTransfer['issuingProducts']>[number];
export type IssuingOption = NonNullable<IssuingProduct['issuingInvestmentOptions']>[number];
export type ReceivingProduct = NonNullable<PastTransfer['receivingProducts']>[number];
export type ReceivingOption = NonNullable<ReceivingProduct['receivingInvestmentOptions']>[number];
