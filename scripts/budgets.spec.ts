/*
 * Tests the budget rules on a small invented build, without compiling or compressing anything.
 * Each case changes a few sizes or imports of a build that just passes, and compares the full list
 * of complaints, so an unexpected extra one fails too.
 */
import { findExcesses } from './budgets.mjs';

const FUND_PAGE = 'src/app/features/funds/pages/fund-page.ts';

const output = (source: string, imports: string[], lazy: string[] = []) => ({
  entryPoint: source,
  inputs: { [source]: {} },
  imports: [
    ...imports.map((path) => ({ path, kind: 'import-statement' })),
    ...lazy.map((path) => ({ path, kind: 'dynamic-import' })),
  ],
});
const OUTPUTS = {
  'main.js': output('src/main.ts', ['angular.js'], ['home.js', 'fund.js']),
  'angular.js': output('angular', []),
  'home.js': output('src/app/shell/behind-sign-in.ts', ['angular.js', 'cards.js']),
  'cards.js': output('cards', []),
  'fund.js': output(FUND_PAGE, ['angular.js', 'cards.js', 'chart.js']),
  'chart.js': output('chart', []),
};
/**
 * Kilobytes that meet the budgets exactly, which still passes: main 20 + angular 200 = 220, texts
 * 8 + 7 = 15, fund 10 + chart 50 = 60. The fund page's cards.js isn't counted, as the home page
 * has already brought it.
 */
const AT_THE_LIMIT = {
  'main.js': 20,
  'angular.js': 200,
  'home.js': 90,
  'cards.js': 90,
  'fund.js': 10,
  'chart.js': 50,
  'fr.json': 8,
  'en.json': 7,
};

const check = (sizes: object, outputs: object = OUTPUTS) => {
  const kilobytes: Record<string, number> = { ...AT_THE_LIMIT, ...sizes };
  return findExcesses(outputs, ['fr.json', 'en.json'], (file: string) => 1000 * (kilobytes[file] ?? NaN));
};

it.each([
  [{}, []],
  [{ 'angular.js': 201 }, ['Script before the sign-in page: 221.0 kB, over the budget of 220 kB.']],
  [{ 'en.json': 8 }, ['Texts before the sign-in page: 16.0 kB, over the budget of 15 kB.']],
  [{ 'chart.js': 51 }, [`Further script for ${FUND_PAGE}: 61.0 kB, over the budget of 60 kB.`]],
])('finds what is over budget with the sizes %j', (sizes, excesses) => {
  expect(check(sizes)).toEqual(excesses);
});

// Only the number of files counts here: home.js and its five cards make 6.
it('refuses a home page in many small files', () => {
  const cards = ['1.js', '2.js', '3.js', '4.js', '5.js'];
  const outputs = {
    ...OUTPUTS,
    'home.js': output('src/app/shell/behind-sign-in.ts', cards),
    ...Object.fromEntries(cards.map((card) => [card, output(card, [])])),
    'fund.js': output(FUND_PAGE, []),
  };
  expect(check({}, outputs)).toEqual(['The home page comes in 6 files, over the budget of 5.']);
});

it('refuses a page of a feature in the first bundle', () => {
  const outputs = { ...OUTPUTS, 'main.js': output('src/main.ts', ['fund.js']) };
  // The first bundle now takes in fund, cards and chart. With angular at 1 it weighs 20 + 10 + 1 +
  // 90 + 50 = 171 kB, so the size budget stays silent and only the misplaced page is reported.
  expect(check({ 'angular.js': 1 }, outputs)).toEqual([`${FUND_PAGE} loads before the sign-in page.`]);
});
