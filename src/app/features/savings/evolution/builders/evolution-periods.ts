import type { Dayjs } from 'dayjs';
import type {
  DateUnit,
  SavingEvolutionDetail,
  SavingEvolutionFilterOption,
  SavingEvolutionPoint,
} from '../models/saving-evolution';
import { byDate } from './saving-evolution-view-model';

/** Each period also holds the bands of those before it. */
export const dateUnitList: readonly DateUnit[] = ['start', 'one', 'three', 'five', 'range'];

export const periodLabel = (unit: DateUnit): string => `component.common.date-range.${unit}`;

/** In date order: a point dated after now sits in the oldest band. */
export function pointsOfPeriod({ series }: SavingEvolutionDetail, unit: DateUnit): SavingEvolutionPoint[] {
  if (unit === 'range') return [];
  const bands = dateUnitList.slice(0, dateUnitList.indexOf(unit) + 1);
  return byDate(series.filter(({ rangeKey }) => bands.includes(rangeKey)).flatMap(({ points }) => points));
}

/** Both days included. */
export const pointsBetween = (
  detail: SavingEvolutionDetail,
  start: Dayjs,
  end: Dayjs,
): SavingEvolutionPoint[] =>
  pointsOfPeriod(detail, 'five').filter(
    ({ date }) => !date.isBefore(start, 'day') && !date.isAfter(end, 'day'),
  );

/** The periods whose own band has a point, and the custom range. */
export const offeredPeriods = ({ series }: SavingEvolutionDetail): DateUnit[] =>
  dateUnitList.filter(
    (unit) => unit === 'range' || series.some(({ rangeKey, points }) => rangeKey === unit && points.length),
  );

const TOTAL_FILTER: SavingEvolutionFilterOption = {
  value: '',
  displayName: 'component.saving-evolution.filter.total',
  disabled: false,
};

/** The total, then the plans of each family below its heading. */
export function buildFilterOptions(detail: SavingEvolutionDetail): SavingEvolutionFilterOption[] {
  const family = (heading: string, codes: string[]): SavingEvolutionFilterOption[] =>
    codes.length
      ? [
          { value: '', displayName: `component.saving-evolution.filter.${heading}`, disabled: true },
          ...codes.map((code) => ({ value: code, displayName: code, disabled: false })),
        ]
      : [];
  return [
    TOTAL_FILTER,
    ...family('total-enterprise', detail.enterpriseProducts),
    ...family('total-retirement', detail.retirementProducts),
  ];
}
