/*
 * Tests how locked savings are computed and presented: the next release, the split of locked
 * amounts, the detail by date, fund and product, and what the store and facade do with them. Small
 * builders at the top make plans with chosen locked amounts and dates. The clock is fixed before
 * each test, since the next release depends on today's date.
 */
import { TestBed } from '@angular/core/testing';
import type { SavingsAvailability, SavingsProduct } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import { sumOf } from '../builders/plans';
import { euros, fund, plan, savingOf, scheme } from '../testing/records';
import { AvailabilityDetailViewModel } from './builders/availability-detail-view-model';
import { DonutsFactory } from './builders/donuts-factory';
import { selectLines } from './builders/order-lines';
import { AvailabilityFacade } from './data/availability-facade';
import { AvailabilityStore } from './data/availability-store';
import { AvailabilityType, AvailabilityUnit } from './models/availability';

/**
 * One locked holding; leaving out the date makes it undated. Each counts one unit by default, so
 * two merged holdings are expected to show 2.
 */
const locked = (value: number, availabilityDate?: string, units = 1): SavingsAvailability => ({
  available: false,
  availabilityDate,
  amount: euros(value),
  units,
});

/**
 * Every plan made here holds the same fund, number 1, which lets tests check merging across plans.
 * Extra fields are spread last and override the defaults.
 */
const planOf = (code: string, availabilities: SavingsAvailability[], fields: Partial<SavingsProduct> = {}) =>
  plan(code, [fund(1, 0, { availabilities })], {
    displayableProductLabel: `Plan ${code}`,
    lockedInAmount: euros(sumOf(availabilities, ({ amount }) => amount)),
    ...fields,
  });

/**
 * These totals are given separately from the plans, so a test can make the two disagree on
 * purpose.
 */
const totals = (available: number, lockedIn: number) => ({
  amount: euros(available + lockedIn),
  availableAmount: euros(available),
  lockedInAmount: euros(lockedIn),
});

const lockedGroups = (...plans: SavingsProduct[]) =>
  TestBed.inject(AvailabilityDetailViewModel).buildAvailabilityDetail(savingOf(plans), false)
    ?.availabilitiesByDate ?? [];

beforeEach(() => {
  // Fixes today at 15 March 2026, 10:00 local time; months count from 0, so 2 is March. Only Date
  // is faked, so real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 15, 10) });
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
});
afterEach(() => vi.useRealTimers());

describe('DonutsFactory', () => {
  const percos = [planOf('PERCO', [locked(100.1, '2027-06-01')]), planOf('PERCOI', [locked(200.2)])];
  const twoPlans = [
    planOf('PEE', [locked(5, '2026-03-15'), locked(9, '2028-06-01'), locked(0.1, '2026-03-16')]),
    planOf('PEI', [locked(0.2, '2026-03-16'), locked(3, 'soon')]),
  ];

  // A row without a fourth value expects no release. In 'to the cent', the retirement plans hold
  // 100.1 + 200.2 = 300.3, the whole locked total, so nothing is shown; with 300.31 the release of
  // 100.1 appears. For two plans, the 5 due today is skipped, as is the undatable 'soon', and the
  // two amounts of 16 March add up to 0.3. A release of 0 keeps its date but is not shown.
  it.each<[string, SavingsProduct[], ReturnType<typeof totals>, [string, number]?]>([
    ['only retirement plans', percos, totals(0, 999)],
    ['only retirement plans are locked, to the cent', [plan('PEE'), ...percos], totals(1, 300.3)],
    ['one cent more is locked', [plan('PEE'), ...percos], totals(1, 300.31), ['2027-06-01', 100.1]],
    ['all is available', twoPlans, { ...totals(50, 10), amount: euros(50) }],
    ['two plans release tomorrow, and one today', twoPlans, totals(0, 17.3), ['2026-03-16', 0.3]],
    [
      'the next release is of nothing',
      [planOf('PEE', [locked(0, '2027-06-01')])],
      totals(0, 5),
      ['2027-06-01', 0],
    ],
  ])('finds the next release when %s', (_, plans, information, [day, value] = ['', NaN]) => {
    const { date, amount, showNext } = TestBed.inject(DonutsFactory).getAvailabilityNext(
      savingOf(plans, information),
    );
    // Missing results become '' and NaN, which toEqual treats as equal to NaN. NaN > 0 is false,
    // so the same line also expects showNext to be off.
    expect([date?.format('YYYY-MM-DD') ?? '', amount ?? NaN, showNext]).toEqual([day, value, value > 0]);
  });

  // PEE and RSP give 1 + 2 = 3 for the company part, and the two PERCO plans give 300.3 for
  // retirement. The 4 of PER remains only in the total of 307.3.
  it('counts a plan coded PER in neither part of the locked savings', () => {
    const plans = [
      planOf('PEE', [locked(1)]),
      planOf('RSP', [locked(2)]),
      planOf('PER', [locked(4)]),
      ...percos,
    ];
    expect(TestBed.inject(DonutsFactory).getAvailability(savingOf(plans, totals(0, 307.3)))).toMatchObject({
      lockedInSavingAmount: 307.3,
      lockedCompanyAmount: 3,
      lockedRetiredAmount: 300.3,
    });
  });
});

