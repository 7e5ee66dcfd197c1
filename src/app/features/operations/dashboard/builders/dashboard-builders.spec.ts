/*
 * Checks the dashboard builders through their public methods, with the English texts of the
 * dashboard loaded so that whole sentences can be compared. The clock is set anew before each
 * test, because the days left to vote depend on it, and the builders are taken from a newly
 * configured injector. Inputs hold little more than the fields that matter to the case.
 */
import { TestBed } from '@angular/core/testing';
import type { PaymentStatusReason, PendingPayment } from '@core/models/dashboard';
import { provideTestApp } from '@core/testing/test-app';
import type { ProductsVm } from '@features/savings/public';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/operations/dashboard/en.json';
import { CardBrViewModel } from './card-br-view-model';
import { DashboardDonutViewModel } from './dashboard-donut-view-model';
import { ElectionsCardViewmodel } from './elections-card-viewmodel';
import { PaymentInstanceCardViewModel } from './payment-instance-card-view-model';

beforeEach(() => {
  // Noon in Paris on 4 May; the offset in the string keeps it so in any time zone. Only Date is
  // faked, so timers still run as usual.
  vi.useFakeTimers({ now: new Date('2026-05-04T12:00:00+02:00'), toFake: ['Date'] });
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [texts] }) });
});
afterEach(() => void vi.useRealTimers());

describe('pending payouts', () => {
  const build = (payments: PendingPayment[]) =>
    TestBed.inject(PaymentInstanceCardViewModel).buildPaymentInstanceCard(payments);
  // One payout per value, without a channel, so no remedy is found and the text ends with the
  // advice to contact us.
  const worth = (...values: number[]) => build(values.map((value) => ({ netAmount: { value } })));

  it('show from ten euros on, summed exactly', () => {
    // 4 + 5 = 9 stays under the minimum of 10.
    expect(worth(4, 5)).toBeUndefined();
    // These add up to 10 only when summed exactly, and 10 itself is enough for a card.
    expect(worth(0.1, 8.2, 1.7)?.info).toMatch(/several sums.*10\.00.*Contact us/);
  });

  // The second and third cases hold the same reasons in a different order: an undefined remedy
  // before a known one is ignored, but one that follows it counts as a difference. In the last
  // case the general label, once chosen, survives the second bank detail.
  it.each<[(PaymentStatusReason | undefined)[], string]>([
    [['INVALID_ADDRESS', 'INVALID_ADDRESS'], 'update-address'],
    [[undefined, 'INVALID_BANK_DETAIL'], 'update-bank-details'],
    [['INVALID_BANK_DETAIL', undefined], 'update-personal-data'],
    [['INVALID_ADDRESS', 'INVALID_BANK_DETAIL', 'INVALID_BANK_DETAIL'], 'update-personal-data'],
  ])('for %j offer %s', (reasons, label) => {
    const card = build(
      reasons.map((statusReason) => ({
        statusReason,
        solvingChannel: 'SELF_SERVICE',
        netAmount: { value: 20 },
      })),
    );
    expect(card?.actions[0]?.label).toBe(`component.transaction.card-instance.${label}`);
  });
});

// From noon on 4 May, the first end is 2 whole days away and the second 3. The builder adds one,
// which gives 3, the last count that warns, at most, and 4, the first that does not.
it.each([
  ['2026-05-06T17:00:00', { warningIndicator: '3 days left to vote' }],
  ['2026-05-07T13:00:00', { defaultIndicator: 'You have 4 days to vote' }],
])('an election that ends at %s says %j', (endDate, footer) => {
  const cards = TestBed.inject(ElectionsCardViewmodel).buildSupervisoryBoardElectionsCard([
    { endDate, supervisoryBoardElectionsURL: 'https://vote.example' },
  ]);
  expect(cards).toMatchObject([{ footer }]);
});

// No deadline is given, hence the dash in each case; undefined stands for no reply at all.
it.each([
  ['MAINTAIN_ALL', 'ANSWERED', 'component.common.modify'],
  ['PARTIALLY_RESPONDED', 'NOT_ANSWERED_NO_WARNING', 'component.transaction.card-br.complete'],
  [undefined, 'NOT_ANSWERED_NO_WARNING', 'component.common.answer'],
] as const)('an availability reply %s is %s', (lastReplyChoice, state, actionLabel) => {
  const cards = TestBed.inject(CardBrViewModel).buildCardBr([{ id: 1, lastReplyChoice }]);
  expect(cards).toMatchObject([{ state, content: [{ primaryValue: '-' }], footer: { actionLabel } }]);
});

describe('the savings donut', () => {
  const BCA = 'component.saving-evolution.dashboard-donut.labels.BCA';
  const plan = (displayableCode: string, value: number, more = {}) => ({
    code: 'CODE',
    displayableCode,
    amounts: { total: { value } },
    ...more,
  });
  const slicesOf = (total: number, ...items: object[]) =>
    TestBed.inject(DashboardDonutViewModel).buildDashboardDonutFromProducts({
      amounts: { total: { value: total }, gainsOrLosses: { value: 0 } },
      items,
    } as ProductsVm).donut.datas;

  it('starts with the largest plan, merges equal labels exactly and leaves a negative plan out', () => {
    // The total of 4.3 includes the -5, although no slice shows it. The empty code falls back to
    // 'CODE', and the 9 stays apart from the other 'PEE' plans because onlyBCA changes its label.
    // Plain addition of 0.1 and 0.2 would give 0.30000000000000004.
    const plans = [plan('PEE', 0.1), plan('PER', -5), plan('', 0), plan('PEE', 0.2)];
    expect(slicesOf(4.3, ...plans, plan('PEE', 9, { onlyBCA: true }))).toMatchObject([
      { libelle: BCA, amount: 9 },
      { libelle: 'PEE', amount: 0.3 },
      { libelle: 'CODE', amount: 0 },
    ]);
  });

  it('without savings names each plan once beside a filler', () => {
    // Two plans with one label become one caption, and the filler of 100 is the only entry that is
    // drawn.
    expect(slicesOf(0, plan('PEE', 0), plan('PEE', 0))).toMatchObject([
      { libelle: 'PEE', amount: 0, showInDonut: false },
      { amount: 100, showInCaptions: false },
    ]);
  });
});
