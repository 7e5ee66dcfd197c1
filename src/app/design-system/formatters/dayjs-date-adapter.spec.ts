/*
 * Checks that the adapter reads back what a date field shows, and what people type instead, in
 * fourteen languages. The locale is set before the adapter is used, since its formatting and
 * parsing both follow it.
 */
import { TestBed } from '@angular/core/testing';
import { DateHelper } from '@core/helpers/date-helper';
import { DayjsDateAdapter } from './dayjs-date-adapter';

describe('a day typed into a date field', () => {
  // Each row is a language and several ways to write 4 March 2024 there.
  const fourthOfMarch: [language: string, ...typed: string[]][] = [
    ['fr', '04/03/2024', '4/3/2024', '4 3 2024'],
    ['en', '04/03/2024', '4/3/2024', '4 March 2024', 'March 4, 2024', '2024 Mar 4'],
    ['es', '04/03/2024', '4 de marzo de 2024'],
    ['it', '04/03/2024'],
    ['pt', '04/03/2024'],
    ['nl', '04-03-2024', '4/3/2024'],
    ['de', '04.03.2024', '4.3.2024'],
    ['cs', '4. 3. 2024', '4. března 2024'],
    ['pl', '4.03.2024', '4 marca 2024'],
    ['ro', '04.03.2024'],
    ['tr', '04.03.2024'],
    ['hu', '2024.03.04.', '2024. 3. 4.'],
    ['sv', '2024-03-04'],
    ['zh', '2024/03/04', '2024年3月4日'],
  ];

  // The locale of dayjs is global, and spec files share it.

  it.each(fourthOfMarch)('is read as the field shows it in "%s"', async (language, ...typed) => {
    await DateHelper.locale(language);
    const adapter = TestBed.configureTestingModule({ providers: [DayjsDateAdapter] }).inject(
      DayjsDateAdapter,
    );
    // Months count from 0, so 2 is March.
    const shown = adapter.format(adapter.createDate(2024, 2, 4), 'L');
    // The form that starts with the year is tried in every language, whatever its own order.
    for (const text of [shown, '2024-03-04', ...typed])
      expect(adapter.parse(text, 'L')?.format('YYYY-MM-DD'), text).toBe('2024-03-04');

    // Goes through the whole year because a month's name may be long, short or changed beside a
    // day, and each one must lead back to its number.
    for (let month = 0; month < 12; month++) {
      const date = adapter.createDate(2024, month, 1);
      for (const format of ['MMM YYYY', 'MMMM YYYY', 'MM/YYYY', 'YYYY. MMMM', 'YYYY-MM'])
        expect(adapter.parse(date.format(format), 'MM/YYYY')?.month(), date.format(format)).toBe(month);
    }
  });

  // In turn: a day that doesn't exist, a year of two digits, no year, no number at all, and a
  // thirteenth month.
  it.each(['31/02/2024', '04/03/24', '04/03', 'demain', '04/13/2024'])(
    'is refused when it is %s',
    async (text) => {
      await DateHelper.locale('fr');
      const adapter = TestBed.configureTestingModule({ providers: [DayjsDateAdapter] }).inject(
        DayjsDateAdapter,
      );
      // The result is an invalid date and not null, which would mean an empty field.
      expect(adapter.parse(text, 'L')?.isValid()).toBe(false);
    },
  );
});
