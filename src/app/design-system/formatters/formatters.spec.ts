/*
 * Runs the formatting pipes against expected texts. One table covers the English cases, each pipe
 * with its calls, and the tests after it cover what other languages do differently: plural forms,
 * units before or after the number, ages and colons. Every test sets up its own test app, because
 * the pipes read the current language and the dictionary from it. A separate test checks which
 * addresses may be loaded as resources.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { AppEnvironment } from '@core/config/app-environment';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import en from '../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import fr from '../../../assets/i18n/tq5-kvo-ep-front-i18n/common/fr.json';
import pt from '../../../assets/i18n/tq5-kvo-ep-front-i18n/common/pt.json';
import { AccountNumberFormatterPipe } from './account-number-formatter-pipe';
import { AmountContextUnitPipe } from './amount-context-unit-pipe';
import { AmountGainOrLossContextUnitPipe } from './amount-gain-or-loss-context-unit-pipe';
import { CapitalizeNamePipe } from './capitalize-name-pipe';
import { CapitalizePipe } from './capitalize-pipe';
import { ColonPipe } from './colon-pipe';
import { ContextUnitPipe } from './context-unit-pipe';
import { IbanFormatterPipe } from './iban-formatter-pipe';
import { LocalDateFormatPipe } from './local-date-format-pipe';
import { LocalDateTimeFormatPipe } from './local-date-time-format-pipe';
import { PeriodUnitPipe } from './period-unit-pipe';
import { PeriodicPipe } from './periodic-pipe';
import { PositiveContextUnitPipe } from './positive-context-unit-pipe';
import { SafeResourceUrlPipe } from './safe-resource-url-pipe';
import { SocialSecurityNumberPipe } from './social-security-number-pipe';
import { TitleCasePipe } from './title-case-pipe';
import { YearsAndMonthsPipe } from './years-and-months-pipe';

/**
 * Arguments of type `never` let a pipe of any signature into the table; the calls themselves are
 * therefore not checked by the compiler.
 */
interface Formatter {
  transform(...args: never[]): unknown;
}
/**
 * The arguments in the order of `transform`, then the text they give.
 */
type Case = [args: unknown[], text: string];

const { EUR, PERCENT, PART, INTEGER, DAY } = ContextUnit;

/**
 * The cases sit at the edges of the pipes. 1200 loses its cents as a plain amount while 1200.5
 * gets both digits. A gain of null is written as 0, but an amount object without a value takes the
 * absent text, as 0 does in `PositiveContextUnitPipe`. 30 February counts as no date. 62.97 years
 * are 62 years and 11.64 months, which round to 12 and so give "63 years".
 */
