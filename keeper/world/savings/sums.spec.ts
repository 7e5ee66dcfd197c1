/*
 * Checks that the different answers about the same savings agree to the cent. Each account of a
 * new world, on each of a few awkward days, is read through the savings, products, investments,
 * aggregated, evolution and archive answers, and their totals are compared. Amounts go through
 * cents first, so that no comparison hangs on adding fractions of euros. Two tests at the end pin
 * the figures of one account on a fixed day.
 */
import type {
  ArchivedSavings,
  ProductAmounts,
  Savings,
  SavingsCompartment,
  SavingsInvestmentOption,
} from '@core/models/saving';
import { World } from '../world';
import { cents, sumOf, type Cents } from './amounts';
import { archiveOf, evolutionOf, movementsOf } from './answers/past';
import { aggregatedSavingsOf, investmentsOf, productsOf } from './answers/products';
import { savingsOf } from './answers/savings';
import { OUTSIDE } from './outside';
import type { Portfolio } from './portfolio';

interface Money {
  amount?: { value?: number | null };
}
/**
 * A missing amount counts as nothing, so an item without one makes a total too small instead of
 * throwing.
 */
const worth = ({ amount }: Money): Cents => cents(amount ?? 0);
const total = (items: readonly Money[]): Cents => sumOf(items, worth);

/**
 * Compartments can nest, so this goes down through the subcompartments and gathers the options of
 * each depth in one flat list.
 */
const optionsOf = (compartments: readonly SavingsCompartment[] = []): SavingsInvestmentOption[] =>
  compartments.flatMap(({ investmentOptions = [], subCompartments }) => [
    ...investmentOptions,
    ...optionsOf(subCompartments),
  ]);
/**
 * Availabilities can stand on the option itself or on the funds listed in it; both are needed for
 * the sum to be complete.
 */
const availabilitiesOf = ({ availabilities = [], adhesionFundList = [] }: SavingsInvestmentOption) => [
  ...availabilities,
  ...adhesionFundList.flatMap((fund) => fund.availabilities ?? []),
];

/** Leap days, ends of months and years, days around 1 June, weekends. */
const DAYS = [
  '2024-02-29',
  '2024-12-31',
  '2025-06-01',
  '2025-08-31',
  '2026-01-02',
  '2026-05-16',
  '2027-03-01',
];

/**
 * Built while the file loads, because describe.each needs its whole table before any test runs.
 */
const portfolios = DAYS.flatMap((today) =>
  new World({ today }).accounts.map(({ id, portfolio }) => [`${id} on ${today}`, portfolio] as const),
);

