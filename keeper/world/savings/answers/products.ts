/*
 * Puts the employee's own plans next to products held elsewhere, as a product list, a paged list
 * of investments and an aggregated view. Own plans take their figures from `totalsOf` or straight
 * from ledger holdings, while outside holdings are grouped by account or written one by one. The
 * views differ on holdings that are not yet owned: the product list leaves them out of its
 * amounts, and the aggregated view counts them in its totals but not in its gains.
 */
import { AggregatedProductType } from '@core/models/aggregation-values';
import type {
  AggregatedInvestmentOption,
  AggregatedProduct,
  AggregatedSavings,
  InvestmentRecord,
  InvestmentsPage,
  ProductAmounts,
  ProductRecord,
  Products,
} from '@core/models/saving';
import { addYears, type Day } from '../../day';
import { euros, groupsOf, parts, sumOf } from '../amounts';
import { eurosPerUnit, performanceOver, performancesOf, unitPriceOf } from '../funds';
import type { Holding, Plan } from '../ledger';
import { isOwned, type Outside, updatedAt } from '../outside';
import type { Portfolio } from '../portfolio';
import { isGainKnown, managerOf, totalsOf, type PlanTotals } from './savings';

/**
 * Gains are tested against undefined, so a gain of zero is still written, while a plan whose gain
 * is unknown gets none of the three fields. With 100,000 cents, a gain of 10,000 and taxes of
 * 1,720, the amount after taxes is 98,280.
 */
const ownAmounts = ({ plan, gain, taxes, ...totals }: PlanTotals, withGains: boolean): ProductAmounts => ({
  total: euros(totals.amount),
  available: euros(totals.available),
  lockedIn: {
    ...euros(totals.locked),
    availability: { type: plan.lock === 'retirement' ? 'RETIREMENT' : 'UNAVAILABLE' },
  },
  beingTransferred: euros(plan.cash ?? 0),
  ...(withGains &&
    gain !== undefined && {
      gainsOrLosses: euros(gain),
      taxes: euros(taxes ?? 0),
      afterTaxesContributions: euros(totals.amount - (taxes ?? 0)),
    }),
});

/**
 * A PER is locked whatever its term. Elsewhere a missing or zero term means that the money is
 * free.
 */
const isLocked = ({ family, lockedFor }: Outside): boolean => family === 'PER' || !!lockedFor;

/**
 * Holdings not yet owned are ignored. An owned PER of 5,000 cents and an owned free holding of
 * 3,000 give a total of 8,000 with 3,000 available. The gain covers the holdings that report one,
 * and is left out when none does.
 */
const outsideAmounts = (held: readonly Outside[]): ProductAmounts => {
  const owned = held.filter(isOwned);
  const known = owned.filter(({ gain }) => gain !== undefined);
  return {
    total: euros(sumOf(owned, ({ cents }) => cents)),
    available: euros(sumOf(owned, (one) => (isLocked(one) ? 0 : one.cents))),
    ...(known.length > 0 && { gainsOrLosses: euros(sumOf(known, ({ gain }) => gain ?? 0)) }),
  };
};

/** One entry a plan, and one for each product held elsewhere when asked for. */
export const productsOf = (
  portfolio: Portfolio,
  outside: readonly Outside[],
  withGains: boolean,
  company: string,
): Products => {
  const totals = totalsOf(portfolio);
  const own = totals.map((one): ProductRecord => {
    const { plan } = one;
    const { code, label } = managerOf(plan);
    return {
      id: plan.id,
      code: plan.code,
      displayableCode: plan.shownCode,
      displayableLabel: plan.label,
      family: { code: plan.family },
      amounts: ownAmounts(one, withGains),
      onlyBCA: plan.code === 'RSP',
      accountManagerCompany: { code, label },
      date: portfolio.valuationDay,
      internalAccount: true,
      companyLabel: company,
    };
  });
  const others = groupsOf(outside, ({ account }) => account).map(([account, held]): ProductRecord => {
    // The first holding speaks for the whole account: its product, family, manager and company are
    // taken for all the others.
    const [{ product, family, manager, company: companyLabel }] = held;
    return {
      id: account,
      code: product.code,
      displayableCode: product.shownCode,
      displayableLabel: product.label,
      family: { code: family },
      amounts: outsideAmounts(held),
      onlyBCA: false,
      accountManagerCompany: { code: manager.code, label: manager.label },
      date: portfolio.valuationDay,
      internalAccount: false,
      companyLabel,
    };
  });
  // A plan without a known gain counts as zero here, so the global gain can cover less money than
  // the global total.
  const ownGain = sumOf(totals, ({ gain }) => gain ?? 0);
  const elsewhere = outside.filter(isOwned);
  const otherGain = sumOf(elsewhere, ({ gain }) => gain ?? 0);
  const otherTotal = sumOf(elsewhere, ({ cents }) => cents);
  // The external block depends on whether outside holdings were passed in, not on their worth. It
  // is therefore written with zero amounts when none of them is owned yet.
  return {
    additionalInformation: {
      globalAmounts: {
        total: euros(sumOf(totals, ({ amount }) => amount) + otherTotal),
        ...(withGains && { gainsOrLosses: euros(ownGain + otherGain) }),
      },
      ...(outside.length > 0 && {
        externalAmounts: { total: euros(otherTotal), gainsOrLosses: euros(otherGain) },
      }),
    },
    items: [...own, ...others],
  };
};

