/*
 * Adds up records of amounts key by key and reads the value or currency of a single key. `KEYS`
 * drives both the type and the sums, so a key added there is covered by both.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import type { ContextUnit } from '@core/models/context-unit';

const KEYS = ['available', 'beingTransferred', 'gainsOrLosses', 'lockedIn', 'total'] as const;
export type AmountsKey = (typeof KEYS)[number];

/** What one plan, or all of them, are worth. */
export type Amounts = Partial<Record<AmountsKey, Amount | null>>;
type MaybeAmounts = Amounts | null | undefined;

export class AmountsHelper {
  static initAmounts(): Record<AmountsKey, Amount | undefined> {
    // Summing no groups gives a record with all the keys and no amounts.
    return AmountsHelper.sumAmounts();
  }

  /** Amount by amount; one that no group has stays missing. */
  static sumAmounts(...groups: readonly MaybeAmounts[]): Record<AmountsKey, Amount | undefined> {
    const sums = KEYS.map((key) => [key, AmountHelper.sumAmount(...groups.map((group) => group?.[key]))]);
    return Object.fromEntries(sums) as Record<AmountsKey, Amount | undefined>;
  }

  static getAmountsValue(amounts: MaybeAmounts, key: AmountsKey = 'total'): number | undefined {
    // Turns null into undefined, so callers have one kind of missing; 0 stays 0.
    return amounts?.[key]?.value ?? undefined;
  }

  static getAmountsCurrency(amounts: MaybeAmounts, key: AmountsKey = 'total'): ContextUnit | undefined {
    // A currency is given only beside a value, and 0 counts as one.
    const hasValue = AmountsHelper.getAmountsValue(amounts, key) !== undefined;
    return hasValue ? AmountHelper.getAmountCurrency(amounts?.[key]) : undefined;
  }
}
