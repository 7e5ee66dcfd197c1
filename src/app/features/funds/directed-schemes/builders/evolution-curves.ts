import type { GraphPeriod } from '@core/models/fund-values';
import { range } from 'es-toolkit';
import type { BreakdownBoardVm } from '../models/breakdown-board';

const PERIODS_PER_YEAR: Readonly<Partial<Record<GraphPeriod, number>>> = { MONTH: 12, QUARTER: 4 };

/** What is left of a board, as a chart draws it. Position 0 is the last period before the retirement date. */
export interface EvolutionCurves {
  positions: number[];
  /** For each support, its share in percent at each position. */
  rates: (number | null)[][];
  periodsPerYear: number;
  /** In positions. */
  tickInterval: number;
  /** In whole years. */
  duration: number;
}

export function buildEvolutionCurves({ supports, unit, unitsLeft = 0 }: BreakdownBoardVm): EvolutionCurves {
  const positions = range(Math.min(unitsLeft, supports[0]?.breakdowns.length ?? 0));
  const periodsPerYear = PERIODS_PER_YEAR[unit] ?? 1;
  const years = positions.length / periodsPerYear;
  return {
    positions,
    rates: supports.map(({ breakdowns }) => positions.map((index) => breakdowns[index]?.rate ?? null)),
    periodsPerYear,
    tickInterval: periodsPerYear * (years < 10 ? 1 : 5),
    duration: Math.round(years),
  };
}