const holdingAmounts = (held: readonly Holding[]): ProductAmounts => {
  const worth = (some: readonly Holding[]) => euros(sumOf(some, ({ cents }) => cents));
  return {
    total: worth(held),
    ...(isGainKnown(held) && { gainsOrLosses: euros(sumOf(held, ({ gain }) => gain)) }),
    available: worth(held.filter(({ isAvailable }) => isAvailable)),
    lockedIn: worth(held.filter(({ isAvailable }) => !isAvailable)),
  };
};

const ownInvestment = (
  held: readonly [Holding, ...Holding[]],
  day: Day,
  company: string,
): InvestmentRecord => {
  // The caller groups by plan and fund, so the first lot gives both for the whole group. The tuple
  // type rules out an empty group.
  const [{ lot }] = held;
  const { plan, fund } = lot;
  const { code, label } = managerOf(plan);
  return {
    dataSource: { code: 'KVO' },
    product: {
      id: plan.id,
      displayableCode: plan.shownCode,
      displayableLabel: plan.label,
      family: { code: plan.family },
    },
    companyLabel: company,
    accountManagerCompany: { code, label },
    accountingDate: day,
    investmentOption: {
      id: String(fund.id),
      assetClass: fund.assetClass,
      levelOfRisk: fund.risk,
      label: fund.label,
      minimumInvestmentPeriod: { value: fund.horizon, unit: 'YEAR' },
      percentagePerformances: [1, 3, 5].flatMap((years) => {
        // A period without a performance is dropped from the list, whereas a performance of
        // exactly zero stays.
        const value = performanceOver(fund, years, day);
        return value === undefined ? [] : [{ since: addYears(day, -years), value }];
      }),
    },
    amounts: holdingAmounts(held),
    unit: parts(sumOf(held, ({ units }) => units)),
    lastValue: { amount: unitPriceOf(fund, day) },
  };
};

const outsideInvestment = (held: Outside, today: Day, day: Day): InvestmentRecord => {
  const { account, source, product, family, company, manager, option, lockedFor } = held;
  const amount = euros(held.cents);
  // This is written only when the holding is locked, so the retirement case shows up for a PER
  // without a term. With a term of 2 and today at 2024-06-10, the date is 2026-06-10.
  const availability = lockedFor
    ? { type: 'ACQUISITION_IN_PROGRESS', date: addYears(today, lockedFor) }
    : { type: 'RETIREMENT' };
  // The unit price is worked back from the worth: 5,000 cents over a stored count of 250,000 give
  // 5,000 × 100,000 / 250,000 = 2,000 cents. The test on units avoids dividing by zero.
  return {
    dataSource: { code: source === 'BRQ' ? 'BRQ_ART83' : 'BI_WEALTH' },
    product: {
      id: account,
      displayableCode: product.shownCode,
      displayableLabel: product.label,
      family: { code: family },
    },
    companyLabel: company,
    accountManagerCompany: { code: manager.code, label: manager.label },
    accountingDate: held.isUndated ? undefined : day,
    investmentOption: {
      id: option.id,
      type: option.isShare ? 'SHARE' : 'FUND',
      assetClass: option.assetClass,
      levelOfRisk: option.risk,
      label: option.label,
    },
    amounts: {
      total: amount,
      ...(held.gain !== undefined && { gainsOrLosses: euros(held.gain) }),
      ...(isLocked(held) ? { lockedIn: { ...amount, availability } } : { available: amount }),
    },
    unit: parts(held.units),
    ...(held.units > 0 && { lastValue: { amount: euros(Math.round((held.cents * 100_000) / held.units)) } }),
  };
};

