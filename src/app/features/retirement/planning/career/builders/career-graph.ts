import { scaleUtc } from 'd3-scale';
import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { EmploymentSector } from '@core/models/retirement-values';
import type { CareerPeriodVM } from '../../models/retirement-plan';

export const GRAPH_TEXTS = 'component.retirement.planning.career-history.graph';

/** The legend. A higher layer is drawn over a lower one. */
export const captionItems = [
  { status: 'COMPLETE', completion: 'total', color: '#67AD2F', layer: 2 },
  { status: 'NOT_COMPLETE', completion: 'partial', color: '#FECD4F', layer: 3 },
  { status: 'UNKNOWN', completion: 'none', color: '#FF9B1E', layer: 0 },
] as const;

/** The last one fills the time of a period on the other sector's row. */
const SERIES = [...captionItems, { status: undefined, color: '#CCCCCC', layer: 1 }];

const TICK_STEPS = 5;

/** Places are in percent of the time axis. */
export interface CareerBar {
  x: number;
  width: number;
  color: string;
  /** Its place in the legend. */
  series: number;
  /** Absent for a filler. */
  period?: CareerPeriodVM;
}

export interface CareerGraph {
  ticks: { x: number; year: number }[];
  /** The private sector, then the public one; each in the order of drawing. */
  rows: CareerBar[][];
}

export const getGraphYFromSector = (sector?: EmploymentSector): number => (sector === 'PRIVATE' ? 0 : 1);

export const convertMomentToUTC = (day: Dayjs, isEndOfDay = false): number =>
  Date.UTC(day.year(), day.month(), day.date(), ...(isEndOfDay ? [23, 59, 59] : []));

/** Five even steps, each moved to the first of its month, then the end itself. */
export function generateCustomTicks(start: Dayjs, end: Dayjs): number[] {
  const [from, to] = [convertMomentToUTC(start), convertMomentToUTC(end)];
  const months = Array.from({ length: TICK_STEPS }, (_, step) => {
    const time = new Date(from + (step * (to - from)) / TICK_STEPS);
    return Date.UTC(time.getUTCFullYear(), time.getUTCMonth());
  });
  return [...months, to];
}

/** The periods come in no order. */
export const spanOf = (periods: readonly CareerPeriodVM[]): { minDate: Dayjs; maxDate: Dayjs } | undefined =>
  periods.length
    ? {
        minDate: periods.map(({ startDate }) => startDate).reduce((a, b) => DateHelper.min(a, b)),
        maxDate: periods.map(({ endDate }) => endDate).reduce((a, b) => DateHelper.max(a, b)),
      }
    : undefined;

/** @param periods With their fillers, as `buildCareerPeriodsGraph` gives them. */
export function buildCareerGraph(
  periods: readonly CareerPeriodVM[],
  isWide: boolean,
): CareerGraph | undefined {
  const span = spanOf(periods);
  if (!span) return undefined;
  const { minDate, maxDate } = span;
  const times = isWide
    ? generateCustomTicks(minDate, maxDate)
    : [minDate, maxDate].map((day) => convertMomentToUTC(day));
  const place = scaleUtc([Math.min(...times), convertMomentToUTC(maxDate, true)], [0, 100]);

  const barsOn = (row: number): CareerBar[] =>
    SERIES.map((entry, series) => ({ ...entry, series }))
      .sort((a, b) => a.layer - b.layer)
      .flatMap(({ status, color, series }) =>
        periods
          .filter((period) => period.status === status)
          .filter(({ sector }) => status === 'UNKNOWN' || getGraphYFromSector(sector) === row)
          .map((period) => {
            const x = place(convertMomentToUTC(period.startDate));
            const width = Math.max(0, place(convertMomentToUTC(period.endDate, true)) - x);
            return { x, width, color, series, period: status && period };
          }),
      );

  return {
    ticks: times.map((time) => ({ x: place(time), year: new Date(time).getUTCFullYear() })),
    rows: [barsOn(0), barsOn(1)],
  };
}

export const periodsOfYear = (periods: readonly CareerPeriodVM[], year: number): CareerPeriodVM[] =>
  periods.filter(({ startDate, endDate }) => startDate.year() <= year && year <= endDate.year());

/** A period, with those of its sector that overlap it and last at least until its end. */
export const periodsAround = (
  periods: readonly CareerPeriodVM[],
  period: CareerPeriodVM,
): CareerPeriodVM[] =>
  period.status === 'UNKNOWN'
    ? [period]
    : periods.filter(
        ({ status, sector, startDate, endDate }) =>
          status &&
          sector === period.sector &&
          !endDate.isBefore(period.endDate) &&
          (startDate.isBefore(period.endDate) || !startDate.isAfter(period.startDate)),
      );
