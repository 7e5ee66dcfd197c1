/*
 * Lets Material's date pickers work with dayjs objects. Most methods hand over to dayjs or
 * `DateHelper`, and names, first weekday and input order follow the global dayjs locale. Typed
 * text goes through `parse`, which finds the month's name or number and leaves the final check to
 * `createDate`.
 */
import { Injectable } from '@angular/core';
import { DateAdapter } from '@angular/material/core';
import { DateHelper, DateInput } from '@core/helpers/date-helper';
import dayjs, { Dayjs } from 'dayjs';

type NameStyle = 'long' | 'short' | 'narrow';

/** The calendar of the date pickers, in the language that `DateHelper` has set. */
@Injectable()
export class DayjsDateAdapter extends DateAdapter<Dayjs> {
  getYear = (date: Dayjs): number => date.year();
  /**
   * Counts from 0, as `createDate` and the list of month names do.
   */
  getMonth = (date: Dayjs): number => date.month();
  getDate = (date: Dayjs): number => date.date();
  getDayOfWeek = (date: Dayjs): number => date.day();
  getYearName = (date: Dayjs): string => date.format('YYYY');
  getNumDaysInMonth = (date: Dayjs): number => date.daysInMonth();
  /**
   * `localeData` comes from a dayjs plugin, which must be registered before the calendar asks for
   * it.
   */
  getFirstDayOfWeek = (): number => dayjs.localeData().firstDayOfWeek();
  getDateNames = (): string[] => Array.from({ length: 31 }, (_, day) => String(day + 1));

  getMonthNames(style: NameStyle): string[] {
    // The narrow style gets the short names as well.
    return style === 'long' ? dayjs.months() : dayjs.monthsShort();
  }

  getDayOfWeekNames(style: NameStyle): string[] {
    if (style === 'long') return dayjs.weekdays();
    return style === 'short' ? dayjs.weekdaysShort() : dayjs.weekdaysMin();
  }

  clone = (date: Dayjs): Dayjs => date.clone();
  today = (): Dayjs => dayjs();
  invalid = (): Dayjs => dayjs(NaN);
  isDateInstance = (value: unknown): boolean => dayjs.isDayjs(value);
  isValid = (date: Dayjs): boolean => date.isValid();
  toIso8601 = (date: Dayjs): string => date.format(DateHelper.FORMAT_YYYY_MM_DD);
  format = (date: Dayjs, format: string): string => DateHelper.format(date, format);
  addCalendarYears = (date: Dayjs, years: number): Dayjs => date.add(years, 'year');
  addCalendarMonths = (date: Dayjs, months: number): Dayjs => date.add(months, 'month');
  addCalendarDays = (date: Dayjs, days: number): Dayjs => date.add(days, 'day');

  createDate(year: number, month: number, day: number): Dayjs {
    const date = dayjs(new Date(year, month, day));
    // A native date rolls over: 31 February 2024 would become 2 March. Comparing month and day
    // afterwards turns such input into an invalid date.
    return date.month() === month && date.date() === day ? date : this.invalid();
  }

  override deserialize(value: DateInput): Dayjs | null {
    return value ? DateHelper.createDate(value) : null;
  }

  /**
   * Reads the numbers in the order of the format, whatever stands between them and with or without leading zeros. What
   * begins with a year goes on to the month and the day everywhere; a month that has its name may stand anywhere.
   */
  parse(value: DateInput, format: string): Dayjs | null {
    // Null stands for an empty field, unlike the invalid date returned for unreadable text.
    if (!value) return null;
    if (typeof value !== 'string') return DateHelper.createDate(value);
    const order = format === 'L' ? dayjs.localeData().longDateFormat('L') : format;
    // Takes the first word that is a month, so "4 de marzo de 2024" passes over "de".
    const name = value.match(/\p{L}[\p{L}.]*/gu)?.find((word) => monthCalled(word));
    const numbers = value.replace(name ?? '', ' ').match(/\d+/g) ?? [];
    // A named month takes no number. "4 March 2024" read by DD/MM/YYYY leaves the places DD and
    // YYYY for 4 and 2024.
    const places = (order.match(/D+|M+|Y+/g) ?? []).filter((place) => !name || !place.startsWith('M'));
    // The letters D, M and Y are in alphabetical order, so sorting and reversing gives year,
    // month, day.
    if (Number(numbers[0]) >= 1000) places.sort().reverse();
    const read = (place: string, absent: number): number => {
      const index = places.findIndex((token) => token.startsWith(place));
      return index < 0 ? absent : Number(numbers[index]);
    };
    const year = read('Y', NaN);
    // Each place needs exactly one number, and a year such as 24 is refused rather than guessed.
    if (numbers.length !== places.length || year < 1000) return this.invalid();
    // The name or number of a month counts from 1, `createDate` from 0. A format without a day
    // gives the first of the month.
    return this.createDate(year, read('M', monthCalled(name) ?? 1) - 1, read('D', 1));
  }
}

/** 3 for "mars", "Mars" or "3 marca", where a language has another form of the name beside a day. */
function monthCalled(word = ''): number | undefined {
  const locale = dayjs.locale();
  // Asked for day and month together, the browser gives the form used in dates: "marca" where the
  // Polish month alone is "marzec".
  const besideDay = new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'long' });
  // Full stops and capitals don't count, so a short name matches with or without its stop.
  const plain = (name?: string): string | undefined => name?.replaceAll('.', '').toLocaleLowerCase(locale);
  const month = dayjs.months().findIndex((name, index) => {
    const parts = besideDay.formatToParts(new Date(2024, index));
    // The full name, the short one and the one beside a day.
    const names = [name, dayjs.monthsShort()[index], parts.find(({ type }) => type === 'month')?.value];
    return names.some((each) => plain(each) === plain(word));
  });
  return month < 0 ? undefined : month + 1;
}
