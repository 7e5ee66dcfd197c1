import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';

const FIRST_ARCHIVE = '2018-11-01';
const ARCHIVED_YEARS = 5;

/** The days for which the savings can be asked. */
export function archiveBounds(today: Dayjs): { minDate: Dayjs; maxDate: Dayjs } {
  const archiveLimitDate = DateHelper.createDate(FIRST_ARCHIVE);
  const oldest = today.subtract(ARCHIVED_YEARS, 'year');
  return { minDate: oldest.isBefore(archiveLimitDate) ? archiveLimitDate : oldest, maxDate: today };
}
