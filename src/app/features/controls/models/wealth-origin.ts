import { ValueOf, valueSet } from '@core/models/value-set';

/** Where the money of a payment may come from. */
export const WealthOrigin = valueSet(
  'DONATION',
  'INHERITANCE',
  'SAVINGS',
  'OTHER_DISPOSALS',
  'ESTATE_DISPOSALS',
  'WINNINGS',
  'PROFESSIONAL_INCOMES',
);
export type WealthOrigin = ValueOf<typeof WealthOrigin>;