const CASES: [Type<Formatter>, Case[]][] = [
  [
    ContextUnitPipe,
    [
      [[1234.5], '1,234.50\u00a0EUR'],
      [[0], '0.00\u00a0EUR'],
      [[2.675], '2.68\u00a0EUR'],
      [['1234.5'], '1,234.50\u00a0EUR'],
      [[null, EUR, 'nothing'], 'nothing'],
      [['', EUR, 'nothing'], 'nothing'],
      [['twelve', EUR, 'nothing'], 'nothing'],
      [[1234.5, null], '1,234.50'],
      [[7.5, PERCENT], '7.5%'],
      [[12.345678, PART], '12.34568 units '],
      [[42.1234, INTEGER], '42.123'],
      [[3, DAY], '3.00 day(s)'],
      [[3, DAY, '', '1.0-0'], '3 day(s)'],
    ],
  ],
  [
    AmountContextUnitPipe,
    [
      [[1200], '1,200\u00a0EUR'],
      [[1200.5], '1,200.50\u00a0EUR'],
      [[-0.5], '-0.50\u00a0EUR'],
      [[null], '0\u00a0EUR'],
      [[1200, EUR, '0', '1.2-2'], '1,200.00\u00a0EUR'],
    ],
  ],
  [
    AmountGainOrLossContextUnitPipe,
    [
      [[12.3], '+ 12.30\u00a0EUR'],
      [[-12.3], '-12.30\u00a0EUR'],
      [[0], '0.00\u00a0EUR'],
      [[12.3, EUR, '', null, false], '12.30\u00a0EUR'],
      [[null], '0.00\u00a0EUR'],
      [[{ value: 12.3 }], '+ 12.30\u00a0EUR'],
      [[{ currencyCode: 'EUR' }, EUR, 'nothing'], 'nothing'],
    ],
  ],
  [
    PositiveContextUnitPipe,
    [
      [[0, EUR, 'nothing'], 'nothing'],
      [[-1], ''],
      [[0.5], '0.50\u00a0EUR'],
    ],
  ],
  [
    AccountNumberFormatterPipe,
    [
      [['1234'], '1234'],
      [['12345'], '*2345'],
      [['1234 5678 9012'], '**** **** 9012'],
      [['1234 5678 90'], '**** **78 90'],
      [['12345', false], '12345'],
      [[null], ''],
    ],
  ],
  [
    IbanFormatterPipe,
    [
      [['fr76-3000 4000031234567890143', false], 'FR76 3000 4000 0312 3456 7890 143'],
      [['FR7630004000031234567890143'], '**** **** **** **** **** ***0 143'],
      [[''], ''],
    ],
  ],
  [
    CapitalizeNamePipe,
    [
      [['ALPHA-BETA DE LA GAMMA'], 'Alpha-Beta de La Gamma'],
      [["o'delta"], "O'Delta"],
      [["zeta d'epsilon"], "Zeta d'Epsilon"],
      [['kappa (née lambda)'], 'Kappa (Née Lambda)'],
      [['DE'], 'de'],
      [['O'], 'o'],
      [['ÉLODIE'], 'Élodie'],
      [[null], ''],
    ],
  ],
  [
    CapitalizePipe,
    [
      [['a'], ''],
      [['  mars'], 'Mars'],
      [[undefined], ''],
    ],
  ],
  [
    TitleCasePipe,
    [
      [["évolution de l'ÉPARGNE"], "Évolution De L'épargne"],
      [['(2 ans)'], '(2 Ans)'],
    ],
  ],
  [
    LocalDateFormatPipe,
    [
      [[null, 'none'], 'none'],
      [['2024-02-30', 'none'], 'none'],
      [['2024-12-31'], '31/12/2024'],
      [['2024-12-31', '', 'MMMM YYYY'], 'December 2024'],
    ],
  ],
  [
    LocalDateTimeFormatPipe,
    [
      [['2026-03-31T23:59:00'], '31/03/2026 at 23:59'],
      [[null, 'none'], 'none'],
    ],
  ],
  [
    PeriodicPipe,
    [
      [['80.00 EUR', 'MONTHLY'], '80.00 EUR / month'],
      [['80.00 EUR', 'YEARLY'], '80.00 EUR / year'],
      [['80.00 EUR', 'WEEKLY'], '80.00 EUR'],
      [[null, 'MONTHLY'], ''],
    ],
  ],
  [
    YearsAndMonthsPipe,
    [
      [[5.5], '5 years and 6 months'],
      [[1], '1 year'],
      [[2], '2 years'],
      [[0.25], '0 years and 3 months'],
      [[62.97], '63 years'],
      [[null], ''],
    ],
  ],
  [
    SocialSecurityNumberPipe,
    [
      [['199127510804212'], '1 99 12 75 108 042'],
      [['19912'], '1 99 12'],
      [['2a'], '2 A'],
    ],
  ],
];

describe('formatters, in English', () => {
  beforeEach(async () => {
    // The dayjs locale is global and not part of the test module, so it is set separately;
    // "December 2024" depends on it.
    await DateHelper.locale('en');
    // These are the application's own English texts: changing a unit there, even its blank,
    // changes what the table must expect.
    TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [en] })] });
  });

  for (const [type, cases] of CASES)
    it.each(cases)(`${type.name}: %j gives "%s"`, (args, text) => {
      // Pipes that can be injected need no template here. The result becomes a string because the
      // table is typed to return anything.
      expect(String(TestBed.inject(type).transform(...(args as never[])))).toBe(text);
    });

  it('frames and style sheets load from known partners only', () => {
    const { links, paynexa } = AppEnvironment.config;
    const { css } = paynexa.urls;
    // The configuration is a shared object, so the address is put back when the test ends, even
    // after a failed expectation.
    onTestFinished(() => void (paynexa.urls.css = css));
    paynexa.urls.css = 'https://static.cards.example/form.css';
    const pipe = TestBed.inject(SafeResourceUrlPipe);
    // A query behind a known address doesn't matter; a result other than null means that it may
    // load.
    for (const address of [`${links.chatbot}?lang=en`, paynexa.urls.css])
      expect(pipe.transform(address), address).not.toBeNull();
    // Refused are a script, a foreign host that merely carries a known address in its query, a
    // word that is no full address, and no address at all.
    for (const address of [
      'javascript:alert(1)',
      `https://elsewhere.example/?${links.chatbot}`,
      'chatbot',
      null,
    ])
      expect(pipe.transform(address), String(address)).toBeNull();
  });
});

