/*
 * Checks sums, currencies and the two ways of getting to cents.
 */
import type { Amount } from '../models/common';
import { ContextUnit } from '../models/context-unit';
import { AmountHelper } from './amount-helper';

/**
 * Frozen, so a helper that wrote to its arguments would make the test fail.
 */
const euros = (value: number | null): Amount => Object.freeze({ value, currencyCode: 'EUR' });
const francs = (value: number): Amount => Object.freeze({ value, currencyCode: 'FRF' });

describe('AmountHelper', () => {
  // An empty object is skipped, while a null value counts as 0. The first code present decides the
  // currency, and one that is unknown, such as USD, ends as euros.
  it.each<[(Amount | null | undefined)[], Amount | undefined]>([
    [[], undefined],
    [[null, undefined, {}], undefined],
    [[euros(10), euros(5)], { value: 15, currencyCode: ContextUnit.EUR }],
    [[undefined, euros(5)], { value: 5, currencyCode: ContextUnit.EUR }],
    [[euros(0.1), euros(0.2), euros(0.3)], { value: 0.6, currencyCode: ContextUnit.EUR }],
    [[euros(null), euros(5)], { value: 5, currencyCode: ContextUnit.EUR }],
    [[{ value: 1 }, francs(2)], { value: 3, currencyCode: ContextUnit.FRF }],
    [[{ value: 1, currencyCode: 'USD' }], { value: 1, currencyCode: ContextUnit.EUR }],
  ])('sums %j', (amounts, sum) => {
    expect(AmountHelper.sumAmount(...amounts)).toEqual(sum);
  });

  it('keeps francs through a second sum', () => {
    const sum = AmountHelper.sumAmount(francs(1), francs(2));
    // The first sum carries the display unit instead of the code "FRF", so the second has to
    // recognise both.
    expect(AmountHelper.sumAmount(sum, francs(3))).toEqual({ value: 6, currencyCode: ContextUnit.FRF });
  });

  // Halves go up towards positive infinity, hence -0.12. The double 1.005 lies just below the half
  // and gives 1.
  it.each([
    [0.125, 0.13],
    [-0.125, -0.12],
    [1.005, 1],
    [2.675, 2.67],
  ])('rounds %f to %f', (value, rounded) => {
    expect(AmountHelper.roundedAmount(value)).toBe(rounded);
  });

  // Cutting works on the decimal digits of the number, so 2162.43 keeps its last cent.
  it.each([
    [1234.567, 1234.56],
    [2162.43, 2162.43],
    [undefined, 0],
  ])('cuts %s down to %f', (value, cents) => {
    expect(AmountHelper.cutToCents(value)).toBe(cents);
  });
});
