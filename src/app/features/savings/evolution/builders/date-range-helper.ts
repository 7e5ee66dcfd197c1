import type { Dayjs } from 'dayjs';
import { DateHelper } from '@core/helpers/date-helper';
import type { DateRangeKey } from '../models/saving-evolution';

const YEARS = { one: 1, three: 3, five: 5 } as const;

/** The periods of the savings' history, all of which end now. */
export class DateRangeHelper {
  static readonly instance = {
    FIVE_YEARS: 'five',
    THREE_YEARS: 'three',
    ONE_YEAR: 'one',
    START_YEAR: 'start',
  } as const;

  static getDateRange(key: DateRangeKey): { startDate: Dayjs; endDate: Dayjs } {
    const now = DateHelper.createDate();
    return {
      startDate: key === 'start' ? now.startOf('year') : now.subtract(YEARS[key], 'year'),
      endDate: now,
    };
  }

  /** The shortest period that holds the date. One after now is in none, and counts as "five". */
  static getKeyInterval(date: Dayjs): DateRangeKey {
    const holdsDate = (key: DateRangeKey): boolean => {
      const { startDate, endDate } = DateRangeHelper.getDateRange(key);
      return +date >= +startDate && +date <= +endDate;
    };
    return (['start', 'one', 'three'] as const).find(holdsDate) ?? 'five';
  }
}
