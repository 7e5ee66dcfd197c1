/*
 * Checks how dates are read, counted and written in each language, with the clock held at 14 July
 * 2026, 10:30. The language is state shared by `DateHelper` and `ParisTime`: a test that switches
 * it changes the output of both, which is why it is set back to English after each one.
 */
import { DateHelper } from './date-helper';
import { ParisTime } from './paris-time';

describe('DateHelper', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    // Months count from 0 in this constructor, so 6 is July.
    vi.setSystemTime(new Date(2026, 6, 14, 10, 30));
  });

  afterEach(async () => {
    vi.useRealTimers();
    await DateHelper.locale('en');
  });

  // Undefined and null mean now, but an empty string is invalid. A day that does not exist is
  // refused rather than rolled over: 30 February must not turn into 1 March. A month alone reads
  // as its first day.
  it.each([
    [undefined, '2026-07-14 10:30'],
    [null, '2026-07-14 10:30'],
    ['2024-01-31', '2024-01-31 00:00'],
    ['2024-02-29T23:15:00', '2024-02-29 23:15'],
    [new Date(2024, 0, 31, 8), '2024-01-31 08:00'],
    ['2024-02-30', 'invalid'],
    ['2023-02-29T10:00:00Z', 'invalid'],
    ['2024-13', 'invalid'],
    ['2024-03-00', 'invalid'],
    ['2024-03', '2024-03-01 00:00'],
    ['soon', 'invalid'],
    ['', 'invalid'],
  ])('reads %s as %s', (value, expected) => {
    const date = DateHelper.createDate(value);
    expect(date.isValid() ? date.format('YYYY-MM-DD HH:mm') : 'invalid').toBe(expected);
  });

  // An invalid date gives an empty string, so no text such as "Invalid date" is sent.
  it('never writes an unreadable day for the web API', () => {
    expect(
      [undefined, '2024-03-01T12:00', '2024-02-30'].map((day) => DateHelper.formatYYYYMMDD(day)),
    ).toEqual(['2026-07-14', '2024-03-01', '']);
  });

  // Counts the calendar months touched, both ends included, whatever the days: 31 January to 1
  // March touches three. An end in the month before the start gives 0, and a missing end gives
  // undefined.
  it.each([
    ['2024-01-31', '2024-03-01', 3],
    ['2024-05-02', '2024-05-30', 1],
    ['2023-12-01', '2024-12-01', 13],
    ['2024-05-02', '2024-04-30', 0],
    ['2024-05-02', undefined, undefined],
  ])('counts the months from %s to %s', (start, end, months) => {
    expect(DateHelper.monthsDurationBetween(start, end)).toBe(months);
  });

  it.each([
    ['fr', '31/12/2024', 'décembre'],
    ['en', '31/12/2024', 'December'],
    ['de', '31.12.2024', 'Dezember'],
    ['it', '31/12/2024', 'dicembre'],
    ['es', '31/12/2024', 'diciembre'],
    ['pt', '31/12/2024', 'dezembro'],
    ['zh', '2024/12/31', '十二月'],
    ['cs', '31.12.2024', 'prosinec'],
    ['nl', '31-12-2024', 'december'],
    ['hu', '2024.12.31.', 'december'],
    ['pl', '31.12.2024', 'grudzień'],
    ['sv', '2024-12-31', 'december'],
    ['tr', '31.12.2024', 'Aralık'],
    ['ro', '31.12.2024', 'decembrie'],
  ])('switches to the locale %s', async (language, day, month) => {
    // Has to be awaited, or the formats below could still be those of the language before.
    await DateHelper.locale(language);
    const date = DateHelper.createDate('2024-12-31');
    expect([date.format('L'), date.format('MMMM'), DateHelper.monthsShort().length]).toEqual([
      day,
      month,
      12,
    ]);
  });

  // Czech and Polish inflect the month after a day, "2. ledna", but not when it stands with the
  // year alone, "leden 2027".
  it.each([
    ['cs', '2. ledna 2027', 'leden 2027'],
    ['pl', '2 stycznia 2027', 'styczeń 2027'],
  ])('declines the month of a day in %s', async (language, day, month) => {
    await DateHelper.locale(language);
    const date = DateHelper.createDate('2027-01-02');
    expect([date.format('LL'), date.format('MMMM YYYY')]).toEqual([day, month]);
  });

  it('keeps a day with hyphens on one line', async () => {
    await DateHelper.locale('nl');
    // U+2060 is the word joiner, which shows nothing and forbids a line break after each hyphen.
    // The format on the next line stays free of it, so its text can still be compared or parsed.
    expect(ParisTime.format('2024-12-31', 'L')).toBe('31-\u206012-\u20602024');
    expect(ParisTime.format('2024-12-31', 'YYYY-MM-DD')).toBe('2024-12-31');
  });

  // One format string is rearranged by language: "D MMM" gives "2 mars" in French but "márc. 2."
  // in Hungarian. The last minute of the day also shows that 24-hour time is used.
  it.each([
    ['fr', 'mars 2027', '02 mars 2027', '2 mars', 'mardi 02/03/2027, 23:59'],
    ['hu', '2027. márc.', '2027. márc. 02.', 'márc. 2.', '2027.03.02., kedd 23:59'],
    ['tr', 'Mar 2027', '02 Mar 2027', '2 Mar', '02.03.2027 Salı 23:59'],
    ['zh', '2027年3月', '2027年3月2日', '3月2日', '2027/03/02 星期二 23:59'],
  ])('orders the parts of a date as %s does', async (language, ...expected) => {
    await DateHelper.locale(language);
    const formats = ['MMM YYYY', 'DD MMM YYYY', 'D MMM', 'dddd L, LT'];
    expect(formats.map((format) => ParisTime.format('2027-03-02T23:59:00', format))).toEqual(expected);
  });
});
