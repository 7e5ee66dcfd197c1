/*
 * Checks that the plot converts periods to years, sorts its points and fits its ticks to the
 * longest period.
 */
import type { InvestmentPeriodUnit } from '@core/models/fund-values';
import { buildSynthesisPlot } from './synthesis-plot';

it.each<[periods: [number, InvestmentPeriodUnit][], years: number[], ticks: number[]]>([
  [[], [], [0.5, 1, 2, 3, 4, 5, 6]],
  [[[0, 'YEAR']], [0], [0.5, 1, 2, 3, 4, 5, 6]],
  [[[6, 'MONTH']], [0.5], [0.5, 1]],
  [
    [
      [30, 'MONTH'],
      [2, 'YEAR'],
    ],
    [2, 2.5],
    [0.5, 1, 2, 3],
  ],
])('places %j at %j years, on the ticks %j', (periods, years, ticks) => {
  // In the last row 30 months become 2.5 years and move behind 2, and the ticks end at 3.
  const plot = buildSynthesisPlot(
    periods.map(([minimumInvestmentPeriod, periodUnit]) => ({
      minimumInvestmentPeriod,
      periodUnit,
      levelOfRisk: 3,
      fundDetails: [],
      labels: [],
    })),
  );
  expect([plot.points.map(({ x }) => x), plot.ticks]).toEqual([years, ticks]);
});
