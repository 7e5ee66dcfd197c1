/*
 * Works out the first and last day offered by the date field, counted from today in Paris.
 */
import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';

const FIRST_ARCHIVE = '2018-11-01';
const ARCHIVED_YEARS = 5;

/** The days for which the savings can be asked. */
export function archiveBounds(): { minDate: Dayjs; maxDate: Dayjs } {
  const today = ParisTime.today();
  const archiveLimitDate = DateHelper.createDate(FIRST_ARCHIVE);
  const oldest = today.subtract(ARCHIVED_YEARS, 'year');
  // On 2022-06-01 five years back is 2017-06-01, before the first archive, so 2018-11-01 is given.
  return { minDate: oldest.isBefore(archiveLimitDate) ? archiveLimitDate : oldest, maxDate: today };
}
