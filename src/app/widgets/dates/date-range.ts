import type { Dayjs } from 'dayjs';

/** Either date may be missing. */
export interface DateRange {
  startDate?: Dayjs | null;
  endDate?: Dayjs | null;
}

export interface DateBounds {
  min?: Dayjs;
  max?: Dayjs;
}

export type Granularity = 'day' | 'month';

const isOrdered = (a: Dayjs | null | undefined, b: Dayjs | null | undefined, unit: Granularity): boolean =>
  !a || !b || !a.isAfter(b, unit);

export const isRangeInOrder = ({ startDate, endDate }: DateRange, unit: Granularity): boolean =>
  isOrdered(startDate, endDate, unit);

/** With a single bound, the date at its side is enough; the other one stands for as far as there is something. */
export function isRangeComplete({ startDate, endDate }: DateRange, { min, max }: DateBounds): boolean {
  const needsStart = !!min || !max;
  const needsEnd = !!max || !min;
  return (!needsStart || !!startDate) && (!needsEnd || !!endDate);
}

/** From the first moment of the start to the last one of the end. */
export const wholeRange = ({ startDate, endDate }: DateRange, unit: Granularity): DateRange => ({
  startDate: startDate?.startOf(unit),
  endDate: endDate?.endOf(unit),
});
