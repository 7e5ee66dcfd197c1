/*
 * Pins how archived tax rates become table rows: which positions get a star, how a rate is written
 * in each language and how a period is written. The first test calls markedPositions alone; the
 * others go through build with the services of the test app. A key without a text comes back as
 * the key itself, so component.archive-taxes-dialog.none stands where a text would.
 */
import { TestBed } from '@angular/core/testing';
import { DateHelper } from '@core/helpers/date-helper';
import { provideTestApp } from '@core/testing/test-app';
import { ArchiveTaxRows, markedPositions } from './archive-tax-rows';

it.each([
  [[5.5, 5.5, 7, 8], [1]],
  [[5.5, 7, 7, 8], [3]],
  [[5.5, 7, 7], [2]],
  [
    [1, 1, 1, 2, 2, 3, 4],
    [2, 4],
  ],
  [[7, 7], []],
  [[1, 2, 3], []],
])('of the rates %j marks the rows %j', (rates, marked) => {
  expect([...markedPositions(rates)]).toEqual(marked);
});

it.each([
  ['fr', ' %', ['component.archive-taxes-dialog.none', '* 17,25 %', '10,0 %']],
  ['pl', '%', ['component.archive-taxes-dialog.none', '* 17,25%', '10,0%']],
  ['tr', '%', ['component.archive-taxes-dialog.none', '* %17,25', '%10,0']],
])('writes the income tax in %s, with the marks of the social contributions', (language, percent, rates) => {
  const texts = [{ component: { common: { percent } } }];
  TestBed.configureTestingModule({ providers: [provideTestApp({ language, texts })] });
  // The equal rates 5.5 and 5.5 mark position 1, so the star falls on the second income tax,
  // 17.25, although no income tax repeats.
  const { incomeTaxes } = TestBed.inject(ArchiveTaxRows).build([
    ...[5.5, 5.5, 7, 8].map((rate) => ({ type: 'SOCIAL_CONTRIBUTIONS' as const, rate })),
    ...[0, 17.25, 10].map((rate) => ({ type: 'INCOME_TAXES' as const, rate })),
  ]);
  expect(incomeTaxes.map(({ rate }) => rate)).toEqual(rates);
});

it.each([
  ['fr', 'component.archive-taxes-dialog.first-day janvier 2018', '31 décembre 2018'],
  ['es', 'component.archive-taxes-dialog.first-day de enero de 2018', '31 de diciembre de 2018'],
])('writes a period in %s', async (language, ...period) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language })] });
  // The dates are formatted in the locale set here, so the change must be finished before build
  // runs.
  await DateHelper.locale(language);
  const { socialContributions } = TestBed.inject(ArchiveTaxRows).build([
    { type: 'SOCIAL_CONTRIBUTIONS', rate: 17.2, startDate: '2018-01-01', endDate: '2018-12-31' },
  ]);
  expect(socialContributions[0]?.period).toEqual(period);
  await DateHelper.locale('en');
});