// French takes the singular below 2, so also for 0 and 1.5. Portuguese has the plural for 0, since
// `CountKeyPipe` asks for the rules of Portugal.
it.each([
  ['fr', 0, 'jour'],
  ['fr', 1.5, 'jour'],
  ['fr', 2, 'jours'],
  ['pt', 0, 'dias'],
])('in "%s", %d days take "%s"', (language, days, word) => {
  const texts = [language === 'fr' ? fr : pt];
  TestBed.configureTestingModule({ providers: [provideTestApp({ language, texts })] });
  // The blank between number and unit may be a no-break space, which the split matches too; the
  // second piece is the word.
  expect(TestBed.inject(ContextUnitPipe).transform(days, DAY).split(/\s/)[1]).toBe(word);
});

// The word alone, without its number. Polish has one form for 3 and another for 5, Romanian puts
// "de" before the years of 62, the unit may be written in small letters, and an unknown one gives
// an empty text.
it.each([
  ['fr', 2, 'YEAR', 'ans'],
  ['de', 1, 'MONTH', 'Monat'],
  ['pl', 3, 'year', 'lata'],
  ['pl', 5, 'YEAR', 'lat'],
  ['cs', 3, 'YEAR', 'roky'],
  ['ro', 62, 'YEAR', 'de ani'],
  ['zh', 2, 'DAY', '天'],
  ['en', 2, 'SEMESTER', ''],
])('in "%s", %d of the unit %s are followed by "%s"', (language, count, unit, word) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  expect(TestBed.inject(PeriodUnitPipe).transform(count, unit)).toBe(word);
});

it.each([
  ['zh', '62 岁 9 个月', '3 年'],
  ['tr', '62 yaş', '3 yıl'],
])('in "%s", the years of an age are not those of a duration', (language, age, duration) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  const pipe = TestBed.inject(YearsAndMonthsPipe);
  // 62.75 is 62 years and 9 months. Only the start is compared, as the Turkish row names just the
  // years; false as second argument asks for a duration instead of an age.
  expect([pipe.transform(62.75).startsWith(age), pipe.transform(3, false)]).toEqual([true, duration]);
});

// These are the languages that `DaysUnitPipe` sends to `PeriodUnitPipe`. In Czech and Polish a
// fraction takes a third form, in Romanian the same as 3.
it.each([
  ['cs', ['1\u00a0den', '3\u00a0dny', '6,5\u00a0dne']],
  ['pl', ['1\u00a0dzień', '3\u00a0dni', '6,5\u00a0dnia']],
  ['ro', ['1\u00a0zi', '3\u00a0zile', '6,5\u00a0zile']],
])('in "%s", days agree with their number', (language, days) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  const pipe = TestBed.inject(ContextUnitPipe);
  // With this rule 1 has no decimals and 6.5 keeps its one; the no-break space is added by
  // `ContextUnitPipe`.
  expect([1, 3, 6.5].map((count) => pipe.transform(count, DAY, '', '1.'))).toEqual(days);
});

// The minus comes first in every row. Dutch moves the euro sign before the number and Turkish the
// percent sign, while the other unit of each stays behind.
it.each([
  ['nl', EUR, '-€\u00a01.234,50'],
  ['nl', PERCENT, '-1.234,5%'],
  ['tr', EUR, '-1.234,50\u00a0€'],
  ['tr', PERCENT, '-%1.234,5'],
])('in %s, "%s" has its place beside the number', (language, unit, text) => {
  // The euro text has its blank in front, yet Dutch must show it after the sign, between unit and
  // number.
  const texts = { component: { common: { devise: '\u00a0€', percent: '%' } } };
  TestBed.configureTestingModule({ providers: [provideTestApp({ language, texts: [texts] })] });
  expect(TestBed.inject(ContextUnitPipe).transform(-1234.5, unit)).toBe(text);
});

// French has a no-break space before the colon, so that it can't begin a line, and Chinese a wide
// colon without any space.
it.each([
  ['fr', 'Total\u00a0:'],
  ['en', 'Total:'],
  ['zh', 'Total：'],
])('a label and its colon, in "%s"', (language, text) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  // `ColonPipe` isn't provided in root, so it is built by hand inside an injection context,
  // without which its `inject` call would throw.
  expect(TestBed.runInInjectionContext(() => new ColonPipe()).transform('Total')).toBe(text);
});
