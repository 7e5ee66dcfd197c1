import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';

const WITH_OFFSET = /T.*(Z|[+-]\d\d:?\d\d)$/;

/**
 * The API counts availability dates in UTC days. They are held as local midnight of that day, so that they are shown
 * and sent back as the same day in every time zone.
 */
export function readAvailabilityDay(date: string | null | undefined): Dayjs | null {
  if (!date) return null;
  const inUtc = WITH_OFFSET.test(date) ? new Date(date).toISOString() : date;
  return DateHelper.createDate(inUtc.slice(0, 10));
}
