/*
 * Checks which date a recurring payment shows: the next withdrawal unless it is suspended, else
 * the suspension date. A missing date or the API's placeholder gives no row, even if the other
 * date is known.
 */
import { getDateRow } from './demand-rows';

const NEXT = '2031-05-05';
const SINCE = '2031-04-12';

describe('getDateRow', () => {
  it.each([
    ['IN_PROGRESS', NEXT, SINCE, { label: 'next-levy-date', date: NEXT }],
    ['UNDER_REVIEW', NEXT, undefined, { label: 'next-levy-date', date: NEXT }],
    ['IN_PROGRESS', '0001-01-01', undefined, null],
    ['IN_PROGRESS', undefined, SINCE, null],
    ['SUSPENDED', NEXT, SINCE, { label: 'suspension-date', date: SINCE }],
    ['SUSPENDED', NEXT, undefined, null],
  ] as const)('%s, next on %s, suspended on %s', (status, nextLevyDate, suspensionDate, row) => {
    expect(getDateRow({ status, nextLevyDate, suspensionDate })).toEqual(row);
  });
});
