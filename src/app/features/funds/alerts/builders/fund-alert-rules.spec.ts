/*
 * Checks the validators of the alert thresholds and the expiry day of an alert, each with a table
 * of cases.
 */
import { FormControl } from '@angular/forms';
import dayjs from 'dayjs';
import { expirationDateOf, thresholdRules } from './fund-alert-rules';

describe('thresholdRules', () => {
  // With a unit value of 50 euros, a high threshold passes at 99.99 and fails at 100, twice that
  // value.
  it.each([
    ['top-value', 'EUR', 50, 50, ['min']],
    ['top-value', 'EUR', 50, 0, ['min']],
    ['top-value', 'EUR', 50, 99.99, []],
    ['top-value', 'EUR', 50, 100, ['fundAlertHigherValue']],
    ['top-value', 'EUR', 50, 40.123, ['min', 'decimalValidator']],
    ['top-value', 'EUR', 50, null, []],
    ['low-value', 'EUR', 50, 50, ['fundAlertLowerValue']],
    ['low-value', 'EUR', 50, 49.5, []],
    ['low-value', 'EUR', 50, 0, ['min']],
    ['low-value', 'EUR', 50, -1, ['min']],
    ['top-value', 'EUR', undefined, 5000, []],
    ['low-value', 'EUR', undefined, 0, ['min']],
    ['top-value', 'PERCENT', 50, 100, []],
    ['top-value', 'PERCENT', 50, 0.25, []],
    ['low-value', 'PERCENT', 50, 100.5, ['max']],
    ['low-value', 'PERCENT', 50, 0, ['min']],
  ] as const)('%s in %s, unit value %s: %s breaks %j', (threshold, unit, unitValue, value, broken) => {
    // A control runs its validators on creation, so the errors can be read at once. Keys are
    // compared in order, so the row for 40.123 also fixes the order of the validators.
    const { errors } = new FormControl(value, thresholdRules(threshold, unit, unitValue));
    expect(Object.keys(errors ?? {})).toEqual(broken);
  });
});

describe('expirationDateOf', () => {
  // The last day of a long month: one month on is cut to 28 February, three months on to 30 April.
  const now = dayjs('2027-01-31T15:30');

  // A custom date must fall on a later day: 23:00 on the same day is after 15:30 and still gives
  // undefined.
  it.each([
    ['ONE_MONTH', null, '2027-02-28T00:00:00'],
    ['THREE_MONTH', null, '2027-04-30T00:00:00'],
    ['SIX_MONTH', null, '2027-07-31T00:00:00'],
    ['YEAR', null, '2028-01-31T00:00:00'],
    ['CUSTOM', '2027-02-01', '2027-02-01T00:00:00'],
    ['CUSTOM', '2027-01-31', undefined],
    ['CUSTOM', '2027-01-31T23:00', undefined],
    ['CUSTOM', null, undefined],
    [null, null, undefined],
  ] as const)('%s with the date %s gives %s', (validity, date, expected) => {
    expect(expirationDateOf(validity, date && dayjs(date), now)).toBe(expected);
  });
});
