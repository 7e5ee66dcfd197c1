/*
 * Rebuilds from a portfolio's ledger what was held on a past day, how the total evolved, what
 * moved, and what interest the blocked accounts carry. The history and the list of movements both
 * draw on one merged list of payments, exits, blocked-account entries and side movements, so the
 * two agree on which days count. Nothing is kept between calls. Sums are made in cents and turned
 * into euros when the answer is written.
 */
import type {
  ArchivedProduct,
  ArchivedSavings,
  BcaDetailRecord,
  MovementsOfDay,
  SavingsEvolutionPoint,
} from '@core/models/saving';
import { addDays, businessDayUntil, daysBetween, endOfMonth, type Day } from '../../day';
import { euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import { paymentDayOf, type Interest, type Movement, type Plan } from '../ledger';
import type { Portfolio } from '../portfolio';
import { netIncomeOf } from './operations';
import { describeFund, describePlan } from './savings';

/**
 * Blocked accounts are not among the holdings, so they are added from the plans.
 */
export const totalOn = ({ ledger }: Portfolio, day: Day): Cents =>
  sumOf(ledger.holdingsAt(day), ({ cents }) => cents) +
  sumOf(ledger.plans, (plan) => ledger.blockedIn(plan, day));

/** What was held on a day, plan by plan and fund by fund. */
export const archiveOf = (portfolio: Portfolio, day: Day): ArchivedSavings => {
  const { ledger } = portfolio;
  const holdings = ledger.holdingsAt(day);
  const worth = (some: typeof holdings) => sumOf(some, ({ cents }) => cents);
  const inFunds = groupsOf(holdings, ({ lot }) => lot.plan).map(([plan, ofPlan]): ArchivedProduct => ({
    ...describePlan(plan),
    amount: euros(worth(ofPlan)),
    investmentOptions: groupsOf(ofPlan, ({ lot }) => lot.fund).map(([fund, held]) => ({
      id: String(fund.id),
      fundId: fund.id,
      type: 'FUND',
      ...describeFund(fund, day),
      amount: euros(worth(held)),
      units: parts(sumOf(held, ({ units }) => units)),
    })),
  }));
  const blockedIn = (plan: Plan) => ledger.blockedIn(plan, day);
  // The amount itself serves as the test, so a plan with zero blocked on that day gets no entry.
  const accounts = ledger.plans.filter(blockedIn).map((plan): ArchivedProduct => {
    const amount = euros(blockedIn(plan));
    const investmentOptions = [{ id: 0, fundId: 0, type: 'BCA' as const, label: plan.label, amount }];
    return { ...describePlan(plan), amount, investmentOptions };
  });
  return {
    additionalInformation: { date: day, amount: euros(totalOn(portfolio, day)) },
    items: [...inFunds, ...accounts],
  };
};

/** A blocked account grows by what comes in, and pays out some of its interest. */
const blockedMovements = ({ ledger, operations }: Portfolio): Movement[] => [
  ...ledger.interests.map((exercise) => ({
    day: paymentDayOf(exercise),
    plan: exercise.plan,
    nature: 'VER',
    origin: 'RSB',
    cents: exercise.cents + exercise.capitalised,
  })),
  ...operations.flatMap(({ askedOn, exercises = [] }) =>
    exercises
      .filter(({ treatment }) => treatment === 'DISTRIBUTION')
      .map((one) => ({
        day: askedOn,
        plan: one.plan,
        nature: 'RGT',
        origin: 'REV',
        cents: -netIncomeOf(one),
      })),
  ),
];

/** The history of savings that came from another employer begins on the day that they joined. */
const movementsBetween = (portfolio: Portfolio, from: Day, to: Day): Movement[] => {
  // Days are year-first strings, so comparing them as text follows the calendar. Blocked-account
  // and side movements are cut at the valuation day first, since they can lie after it. Exits are
  // negated so that money leaving counts below zero. Without a joining day, the last test falls
  // back to `from` and changes nothing.
  const { ledger, sideMovements, joined, valuationDay } = portfolio;
  return [
    ...ledger.lots.map(({ day, plan, nature, origin, cents }) => ({ day, plan, nature, origin, cents })),
    ...ledger.exits.map((exit) => ({
      day: exit.day,
      plan: exit.lot.plan,
      nature: exit.nature,
      origin: exit.lot.origin,
      cents: -ledger.valueOf(exit),
    })),
    ...[...blockedMovements(portfolio), ...sideMovements].filter(({ day }) => day <= valuationDay),
  ].filter(({ day }) => day >= from && day <= to && day >= (joined?.day ?? from));
};

/** The last business day of each month, every day on which something moved, and the day of the last prices. */
export const evolutionOf = (portfolio: Portfolio, from: Day, to: Day): SavingsEvolutionPoint[] => {
  const { ledger, valuationDay, joined } = portfolio;
  const last = to < valuationDay ? to : valuationDay;
  const first = joined?.day ?? from;
  const days = new Set([valuationDay, ...movementsBetween(portfolio, from, last).map(({ day }) => day)]);
  if (joined) days.add(joined.day);
  // Adding a day to a month's end lands in the next month: from 2023-01-15 the loop visits 01-31,
  // then 02-28. A month that ends after `last` adds no point.
  for (let day = endOfMonth(from); day <= last; day = endOfMonth(addDays(day, 1))) {
    days.add(businessDayUntil(day));
  }
  // A month's last business day can fall before `from`: Saturday 2023-09-30 gives Friday 09-29,
  // which is dropped here. The valuation day is exempt from the joining limit, but not from the
  // requested range.
  return [...days]
    .filter((day) => day >= from && day <= last && (day >= first || day === valuationDay))
    .sort()
    .map((valueDate) => {
      const held = [
        ...ledger.holdingsAt(valueDate).map(({ lot, cents }) => ({ plan: lot.plan, cents })),
        ...ledger.plans
          .map((plan) => ({ plan, cents: ledger.blockedIn(plan, valueDate) }))
          .filter(({ cents }) => cents > 0),
      ];
      const worth = (some: typeof held) => sumOf(some, ({ cents }) => cents) / 100;
      // Plans with the same shown code are merged into one product, and the first of them supplies
      // the product code.
      return {
        valueDate,
        savingsAmount: worth(held),
        savingsPerProduct: groupsOf(held, ({ plan }) => plan.shownCode).map(([code, ofPlan]) => ({
          productCode: ofPlan[0].plan.code,
          displayableProductCode: code,
          savingsAmount: worth(ofPlan),
        })),
      };
    });
};

export const movementsOf = (portfolio: Portfolio, from: Day, to: Day): MovementsOfDay[] => {
  const movements = movementsBetween(portfolio, from, to);
  const byDay = groupsOf(movements, ({ day }) => day).sort(([a], [b]) => a.localeCompare(b));
  // The sign is part of the key, so money in and money out are never netted. Payments of 10,000
  // and 5,000 cents alike in the other fields become one line of 15,000, while -3,000 stays apart.
  return byDay.map(([date, ofDay]) => ({
    date,
    accountMovements: groupsOf(ofDay, ({ plan, nature, origin, cents, regularized }) =>
      [plan.id, nature, origin, Math.sign(cents), regularized].join(),
    ).map(([, same]) => {
      const [{ plan, nature, origin, regularized = false }] = same;
      // The request is dated three days earlier, then moved back to a business day: Tuesday
      // 2024-06-11 gives Saturday 06-08, hence Friday 06-07.
      return {
        product: { productCode: plan.code, displayableProductCode: plan.shownCode },
        natureCode: nature,
        originFamily: origin,
        regularized,
        type: plan.code === 'RSP' ? 'BCA' : 'FUND',
        amount: euros(sumOf(same, ({ cents }) => cents)),
        ...(origin === 'VVO' && nature === 'VER' && { requestingDate: businessDayUntil(addDays(date, -3)) }),
      };
    }),
  }));
};

/** The interest of the running year on what pays it out each year. */
export const blockedAccountOf = ({ ledger, valuationDay }: Portfolio): BcaDetailRecord => {
  const simple = ({ cents, rate, paidIn }: Interest): Cents => {
    // Without a payment day, each month begun counts 30 days, so any valuation day in June gives
    // 180. At 3 percent, 100,000 cents then earn 100,000 × 3 × 180 / 36,000 = 1,500 cents.
    const days = paidIn ? daysBetween(paidIn, valuationDay) : Number(valuationDay.slice(5, 7)) * 30;
    return Math.round((cents * rate * days) / 36_000);
  };
  const paidOut = ledger.interests.filter(({ treatment }) => treatment === 'DISTRIBUTION');
  // Simple interest is rounded for each period before it is added, so the total matches the
  // periods listed below.
  return {
    bcaAmount: euros(sumOf(ledger.interests, ({ cents, capitalised }) => cents + capitalised)),
    ...(paidOut.length > 0 && { cutoffDateOfSimpleInterests: valuationDay }),
    totalOfSimpleInterest: euros(sumOf(paidOut, simple)),
    periods: ledger.interests.map((one) => ({
      taxYear: { start: one.start, end: one.end },
      initialCapital: euros(one.cents),
      interestRate: one.rate,
      interestsTreatment: one.treatment,
      interestsAlreadyCapitalized: euros(one.capitalised),
      ...(one.treatment === 'DISTRIBUTION'
        ? { amountOfSimpleInterests: euros(simple(one)), cutoffDateOfSimpleInterests: valuationDay }
        : { cutoffDateOfCapitalizedInterests: `${valuationDay.slice(0, 4)}-01-01` }),
    })),
  };
};
