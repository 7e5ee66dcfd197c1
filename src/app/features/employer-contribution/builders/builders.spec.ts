/*
 * Checks the builders of this folder against the real English texts, so a changed translation can
 * fail a case here. The clock is frozen before each test, and the expected deadlines, warnings and
 * short forms all depend on that day. Factories are taken from a fresh TestBed, while the deadline
 * and bracket functions are called directly. Sample records come from the testing helpers, and
 * each case names just the fields that matter to it.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import type { FeatureCode } from '@core/models/feature-code';
import type { TransactionNature } from '@core/models/transaction-values';
import { provideTestApp } from '@core/testing/test-app';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/employer-contribution/en.json';
import type { ContributionBracket } from '../models/rules';
import { euros, familyOf, type OriginCase, originOf, ruleOf } from '../testing/samples';
import { ActionFactory } from './action-factory';
import { getBracketRuleString } from './bracket-text';
import { buildDeadlineWarning } from './deadline';
import { EmployerContributionModalityFactory } from './employer-contribution-modality-factory';
import { EmployerContributionOverviewFactory } from './employer-contribution-overview-factory';

// 22:30 UTC is 23:30 in Paris, still the same day. Only Date is faked, so real timers keep
// running.
beforeEach(() => {
  // Late on 10 December in Paris.
  vi.useFakeTimers({ now: new Date('2026-12-10T22:30:00Z'), toFake: ['Date'] });
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [common, texts] }) });
});
// Restores the real clock, so the frozen date does not outlive a test.
afterEach(() => vi.useRealTimers());

describe('an overview', () => {
  const factory = () => TestBed.inject(EmployerContributionOverviewFactory);
  // Voluntary payments still earn something by default, because without that the first and second
  // deadlines are left out.
  const overviewOf = (record: OriginCase, hasVoluntary = true) =>
    factory().create(originOf('GLOBAL', record), hasVoluntary);

  // A lone deadline is both first and main. With two, the earlier comes first but the card stays
  // main; on the same day the withdrawal goes first, as the last case shows.
  it.each<[OriginCase, (string | undefined)[]]>([
    [{}, [undefined, undefined, undefined]],
    [{ withdrawal: '2026-12-20' }, ['by direct debit', undefined, 'by direct debit']],
    [{ card: '2026-12-19', withdrawal: '2026-12-20' }, ['by bank card', 'by direct debit', 'by bank card']],
    [{ card: '2026-12-20', withdrawal: '2026-12-20' }, ['by direct debit', 'by bank card', 'by bank card']],
  ])('of %j has the first, second and main deadline %j', (record, expected) => {
    const { pageFirstDeadline, pageSecondDeadline, deadline } = overviewOf(record);
    expect(
      [pageFirstDeadline, pageSecondDeadline, deadline].map((one) => one?.investmentMethodCaption),
    ).toEqual(expected);
  });

  it('lists no deadline when voluntary payments earn nothing more', () => {
    expect(overviewOf({ card: '2026-12-20' }, false).pageFirstDeadline).toBeUndefined();
  });

  // The main deadline is the card's, so a past withdrawal changes nothing in the first case. A
  // card deadline of 9 December is over on the 10th and gives the short form, unless nothing is
  // left.
  it.each<[OriginCase, boolean]>([
    [{ card: '2026-12-10', withdrawal: '2026-12-01' }, false],
    [{ card: '2026-12-09' }, true],
    [{ isConditional: true }, true],
    [{ left: 0, isConditional: true, card: '2026-12-09' }, false],
  ])('of %j takes the short form: %s', (record, expected) => {
    expect(overviewOf(record).isSimpleDisplay).toBe(expected);
  });

  // A withdrawal due today is still announced; one day earlier it is over and the subtitle moves
  // on to the card. With nothing left, deadlines no longer count.
  it.each<[OriginCase, unknown]>([
    [{}, undefined],
    [{ card: '2026-12-20', withdrawal: '2026-12-10' }, expect.stringContaining('by direct debit')],
    [{ card: '2026-12-20', withdrawal: '2026-12-09' }, expect.stringContaining('by bank card')],
    [{ left: 0, card: '2026-12-20' }, expect.stringContaining('in full')],
  ])('of %j has its subtitle', (record, expected) => {
    expect(overviewOf(record).subTitle).toEqual(expected);
  });

  // Product 12 arrives as a number and still matches the line '12', while 'other' matches no line.
  // PER gets an optimal investment but no contribution, so it has no simulation. The second call
  // brings no amounts: the first line keeps 0 and 400, and just the ceiling type changes.
  it('lays a simulation over the lines it names, and keeps what an earlier one said', () => {
    const lines = factory().createDetail(originOf('GLOBAL', { families: [familyOf('12'), familyOf('PER')] }));
    const simulated = factory().appendSimulations(lines, {
      ceilingType: 'PRODUCT_CONTRIBUTION',
      optimizedInvestments: ['12', 'PER', 'other'].map((product) => ({ product, amount: euros(0) })),
      maximizations: [{ product: 12, employerContribution: euros(400) }],
    });
    expect(factory().appendSimulations(simulated, { ceilingType: 'MUTUAL_CONTRIBUTION' })).toMatchObject([
      {
        optimalInvestmentAmount: 0,
        contributionAmount: 400,
        hasSimulation: true,
        hasMutualContribution: true,
      },
      { hasSimulation: false },
    ]);
  });
});

// Both sides of each limit: 14 days ahead warns and 15 does not. A past deadline warns even with
// nothing left, whereas 13 December stays silent for that reason. The over warning carries a year
// instead of days, hence its undefined last value.
it.each([
  ['2026-12-09', false, 'over-info', undefined],
  ['2026-12-10', true, 'incoming-info-last-day', 0],
  ['2026-12-11', true, 'incoming-info', 1],
  ['2026-12-24', true, 'incoming-info', 14],
  ['2026-12-25', true, undefined, undefined],
  ['2026-12-13', false, undefined, undefined],
])('a last day of %s, with something left for payments: %s, warns by %s', (date, isLeft, text, days) => {
  // The last part of the key is enough to tell the warnings apart; without a warning both values
  // are undefined.
  const warning = buildDeadlineWarning({ date, investmentMethodCaption: '' }, isLeft);
  expect([warning?.info.split('.').at(-1), warning?.params.days]).toEqual([text, days]);
});

describe('a rule', () => {
  // Wraps a single rule in a family, so the first modality is the one under test.
  const modalityOf = (changes: Parameters<typeof ruleOf>[0]) =>
    TestBed.inject(EmployerContributionModalityFactory).create({
      productFamily: { code: 'PEE', displayableCode: 'PEE' },
      rules: [ruleOf(changes)],
    })[0];

  // Origins of one group are named once. VVX and the unknown NEW both fall back to the same "other
  // investments" text, so they too appear once.
  it.each<[TransactionNature[], string]>([
    [['VOLUNTARY_INVESTMENT', 'VOLUNTARY_INVESTMENT_BY_BANK_CARD'], 'For your voluntary payments'],
    [
      ['GATEWAY_TIME', 'INVESTMENT_FROM_SALARY', 'REBLOCKING_AVAILABLE_SAVINGS'],
      'For your leave days, your voluntary payments and your transfers',
    ],
    [
      ['VVP', 'RSB', 'VVX', 'NEW' as TransactionNature],
      'For your voluntary payments, your mandatory profit-sharing and your other investments',
    ],
  ])('for %j is titled "%s"', (origins, title) => {
    expect(modalityOf({ origins })?.title).toBe(title);
  });

  // One ceiling of 300 shared by two origins becomes two entries of 300, not two halves.
  it('names its funds, and a shared ceiling once for each origin', () => {
    expect(
      modalityOf({
        applyAll: false,
        investmentOptions: [{ label: 'A' }, { label: 'B' }],
        originsCeilings: [{ ceiling: euros(300), origins: ['GATEWAY_TIME', 'MANDATORY_PROFIT_SHARING'] }],
      }),
    ).toMatchObject({ affectedFunds: 'A, B', ceilings: [{ amount: 300 }, { amount: 300 }] });
  });

  // The cases cover rounding (1.005 gives 1.01), a fixed amount that replaces the 12.5 rate, the
  // opening words that disappear once cumulated, and a currency that has to be escaped.
  it.each<[Partial<ContributionBracket>, 'FOUND' | 'COVERED', boolean, string]>([
    [{ start: 1.005, end: 1234.567 }, 'FOUND', false, '<strong>from 1.01 to 1,234.57 EUR</strong>: 12.5%'],
    [
      { fixedAmount: 100 },
      'FOUND',
      false,
      '<strong>If I invest more than 0.00 EUR</strong>: 100.00\u00a0EUR',
    ],
    [{}, 'FOUND', true, '<strong>more than 0.00 EUR</strong>: 12.5%'],
    [{ currency: '<i>' }, 'COVERED', false, '<strong>more than 0.00 &lt;i&gt;</strong>: 12.5%'],
  ])('writes the bracket %j of %s, cumulated: %s', (changes, method, cumulated, expected) => {
    // Without an end in the changes, the bracket stays open, which selects the "more than"
    // wording.
    const bracket = { start: 0, currency: 'EUR', rate: 12.5, ...changes };
    expect(getBracketRuleString(bracket, { method, cumulated }, TestBed.inject(TranslateService))).toBe(
      expected,
    );
  });
});

describe('the shortcuts', () => {
  // The reverse of the table's order, so the last case proves that the links follow the table and
  // not this list.
  const ORIGINS = [
    'GATEWAY_TIME',
    'MANDATORY_PROFIT_SHARING',
    'COMPLEMENTARY_PROFIT_SHARING',
    'VOLUNTARY_INVESTMENT',
  ] as const;

  // No rights gives no card at all, but unusable rights give an empty list: EP_OP_VLIB_PON alone
  // is no way to pay, and with 0 left no origin qualifies.
  it.each<[FeatureCode[], number, string[] | undefined]>([
    [[], 1, undefined],
    [['EP_OP_VLIB_NEW', 'EP_OP_VLIB_PON'], 1, []],
    [['EP_OP_VLIB_NEW', 'EP_OP_VLIB_PON', 'EP_OP_VLIB_PONVCB'], 1, ['EP_OP_VLIB']],
    [['EP_OP_VLIB_NEW', 'EP_OP_VLIB_REG', 'EP_OP_BOINT'], 0, []],
    [
      ['EP_OP_DMDTRFJTF', 'EP_OP_BORSP', 'EP_OP_VLIB_REG', 'EP_OP_BOINT', 'EP_OP_VLIB_NEW'],
      1,
      ['EP_OP_VLIB', 'EP_OP_BORSP', 'EP_OP_BORSP', 'EP_OP_DMDTRFJTF'],
    ],
  ])('of the rights %j with %d left are %j', (rights, remainingAmount, expected) => {
    TestBed.inject(UserProvider).authorizations = rights.map((featureCode) => ({
      featureCode,
      authorized: true,
    }));
    const actions = TestBed.inject(ActionFactory).create(
      ORIGINS.map((origin) => ({ origin, remainingAmount })),
    );
    expect(actions?.links.map(({ navigationUrl }) => navigationUrl)).toEqual(expected);
  });
});
