/*
 * Checks how buildEvolutionCurves cuts a board to the periods left and chooses tick interval and
 * duration.
 */
import { range } from 'es-toolkit';
import { DirectedSchemeSupport } from '../models/breakdown-board';
import { buildEvolutionCurves } from './evolution-curves';

describe('buildEvolutionCurves', () => {
  // Forty quarters make exactly 10 years, the first length with ticks every five years: 4 × 5 =
  // 20. Thirty months make 2.5 years, rounded to 3.
  it.each([
    // unit, units left, breakdowns → points, tick interval, duration
    ['MONTH', 30, 60, 30, 12, 3],
    ['QUARTER', 40, 60, 40, 20, 10],
    ['YEAR', 9, 30, 9, 1, 9],
    ['YEAR', 25, 30, 25, 5, 25],
    ['YEAR', 25, 15, 15, 5, 15],
  ] as const)(
    'a %s board with %i units left of %i',
    (unit, unitsLeft, length, points, tickInterval, duration) => {
      // Each rate is its index plus one, so a wrong cut or shift shows.
      const breakdowns = range(length).map((index) => ({ rate: index + 1 }));
      const supports = [new DirectedSchemeSupport('1', { id: '1', label: 'Shares' }, breakdowns)];
      expect(
        buildEvolutionCurves({ type: 'FUND', unit, unitsLeft, supports, distributionAtDate: [] }),
      ).toMatchObject({ positions: range(points), rates: [range(1, points + 1)], tickInterval, duration });
    },
  );
});
