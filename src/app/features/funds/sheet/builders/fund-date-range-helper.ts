import { DateHelper } from '@core/helpers/date-helper';
import type { ValueOf } from '@core/models/value-set';
import type { DateRange } from '@widgets/dates/date-range';
import type { Dayjs } from 'dayjs';

export type FundRangeKey = ValueOf<typeof FundDateRangeHelper.instance>;

const YEARS_BACK: Readonly<Partial<Record<string, number>>> = { one: 1, three: 3, five: 5 };

/** The periods of a fund's chart. All of them end now. */
export class FundDateRangeHelper {
  /** Oldest first: series joined in this order are chronological. */
  static readonly instance = {
    BEFORE_SIX_YEARS: 'before_six',
    FIVE_YEARS: 'five',
    THREE_YEARS: 'three',
    ONE_YEAR: 'one',
    START_YEAR: 'start',
  } as const;

  /** A key that names no fixed period gives a range without a start. */
  static getDateRange(key: string, now = DateHelper.createDate()): DateRange {
    if (key === 'start') return { startDate: now.startOf('year'), endDate: now };
    const years = YEARS_BACK[key];
    return { startDate: years ? now.subtract(years, 'year') : undefined, endDate: now };
  }

  /** The shortest period that holds the date, both ends included. */
  static getKeyInterval(date: Dayjs): FundRangeKey {
    return FundDateRangeHelper.createKeyIntervalFinder()(date);
  }

  /** `getKeyInterval` for many dates: the periods are computed once. */
  static createKeyIntervalFinder(): (date: Dayjs) => FundRangeKey {
    const now = DateHelper.createDate();
    const periods = (['start', 'one', 'three', 'five'] as const).map((key) => ({
      key,
      start: Number(FundDateRangeHelper.getDateRange(key, now).startDate),
    }));
    return (date) => {
      const time = date.valueOf();
      return periods.find(({ start }) => start <= time && time <= now.valueOf())?.key ?? 'before_six';
    };
  }
}