describe('the locked detail', () => {
  const DAY = '2027-06-01';

  // 0.1 + 0.2 is not exactly 0.3 in floating point, so this also requires the sum to be rounded.
  it('has one fund line and two product lines for a fund in two plans', () => {
    const [group] = lockedGroups(planOf('PEE', [locked(0.1, DAY)]), planOf('PERCO', [locked(0.2, DAY)]));
    expect(group).toMatchObject({
      savingAmount: 0.3,
      availabilitiesByFunds: [
        { productLabels: ['Plan PEE', 'Plan PERCO'], savingAmount: 0.3, savingUnits: 2 },
      ],
      availabilitiesByProduct: [
        { productLabels: ['Plan PEE'], fundLabels: ['Fund 1'], savingAmount: 0.1 },
        { productLabels: ['Plan PERCO'], fundLabels: ['Fund 1'], savingAmount: 0.2 },
      ],
    });
  });

  // Funds 1 and 2 hold 1 and 2 euros, so the scheme's single fund line shows 3, while the product
  // lines stay two.
  it('lists the funds of a scheme under its label, and never merges a plan without a label', () => {
    const funds = [1, 2].map((id) => fund(id, 0, { availabilities: [locked(id, DAY)] }));
    const [group] = lockedGroups(plan('PEE', [scheme('A', funds)]));
    expect(group?.availabilitiesByFunds).toMatchObject([{ fundLabels: ['Scheme A'], savingAmount: 3 }]);
    expect(group?.availabilitiesByProduct).toHaveLength(2);
  });

  // Dated groups come out earliest first in both rows. The undated group ends up last in one and
  // in the middle in the other, so code must not count on finding it at the end.
  it.each([
    [
      ['2029-06-01', undefined, DAY],
      [DAY, '2029-06-01', undefined],
    ],
    [
      [DAY, undefined, '2020-06-01'],
      ['2020-06-01', undefined, DAY],
    ],
  ])('orders %j as %j', (dates, ordered) => {
    const groups = lockedGroups(
      planOf(
        'PEE',
        dates.map((date) => locked(1, date)),
      ),
    );
    expect(groups.map(({ date }) => date)).toEqual(ordered);
  });

  // A plain string sort would put 'Fonds' first, ahead of the lower-case and accented labels. The
  // last check makes sure that sorting for display leaves the group's own order untouched.
  it('is shown by label without accents and case, in a copy', () => {
    const labels = ['Épargne Monétaire', 'epargne actions', 'Fonds'];
    const funds = labels.map((label, id) => fund(id, 0, { label, availabilities: [locked(1, DAY)] }));
    const groups = lockedGroups(plan('PEE', funds));
    const shown = groups.map((group) => selectLines(group, AvailabilityType.FUND, AvailabilityUnit.EUROS));
    expect(shown[0]?.selectedAvailabilities.flatMap(({ fundLabels }) => fundLabels)).toEqual([
      labels[1],
      labels[0],
      labels[2],
    ]);
    expect(groups[0]?.availabilitiesByFunds.flatMap(({ fundLabels }) => fundLabels)).toEqual(labels);
  });

  // toBe compares identity: a second update with the same savings object must return the very same
  // detail, not an equal one.
  it('is kept for the same savings and built again for others', () => {
    const store = TestBed.inject(AvailabilityStore);
    const saving = savingOf([planOf('PEE', [locked(1, DAY)])]);
    store.updateDetails(saving);
    const first = store.getBlockedAssetsDetail();
    store.updateDetails(saving);
    expect(store.getBlockedAssetsDetail()).toBe(first);
    store.updateDetails(savingOf([planOf('PEE', [locked(2, DAY)])]));
    expect(store.getBlockedAssetsDetail()?.availabilitiesByDate[0]?.savingAmount).toBe(2);
  });
});

// The list must hold exactly one value per update: false for no savings, then true once 1 euro is
// locked.
it('says whether there are savings only once it has computed them', () => {
  const facade = TestBed.inject(AvailabilityFacade);
  const seen: boolean[] = [];
  facade.hasAvailability$.subscribe((has) => seen.push(has));
  facade.updateAvailability(savingOf([]));
  facade.updateAvailability(savingOf([], totals(0, 1)));
  expect(seen).toEqual([false, true]);
});