describe.each(portfolios)('the savings of %s', (_, portfolio: Portfolio) => {
  const savings: Savings = savingsOf(portfolio, true, (french) => french);
  const whole = worth(savings.additionalInformation);

  it('are the same on every level', () => {
    expect(total(savings.items)).toBe(whole);
    for (const plan of savings.items) {
      const options = optionsOf(plan.compartments);
      const availabilities = options.flatMap(availabilitiesOf);
      // Four ways of cutting up the same plan, from compartments down to origins. Each list must
      // add up to the plan by itself, so money lost or counted twice at one depth shows there.
      const parts = [
        plan.compartments ?? [],
        options,
        availabilities,
        availabilities.flatMap(({ origins = [] }) => origins),
      ];
      for (const part of parts) expect(total(part)).toBe(worth(plan));
      // The split between available and locked is checked apart, since a wrong flag would leave
      // the total unchanged.
      expect(total(availabilities.filter(({ available }) => available))).toBe(
        cents(plan.availableAmount ?? 0),
      );
      expect(total(availabilities.filter(({ available }) => !available))).toBe(
        cents(plan.lockedInAmount ?? 0),
      );
    }
  });

  it('are the same on every route', () => {
    const products = productsOf(portfolio, [], true, '');
    // One page large enough for the whole list; a smaller one could cut the sum short.
    const investments = investmentsOf(portfolio, [], '', { pageNumber: 1, pageSize: 1000 });
    // The list of investments leaves out the blocked accounts, so their money is added before
    // comparing with the whole.
    const blocked = sumOf(portfolio.ledger.plans, (plan) => portfolio.ledger.blockedIn(plan));
    const last = evolutionOf(portfolio, '2014-01-01', portfolio.today).at(-1);
    expect(sumOf(products.items, ({ amounts }) => cents(amounts?.total ?? 0))).toBe(whole);
    expect(cents(products.additionalInformation?.globalAmounts?.total ?? 0)).toBe(whole);
    const aggregated = aggregatedSavingsOf(portfolio, [], { id: '', label: '' });
    expect(cents(aggregated.additionalInformation?.amounts?.total ?? 0)).toBe(whole);
    for (const { amounts, investmentOptions = [] } of aggregated.items)
      expect(sumOf(investmentOptions, (option) => cents(option.amounts?.gainsOrLosses ?? 0))).toBe(
        cents(amounts?.gainsOrLosses ?? 0),
      );
    expect(sumOf(investments.items, ({ amounts }) => cents(amounts?.total)) + blocked).toBe(whole);
    expect(cents(last?.savingsAmount ?? 0)).toBe(whole);
    expect(total(archiveOf(portfolio, portfolio.valuationDay).items)).toBe(whole);
  });

  it('were on every day of the past what the statement of that day says', () => {
    for (const { valueDate, savingsAmount, savingsPerProduct } of evolutionOf(
      portfolio,
      '2019-01-01',
      portfolio.today,
    )) {
      // The evolution and the archive are compared for the same day, first on the total and then
      // on the split by product.
      const archive: ArchivedSavings = archiveOf(portfolio, valueDate);
      const held = total(archive.items);
      expect(held).toBe(worth(archive.additionalInformation ?? {}));
      expect(cents(savingsAmount)).toBe(held);
      expect(sumOf(savingsPerProduct ?? [], (one) => cents(one.savingsAmount))).toBe(held);
      for (const plan of archive.items) expect(total(plan.investmentOptions ?? [])).toBe(worth(plan));
    }
  });

  it('moved only on days that the evolution shows', () => {
    const days = new Set(
      evolutionOf(portfolio, '2019-01-01', portfolio.today).map(({ valueDate }) => valueDate),
    );
    // Goes one way only: a day in the evolution needs no movement, but a movement needs its day
    // there.
    for (const { date } of movementsOf(portfolio, '2019-01-01', portfolio.today))
      expect(days).toContain(date);
  });
});

it('count shares that are still vesting only among the aggregated savings, which name them as locked', () => {
  const camille = new World({ today: '2026-03-10' }).people[0]?.accounts[0].portfolio as Portfolio;
  const totalOf = ({ total: amount }: ProductAmounts = {}): Cents => cents(amount ?? 0);
  const { items, additionalInformation } = aggregatedSavingsOf(camille, OUTSIDE, { id: '', label: '' });
  const vesting = sumOf(items, ({ code, amounts }) =>
    code === 'ACTIONNARIAT_DIRECT' ? cents(amounts?.lockedIn ?? 0) : 0,
  );
  // In cents, thus 1,044 euros. The products answer does not count them, which is why they are
  // subtracted below before the two totals are compared.
  expect(vesting).toBe(104_400);
  expect(sumOf(items, ({ amounts }) => totalOf(amounts))).toBe(totalOf(additionalInformation?.amounts));
  const { globalAmounts } = productsOf(camille, OUTSIDE, true, '').additionalInformation ?? {};
  expect(totalOf(additionalInformation?.amounts) - vesting).toBe(totalOf(globalAmounts));
});

it('gives the long-time saver about a hundred thousand euros, in every kind of plan and origin', () => {
  const camille = new World({ today: '2026-03-10' }).people[0]?.accounts[0].portfolio as Portfolio;
  const { additionalInformation, items } = savingsOf(camille, true, (french) => french);
  expect(additionalInformation.amount?.value).toBeGreaterThan(80_000);
  expect(additionalInformation.amount?.value).toBeLessThan(140_000);
  // The order of the plans is checked along with their codes.
  expect(items.map(({ code }) => code)).toEqual(['PEE', 'PEI', 'PERCO', 'PERCOI', 'RSP']);
  const dates = items.flatMap((plan) =>
    optionsOf(plan.compartments)
      .flatMap(availabilitiesOf)
      .flatMap(({ availabilityDate }) => availabilityDate ?? []),
  );
  // Missing dates are dropped by the flatMap, so this bounds the distinct release days only.
  expect(new Set(dates).size).toBeLessThanOrEqual(5);
});
