import { range } from 'es-toolkit';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundSynthesisChartData } from '../models/fund-synthesis';

export interface SynthesisPoint {
  /** The recommended period, in years. */
  x: number;
  /** The level of risk. */
  y: number;
  labels: readonly string[];
  funds: readonly FundByFcp[];
}

export interface SynthesisPlot {
  /** Shortest period first. */
  points: SynthesisPoint[];
  /** In years; the last one ends the axis. */
  ticks: number[];
}

export const MONTHS_PER_YEAR = 12;
const DEFAULT_MAX_YEARS = 6;

/** Places the columns of the synthesis chart. Any unit other than years counts as months. */
export function buildSynthesisPlot(columns: readonly FundSynthesisChartData[]): SynthesisPlot {
  const points = columns
    .map(({ minimumInvestmentPeriod: period, periodUnit, levelOfRisk, labels, fundDetails }) => ({
      x: periodUnit === 'YEAR' ? period : period / MONTHS_PER_YEAR,
      y: levelOfRisk,
      labels,
      funds: fundDetails,
    }))
    .sort((a, b) => a.x - b.x);
  const maxXValue = Math.ceil(points.at(-1)?.x ?? 0) || DEFAULT_MAX_YEARS;
  return { points, ticks: [0.5, ...range(1, maxXValue + 1)] };
}
