/*
 * Turns a scheme's breakdown board into what the page shows: its supports, steepest first, and the
 * share of each at the current distance from retirement. `buildBreakdownBoard` derives both from
 * the record, while `updateBreakdownBoard` only recounts the periods for another date.
 */
import { clamp } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import type { GraphPeriod } from '@core/models/fund-values';
import { BreakdownBoardVm, DirectedSchemeSupport, SchemeDistributionVm } from '../models/breakdown-board';
import type { DirectedSchemeRecord } from '../models/directed-scheme';

/**
 * Units missing here count as 12 months.
 */
const MONTHS_PER_PERIOD: Readonly<Partial<Record<GraphPeriod, number>>> = { MONTH: 1, QUARTER: 3 };

/** A support without a name or without breakdowns cannot be shown, and is left out. */
export function buildBreakdownSupports(record: DirectedSchemeRecord): DirectedSchemeSupport[] {
  return (record.breakdownBoard?.supports ?? [])
    .flatMap(({ id, breakdowns }) => {
      const support = record.investmentSupports?.find((candidate) => candidate.id === id);
      return support && breakdowns?.length ? [new DirectedSchemeSupport(id, support, breakdowns)] : [];
    })
    .sort((a, b) => b.breakdownLeadingCoefficient() - a.breakdownLeadingCoefficient());
}

/** Beyond the board's last period, or without a date, the last breakdown applies. */
export function buildDirectedSchemeDistribution(
  board: Pick<BreakdownBoardVm, 'supports'> | undefined,
  unitsLeft: number | null | undefined,
): SchemeDistributionVm[] {
  // Periods count from 1 and the list from 0. With rates 10, 20, 30: 2 left gives 20, 0 or -1 is
  // raised to 1 and gives 10, 12 is lowered to 3 and gives 30, and a missing count becomes
  // Infinity and also gives 30.
  return (board?.supports ?? []).map(({ investmentSupport, breakdowns }) => ({
    supportLabel: investmentSupport.label,
    distributionRate: breakdowns[clamp(unitsLeft ?? Infinity, 1, breakdowns.length) - 1]?.rate ?? 0,
  }));
}

export function buildBreakdownBoard(record: DirectedSchemeRecord): BreakdownBoardVm | undefined {
  if (!record.breakdownBoard) return undefined;
  const { type, unit } = record.breakdownBoard;
  const supports = buildBreakdownSupports(record);
  const unitsLeft = record.retirement?.breakdownUnitsLeft?.value;
  return {
    type,
    unit,
    supports,
    unitsLeft,
    distributionAtDate: buildDirectedSchemeDistribution({ supports }, unitsLeft),
  };
}

/** A period that has begun counts as a whole one. */
export function updateBreakdownBoard(
  board: BreakdownBoardVm | undefined,
  retirementDate: string,
): BreakdownBoardVm | undefined {
  if (!board) return undefined;
  const months = Math.ceil(
    DateHelper.createDate(retirementDate).diff(DateHelper.createDate(), 'month', true),
  );
  // Rounded twice: 25 months and 5 days become 26 months, hence 9 quarters (26 / 3 = 8.67) or 3
  // years (26 / 12 = 2.17). A past date gives zero or less. `distributionAtDate` is copied
  // unchanged and still describes the former count.
  return { ...board, unitsLeft: Math.ceil(months / (MONTHS_PER_PERIOD[board.unit] ?? 12)) };
}
