import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';

/** What is left of `whole` for one part, once the others are rounded to cents: the amounts on screen then add up. */
export const remainderOf = (whole: number, others: readonly number[]): number =>
  AmountHelper.sum([whole, ...others.map((amount) => -AmountHelper.roundedAmount(amount))]);

/** A copy of the parts in which the last one that is not 0 is `adjust`ed to the remainder. */
export function giveRemainder<P>(
  whole: number,
  parts: readonly P[],
  amountOf: (part: P) => number,
  adjust: (part: P, amount: number) => P,
): P[] {
  const amounts = parts.map(amountOf);
  const last = amounts.map((amount) => amount !== 0).lastIndexOf(true);
  return parts.map((part, index) =>
    index === last ? adjust(part, remainderOf(whole, amounts.slice(0, last))) : part,
  );
}

/** Not rounded; 0 when the whole is 0. */
export const percentOf = (part: number, whole: number): number =>
  whole === 0 ? 0 : Decimal.mul(part, 100).div(whole).toNumber();
