/*
 * Checks the grouping of origin lines by fund and by plan, plus the percentage helper. One table
 * of cases runs against both groupings, as they must agree on the groups, their order and their
 * totals; a further case compares the lines inside a group.
 */
import type { SavingOriginLine } from '../models/saving-origin';
import { groupByFund, groupByProduct } from './origin-groups';
import { percentOf } from './shares';

/**
 * The line is frozen, so a grouping that wrote to a line it was given would throw here.
 */
const line = (
  originFamily: string,
  amount: number,
  fields: Partial<SavingOriginLine> = {},
): SavingOriginLine =>
  Object.freeze({
    type: 'EMPLOYEE_SAVINGS',
    originFamily,
    amount,
    units: 1,
    productCode: 'PEE',
    productLabel: 'Plan',
    transferAvailabilities: [],
    ...fields,
  });
const voluntary = (subType: string) => line('VVO', 1, { type: 'VOLUNTARY_INVESTMENT', subType });

describe.each([groupByFund, groupByProduct])('%o', (group) => {
  it.each<[string, SavingOriginLine[], string[]]>([
    [
      'gives the remainder to the last group',
      [line('ABD', 10.006), line('INT', 20.006)],
      ['ABD 10.006 1', 'INT 20 1'],
    ],
    [
      'passes over a group that adds up to 0',
      [line('ABD', 1.004), line('INT', 50), line('INT', -50)],
      ['ABD 1 1', 'INT 0 0'],
    ],
    [
      'groups voluntary payments by sub-origin',
      ['PER_INVESTMENTS', 'ALLOWABLE_PAYMENTS', 'PEE_INVESTMENTS'].map(voluntary),
      ['PEE_INVESTMENTS 1 1', 'PER_INVESTMENTS 1 1', 'ALLOWABLE_PAYMENTS 1 1'],
    ],
    ['has no group without lines', [], []],
  ])('%s', (_, lines, expected) => {
    // For 10.006 and 20.006 the whole is 30.01; the first group counts as 10.01, which leaves 20
    // for the last.
    expect(group(lines).map((one) => `${one.origin} ${one.totalAmount} ${one.lines.length}`)).toEqual(
      expected,
    );
  });
});

it('orders the plans, and rounds the last line in each view by itself', () => {
  const lines = ['PER', 'PEE', 'RSP'].map((code) =>
    line('INT', 1.004, { productCode: code, productLabel: code }),
  );
  // Three times 1.004 is 3.012, rounded to 3.01; less 1.00 for each of the first two, 1.01 is left
  // for PER.
  const expected = [
    ['RSP', 1.004],
    ['PEE', 1.004],
    ['PER', 1.01],
  ];
  expect(groupByFund(lines)[0]?.lines.map(({ productCode, amount }) => [productCode, amount])).toEqual(
    expected,
  );
  expect(
    groupByProduct(lines)[0]?.lines.map(({ productCode, productAmount }) => [productCode, productAmount]),
  ).toEqual(expected);
});

it('gives a share of nothing as 0 %', () => {
  expect([percentOf(300, 400), percentOf(50, 0)]).toEqual([75, 0]);
});
