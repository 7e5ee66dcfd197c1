import dayjs, { Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { DateHelper, DateInput } from './date-helper';

dayjs.extend(utc);

const HOUR = 3_600_000;
const DAY_ALONE = /^\d{4}-\d{2}-\d{2}$/;
const WITHOUT_OFFSET = /^\d{4}-\d{2}-\d{2}([T ][\d:.]+)?$/;
const parisHour = new Intl.DateTimeFormat('en', {
  timeZone: 'Europe/Paris',
  hour: 'numeric',
  hourCycle: 'h23',
});

/** In milliseconds. The timezone plugin of dayjs is an hour off around the device's own clock changes. */
function offsetAt(instant: number): number {
  return ((Number(parisHour.format(instant)) - new Date(instant).getUTCHours() + 24) % 24) * HOUR;
}

/** What a clock in Paris shows, as a date in UTC mode. A text without offset is Paris time already. */
function wallClock(value?: DateInput): Dayjs {
  const date = DateHelper.createDate(value);
  if (!date.isValid()) return date;
  if (typeof value === 'string' && WITHOUT_OFFSET.test(value)) return dayjs.utc(value);
  return dayjs.utc(date.valueOf() + offsetAt(date.valueOf()));
}

/** Deadlines as the keeper counts them, in Europe/Paris wherever the device is. No value means now. */
export const ParisTime = {
  /** With the tokens of dayjs, in the current language; empty for a text that is no date. */
  format(value: DateInput, format: string): string {
    const clock = wallClock(value);
    if (!clock.isValid()) return '';
    const text = DateHelper.format(clock, format);
    return format.includes('L') ? DateHelper.keepWhole(text) : text;
  },

  /** The keeper's day. A device further east may be a day ahead of it, one further west a day behind. */
  today(): Dayjs {
    return DateHelper.createDate(ParisTime.format(undefined, DateHelper.FORMAT_YYYY_MM_DD));
  },

  /** The moment that a value stands for, to compare or count down to; invalid for a text that is no date. */
  instant(value: DateInput): Dayjs {
    const date = DateHelper.createDate(value);
    if (!date.isValid() || typeof value !== 'string' || !WITHOUT_OFFSET.test(value)) return date;
    const shown = dayjs.utc(value).valueOf();
    return dayjs(shown - offsetAt(shown - offsetAt(shown)));
  },

  /** Calendar days from today to that day: 0 on the day itself, negative afterwards. */
  daysUntil(value: DateInput): number {
    return wallClock(value).startOf('day').diff(wallClock().startOf('day'), 'day');
  },

  /** A day without a time lasts until its midnight. */
  isPast(deadline: DateInput): boolean {
    if (typeof deadline !== 'string' || !WITHOUT_OFFSET.test(deadline)) return DateHelper.isBefore(deadline);
    return wallClock(deadline).isBefore(wallClock(), DAY_ALONE.test(deadline) ? 'day' : 'millisecond');
  },
};
