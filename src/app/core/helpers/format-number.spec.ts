/*
 * Checks number formatting in two ways: against the locale data that Angular ships, and against
 * fixed texts for rounding, digits and absent values. The helper formats in English and then swaps
 * the marks, so the comparison shows when an entry of its table differs from Angular's.
 */
import { formatNumber as formatWithLocaleData, registerLocaleData } from '@angular/common';
import cs from '@angular/common/locales/cs';
import de from '@angular/common/locales/de';
import es from '@angular/common/locales/es';
import fr from '@angular/common/locales/fr';
import hu from '@angular/common/locales/hu';
import italian from '@angular/common/locales/it';
import nl from '@angular/common/locales/nl';
import pl from '@angular/common/locales/pl';
import pt from '@angular/common/locales/pt';
import ro from '@angular/common/locales/ro';
import sv from '@angular/common/locales/sv';
import zh from '@angular/common/locales/zh';
import { formatNumber } from './format-number';

describe('formatNumber', () => {
  it.each<[string, unknown]>(Object.entries({ cs, de, es, fr, hu, it: italian, nl, pl, pt, ro, sv, zh }))(
    "agrees with Angular's own data of %s",
    (language, data) => {
      registerLocaleData(data);
      // A negative number with seven whole digits and decimals brings out the minus, group and
      // decimal marks together. The narrow no-break space is replaced because the helper writes an
      // ordinary space between French thousands.
      const expected = formatWithLocaleData(-1234567.891, language, '1.2-2').replaceAll('\u202f', ' ');
      expect(formatNumber(-1234567.891, language, '1.2-2')).toBe(expected);
    },
  );

  // 2.675 must give 2.68 although its binary value lies slightly below, as Angular rounds the
  // decimal digits. "1." leaves the default of three decimals at most, so 42.1234 ends as 42.123.
  // An empty string would become 0 through Number(), hence its own case among the absent values.
  it.each<[number | string | null | undefined, string, string | undefined, string]>([
    [1234.5, 'fr', '1.2-2', '1 234,50'],
    [1234.5, 'en', '1.2-2', '1,234.50'],
    [1234.5, 'tr', '1.2-2', '1.234,50'],
    ['1234.5', 'de', '1.0-2', '1.234,5'],
    [2.675, 'en', '1.2-2', '2.68'],
    [12.345678, 'fr', '1.5-5', '12,34568'],
    [42.1234, 'en', '1.', '42.123'],
    [0, 'en', undefined, '0'],
    [null, 'en', '1.2-2', 'none'],
    [undefined, 'en', '1.2-2', 'none'],
    ['', 'en', '1.2-2', 'none'],
    ['much', 'en', '1.2-2', 'none'],
  ])('writes %s in %s by %s', (value, language, digits, text) => {
    expect(formatNumber(value, language, digits, 'none')).toBe(text);
  });
});
