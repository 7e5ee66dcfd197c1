/*
 * Checks the order of the sources: a global amount wins even when it is 0, and only its absence
 * leads to the sum.
 */
import type { ProductRecord } from '../models/saving';
import { totalOfProducts } from './total-of-products';

const plan = (value?: number) =>
  ({ amounts: value === undefined ? undefined : { total: { value } } }) as ProductRecord;

it.each([
  ['the keeper’s sum', 12, [plan(5), plan(5)], 12],
  ['the keeper’s sum of nothing', 0, [plan(5)], 0],
  ['the plans without it, one of them without an amount', undefined, [plan(0.1), plan(), plan(0.2)], 0.3],
  ['no amount at all', undefined, [plan()], undefined],
])('the total comes from %s', (_, value, items, expected) => {
  const additionalInformation = value === undefined ? undefined : { globalAmounts: { total: { value } } };
  // toBe is exact: a bare 0.1 + 0.2 gives 0.30000000000000004 and would fail.
  expect(totalOfProducts({ additionalInformation, items })).toBe(expected);
});