export const investmentsOf = (
  portfolio: Portfolio,
  outside: readonly Outside[],
  company: string,
  { pageNumber, pageSize }: { pageNumber: number; pageSize: number },
): InvestmentsPage => {
  const { ledger, valuationDay, today } = portfolio;
  // Plan and fund are joined into one text key, because a fund held in two plans must give two
  // investments. The days passed are the same as in `totalsOf`, so both work from the same
  // holdings.
  const own = groupsOf(ledger.holdingsAt(valuationDay, today), ({ lot }) => `${lot.plan.id} ${lot.fund.id}`);
  const all = [
    ...own.map(([, held]) => ownInvestment(held, valuationDay, company)),
    ...outside.map((held) => outsideInvestment(held, today, valuationDay)),
  ];
  // Pages count from 1. With 25 investments and a size of 10, page 3 starts at index 20 and holds
  // 5 of 3 pages in all. A page past the end is empty, and an empty list still reports one page.
  const start = (pageNumber - 1) * pageSize;
  return {
    page: { pageNumber, totalPages: Math.max(1, Math.ceil(all.length / pageSize)) },
    items: all.slice(start, start + pageSize),
  };
};

const ownOptions = (holdings: readonly Holding[], day: Day): AggregatedInvestmentOption[] =>
  groupsOf(holdings, ({ lot }) => lot.fund).map(([fund, held]) => ({
    fundId: fund.id,
    id: String(fund.id),
    label: fund.label,
    assetClass: fund.assetClass,
    riskLevel: fund.risk,
    minimumInvestmentPeriod: { value: fund.horizon, unit: 'YEAR' },
    ...performancesOf(fund, day),
    amounts: holdingAmounts(held),
    units: parts(sumOf(held, ({ units }) => units)),
    unitValue: eurosPerUnit(fund, day),
  }));

const outsideOption = (held: Outside, today: Day): AggregatedInvestmentOption => {
  const { option, cents, gain, units, lockedFor } = held;
  // The computed key writes the whole amount under either `lockedIn` or `available`, never both.
  return {
    id: option.id,
    label: option.label,
    assetClass: option.assetClass,
    riskLevel: option.risk,
    amounts: {
      total: euros(cents),
      [isLocked(held) ? 'lockedIn' : 'available']: euros(cents),
      ...(gain !== undefined && { gainsOrLosses: euros(gain) }),
    },
    ...(lockedFor && { availabilityDate: addYears(today, lockedFor) }),
    units: parts(units),
  };
};

/** Plans of one name are one product, whoever keeps them. A PEI or a PEG is a PEE here. */
const productTypeOf = ({ shownCode }: Plan): AggregatedProductType =>
  Object.values(AggregatedProductType).find((type) => type === shownCode) ?? 'PEE';

/** All savings side by side, whoever keeps them. Here the totals count the shares that are still vesting. */
export const aggregatedSavingsOf = (
  portfolio: Portfolio,
  outside: readonly Outside[],
  company: { id: string; label: string },
): AggregatedSavings => {
  const { valuationDay, today } = portfolio;
  // Unlike the product list, this view leaves out own plans that are worth nothing.
  const totals = totalsOf(portfolio).filter(({ amount }) => amount > 0);
  const own = totals.map((one): AggregatedProduct => {
    const { plan } = one;
    const { id, label } = managerOf(plan);
    return {
      code: productTypeOf(plan),
      displayableCode: plan.shownCode,
      displayableLabel: plan.label,
      family: plan.family,
      source: 'KVO',
      amounts: ownAmounts(one, true),
      company,
      accountManagerCompany: { id, label },
      lastUpdate: valuationDay,
      investmentOptions: ownOptions(one.holdings, valuationDay),
    };
  });
  const others = groupsOf(outside, ({ account }) => account).map(([, held]): AggregatedProduct => {
    const [{ product, family, source, company: label, manager, isUndated }] = held;
    // `total` must follow the spread, as it replaces the owned-only total with one over all
    // holdings. With 3,000 cents owned and free, and 2,000 locked and not yet owned, the total is
    // 5,000, available stays 3,000 and locked is 2,000.
    return {
      code: product.code,
      displayableCode: product.shownCode,
      displayableLabel: product.label,
      family,
      source,
      amounts: {
        ...outsideAmounts(held),
        total: euros(sumOf(held, ({ cents }) => cents)),
        lockedIn: euros(sumOf(held.filter(isLocked), ({ cents }) => cents)),
      },
      company: { id: label, label },
      accountManagerCompany: { id: manager.id, label: manager.label },
      lastUpdate: isUndated ? undefined : updatedAt(today),
      investmentOptions: held.map((one) => outsideOption(one, today)),
    };
  });
  // The total takes in outside holdings that are not yet owned, but their gains are left out.
  return {
    additionalInformation: {
      amounts: {
        total: euros(sumOf(totals, ({ amount }) => amount) + sumOf(outside, ({ cents }) => cents)),
        gainsOrLosses: euros(
          sumOf(totals, ({ gain }) => gain ?? 0) + sumOf(outside.filter(isOwned), ({ gain }) => gain ?? 0),
        ),
      },
    },
    items: [...own, ...others],
  };
};
