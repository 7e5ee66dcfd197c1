import { Decimal } from 'decimal.js';
import type { Amount } from '../models/common';
import { ContextUnit } from '../models/context-unit';
import { ObjectUtils } from './object-utils';

type MaybeAmount = Amount | null | undefined;

/** An empty object counts as no amount. */
const isMissing = (amount: MaybeAmount): amount is null | undefined => ObjectUtils.isEmpty(amount);

const isUnit = (code: string): code is ContextUnit => Object.values<string>(ContextUnit).includes(code);

/** Never mutates its arguments, which belong to a store. */
export class AmountHelper {
  /** The default stands for a missing amount, not for an amount without a value. */
  static getAmountValue(amount: MaybeAmount, absent = 0): number | null | undefined {
    return amount ? amount.value : absent;
  }

  static initAmount(currencyCode = 'EUR', value = 0): Amount {
    return { value, currencyCode };
  }

  static sum2Amounts(a: MaybeAmount, b: MaybeAmount): Amount | undefined {
    if (isMissing(a)) return isMissing(b) ? undefined : b;
    if (isMissing(b)) return a;
    return {
      value: Decimal.add(a.value ?? 0, b.value ?? 0).toNumber(),
      currencyCode: a.currencyCode || b.currencyCode,
    };
  }

  /** With the display unit of its currency as code, ready for `contextUnit`. */
  static sumAmount(...amounts: readonly MaybeAmount[]): Amount | undefined {
    const sum = amounts.reduce<MaybeAmount>(AmountHelper.sum2Amounts, undefined);
    return sum ? { ...sum, currencyCode: AmountHelper.getAmountCurrency(sum) } : undefined;
  }

  /** Euros unless the code, or the unit that a sum has put in its place, says otherwise. */
  static getAmountCurrency(amount: MaybeAmount): ContextUnit {
    const code = amount?.currencyCode ?? '';
    if (isUnit(code)) return code;
    return (ContextUnit as Partial<Record<string, ContextUnit>>)[code] ?? ContextUnit.EUR;
  }

  /** Missing values count as nothing. */
  static sum(values: readonly (number | null | undefined)[]): number {
    return values.reduce<Decimal>((sum, value) => sum.plus(value ?? 0), new Decimal(0)).toNumber();
  }

  /** What can be moved: nothing may be promised that isn't there. */
  static cutToCents(value?: number | null): number {
    return new Decimal(value ?? 0).toDecimalPlaces(2, Decimal.ROUND_FLOOR).toNumber();
  }

  /** Rounds half up to cents, on the binary value: 2.675 lies just below the half. */
  static roundedAmount(value: number): number {
    return new Decimal(value.toFixed(20)).toDecimalPlaces(2, Decimal.ROUND_HALF_CEIL).toNumber();
  }
}
