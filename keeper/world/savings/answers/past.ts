import type {
  ArchivedProduct,
  ArchivedSavings,
  BcaDetailRecord,
  MovementsOfDay,
  SavingsEvolutionPoint,
} from '@core/models/saving';
import { addDays, businessDayUntil, endOfMonth, type Day } from '../../day';
import { euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import type { Plan } from '../ledger';
import type { Portfolio } from '../portfolio';
import { describeFund, describePlan } from './savings';

/** What was held on a day, plan by plan and fund by fund. Unlike the evolution, it has the blocked accounts. */
export const archiveOf = ({ ledger }: Portfolio, day: Day): ArchivedSavings => {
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
  const accounts = ledger.plans.filter(blockedIn).map((plan): ArchivedProduct => {
    const amount = euros(blockedIn(plan));
    const investmentOptions = [{ id: 0, fundId: 0, type: 'BCA' as const, label: plan.label, amount }];
    return { ...describePlan(plan), amount, investmentOptions };
  });
  return {
    additionalInformation: { date: day, amount: euros(worth(holdings) + sumOf(ledger.plans, blockedIn)) },
    items: [...inFunds, ...accounts],
  };
};

const daysOfMovements = ({ ledger }: Portfolio): Day[] => [
  ...ledger.lots.map(({ day }) => day),
  ...ledger.exits.map(({ day }) => day),
];

/** The last business day of each month, every day on which something moved, and the day of the last prices. */
export const evolutionOf = (portfolio: Portfolio, from: Day, to: Day): SavingsEvolutionPoint[] => {
  const { ledger, valuationDay } = portfolio;
  const last = to < valuationDay ? to : valuationDay;
  const days = new Set([valuationDay, ...daysOfMovements(portfolio)]);
  for (let day = endOfMonth(from); day <= last; day = endOfMonth(addDays(day, 1))) {
    days.add(businessDayUntil(day));
  }
  return [...days]
    .filter((day) => day >= from && day <= last)
    .sort()
    .map((valueDate) => {
      const holdings = ledger.holdingsAt(valueDate);
      const worth = (some: typeof holdings) => sumOf(some, ({ cents }) => cents) / 100;
      return {
        valueDate,
        savingsAmount: worth(holdings),
        savingsPerProduct: groupsOf(holdings, ({ lot }) => lot.plan.shownCode).map(([code, held]) => ({
          productCode: held[0].lot.plan.code,
          displayableProductCode: code,
          savingsAmount: worth(held),
        })),
      };
    });
};

interface Movement {
  day: Day;
  plan: Plan;
  nature: string;
  origin: string;
  cents: Cents;
}

export const movementsOf = ({ ledger }: Portfolio, from: Day, to: Day): MovementsOfDay[] => {
  const movements: Movement[] = [
    ...ledger.lots.map(({ day, plan, nature, origin, cents }) => ({ day, plan, nature, origin, cents })),
    ...ledger.exits.map((exit) => ({
      day: exit.day,
      plan: exit.lot.plan,
      nature: exit.nature,
      origin: exit.lot.origin,
      cents: -ledger.valueOf(exit),
    })),
  ].filter(({ day }) => day >= from && day <= to);
  const byDay = groupsOf(movements, ({ day }) => day).sort(([a], [b]) => a.localeCompare(b));
  return byDay.map(([date, ofDay]) => ({
    date,
    accountMovements: groupsOf(
      ofDay,
      ({ plan, nature, origin, cents }) => `${plan.id} ${nature} ${origin} ${Math.sign(cents)}`,
    ).map(([, same]) => {
      const [{ plan, nature, origin }] = same;
      return {
        product: { productCode: plan.code, displayableProductCode: plan.shownCode },
        natureCode: nature,
        originFamily: origin,
        regularized: false,
        type: 'FUND',
        amount: euros(sumOf(same, ({ cents }) => cents)),
        ...(origin === 'VVO' && nature === 'VER' && { requestingDate: businessDayUntil(addDays(date, -3)) }),
      };
    }),
  }));
};

/** The interest of the running year on what pays it out each year. */
export const blockedAccountOf = ({ ledger, valuationDay }: Portfolio): BcaDetailRecord => {
  const days = Number(valuationDay.slice(5, 7)) * 30;
  const simple = (one: (typeof ledger.interests)[number]): Cents =>
    Math.round((one.cents * one.rate * days) / 36_000);
  const paidOut = ledger.interests.filter(({ treatment }) => treatment === 'DISTRIBUTION');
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
