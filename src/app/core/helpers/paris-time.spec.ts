/*
 * Checks the Paris clock across its change to summer time, and deadlines against a fixed moment.
 */
import { ParisTime } from './paris-time';

// Gives back the real date after setSystemTime.
afterEach(() => vi.useRealTimers());

it.each([
  ['2027-01-15T22:59:00Z', '2027-01-15 23:59'],
  ['2027-07-15T22:00:00Z', '2027-07-16 00:00'],
  ['2027-03-28T00:59:00Z', '2027-03-28 01:59'],
  ['2027-03-28T01:00:00Z', '2027-03-28 03:00'],
  ['2027-07-15T20:00:00-04:00', '2027-07-16 02:00'],
  ['2027-07-15T23:59:00', '2027-07-15 23:59'],
  ['2027-07-15', '2027-07-15 00:00'],
  ['2027-02-30', ''],
])('shows %s as "%s" in Paris', (value, shown) => {
  expect(ParisTime.format(value, 'YYYY-MM-DD HH:mm')).toBe(shown);
});

it.each([
  ['2027-07-15', true, -1],
  ['2027-07-16', false, 0],
  ['2027-07-16T00:29:00', true, 0],
  ['2027-07-16T00:31:00', false, 0],
  ['2027-07-15T22:29:00Z', true, 0],
  ['2027-07-16T22:00:00Z', false, 1],
])('at 00:30 on 16 July in Paris, the deadline %s is past: %s, in %i days', (deadline, isPast, days) => {
  // Summer time adds two hours, which makes 00:30 on the 16th: the bare 15th is over, the bare
  // 16th lasts until midnight.
  vi.setSystemTime('2027-07-15T22:30:00Z');
  expect([ParisTime.isPast(deadline), ParisTime.daysUntil(deadline)]).toEqual([isPast, days]);
});
