/*
 * Pins down the arithmetic of a day transfer with small tables, mostly where rounding decides:
 * totals, percentages, family limits and lines that must add up.
 */
import { ContextUnit } from '@core/models/context-unit';
import type { CetFamilyDaysLimit, CetInvestableDaysType } from '../models/cet';
import { limit } from '../testing/records';
import { CetHelper } from './cet-helper';

const { DAY, EUR, PERCENT } = ContextUnit;
const days = (quantityToTransfer: number, valorizationValue?: number): CetInvestableDaysType => ({
  id: '1',
  label: '',
  quantityToTransfer,
  valorizationValue,
  valorizationCurrencyCode: 'EUR',
});

const THIRDS = [days(1), days(1), days(1)];
const WHOLE = { days: 1, unit: EUR, valorization: 51.05 };

// 1.5 × 120.5 + 2.25 × 80 is 360.75, and 1.5 × 51.05 = 76.575 rounds up to 76.58. Unvalued or
// empty lists are counted in days.
it.each<[boolean, CetInvestableDaysType[], object]>([
  [true, [days(1.5, 120.5), days(2.25, 80)], { days: 3.75, amount: 360.75, valorization: 360.75, unit: EUR }],
  [true, [days(1.5, 51.05)], { amount: 76.58 }],
  [true, [days(0), days(2, 150)], { amount: 300 }],
  [false, [days(1.1, 100), days(2.2, 100)], { amount: 3.3, unit: DAY }],
  [true, [], { amount: 0, unit: DAY }],
])('totals the days (valued: %s), case %#', (isValued, daysTypes, total) => {
  expect(CetHelper.getTransferableAmount(isValued, daysTypes)).toMatchObject(total);
});

// The floors 33, 33, 33 leave one point, which goes to the remainder of 0.4. At 12.5 and 87.5 the
// remainders tie and the later number wins.
it.each([
  { numbers: [33.3, 33.3, 33.4], rounded: [33, 33, 34] },
  { numbers: [12.5, 87.5], rounded: [12, 88] },
  { numbers: [40, 60], rounded: [40, 60] },
])('rounds $numbers by the largest remainder', ({ numbers, rounded }) => {
  expect(CetHelper.smartRound(numbers).map(({ result }) => result)).toEqual(rounded);
});

// 3 of 8 days is 37.5, and the complement takes the point. 2 of 3 rounds to 67, but 67 percent of
// 3 days is 2.01, above the maximum of 2, so 66. For 1 and 7 of 8, both tie down to 12 and 87, and
// the missing point goes to the first.
it.each<[string, CetFamilyDaysLimit[], number, number[]]>([
  ['a tie goes to the complement', [limit('PEE', 3, 5)], 8, [37]],
  ['never above the yearly maximum', [limit('PEE', 2)], 3, [66]],
  ['never above 100', [limit('PEE', 5)], 3, [100]],
  ['days that fit reach 100', [limit('PEE', 5), limit('PER', 10)], 15, [33, 67]],
  ['two ties reach 100', [limit('PEE', 1, 5), limit('PER', 7, 10)], 8, [13, 87]],
  ['days that do not fit get no point', [limit('PEE', 5), limit('PER', 10)], 15.5, [32, 64]],
])('limits in percent: %s', (_, limits, total, percents) => {
  expect(limits.map((one) => CetHelper.getFamilyLimit(one, limits, total, PERCENT))).toEqual(percents);
});

// 25 percent of 360.75 is 90.1875, thus 90.19; 1.5 of 3.75 days is 144.3.
it.each<[number, ContextUnit, boolean, number | undefined]>([
  [25, PERCENT, false, 90.19],
  [1.5, DAY, false, 144.3],
  [200, EUR, false, 200],
  [200, EUR, true, undefined],
])('values a share of %d %s', (share, unit, keepEmpty, worth) => {
  const total = { days: 3.75, valorization: 360.75, unit: EUR };
  expect(CetHelper.convertValueToValorizationAmount(total, share, unit, keepEmpty)).toBe(worth);
});

// Half of 51.05 rounds to 25.53, so the last line takes the 25.52 left over.
it.each<[string, readonly (number | undefined)[], number[]]>([
  ['days', CetHelper.getDaysTypeAmounts([days(0.5, 51.05), days(0.5, 51.05)], WHOLE, EUR), [25.53, 25.52]],
  [
    'days in percent',
    CetHelper.getDaysTypeAmounts(THIRDS, { days: 3, unit: DAY }, PERCENT),
    [33.33, 33.33, 33.34],
  ],
  ['shares', CetHelper.getWorths(WHOLE, [50, 50], PERCENT), [25.53, 25.52]],
  ['shares of a split that is not complete', CetHelper.getWorths(WHOLE, [50], PERCENT), [25.53]],
  ['shares in money', CetHelper.getWorths(WHOLE, [25.05, 26], EUR), []],
])('adds the lines up to their total: %s', (_, lines, expected) => {
  expect(lines).toEqual(expected);
});

// A total of 0 days is not placed, even at 100 percent.
it.each<[number, number, ContextUnit, boolean]>([
  [2, 100, PERCENT, true],
  [2, 99, PERCENT, false],
  [0, 100, PERCENT, false],
  [2, 0, EUR, false],
])('%d days without a value, with %d %s entered, are all placed: %s', (count, entered, unit, isPlaced) => {
  expect(CetHelper.isAllPlaced({ days: count, unit: DAY }, entered, unit)).toBe(isPlaced);
});
