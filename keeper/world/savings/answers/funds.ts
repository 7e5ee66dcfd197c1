/*
 * Builds the answers about funds: what each plan offers and holds, one fund's record, its price
 * history, and the directed schemes with their allocation over time. Holdings come from the ledger
 * as valued on the portfolio's valuation day, and are matched to plans, funds and schemes by
 * object identity, so copies of these objects would match nothing. Amounts are summed in whole
 * cents and units and converted only as they enter an answer. Prices pass through unitValue, which
 * pairs each amount with the date it belongs to.
 */
import type { FundRecord } from '@core/models/fund';
import type { DirectedScheme, FundSynthesis, UnitValue } from '@core/models/saving';
import { publicDocument } from '../../../documents/public-document';
import { addDays, addYears, businessDayBefore, businessDayUntil, yearOf, type Day } from '../../day';
import { euros, parts, sumOf } from '../amounts';
import {
  lifeOf,
  performanceOver,
  performancesOf,
  performanceSince,
  unitPriceOf,
  wasPriced,
  type Fund,
} from '../funds';
import type { Plan, Scheme } from '../ledger';
import type { Portfolio } from '../portfolio';
import { managerOf } from './savings';

/**
 * A performance that is not known stays undefined instead of turning into zero percent.
 */
const percent = (value: number | undefined) =>
  value === undefined ? undefined : { value, currencyCode: 'PER' };

/** The last price known on a day. */
export const unitValue = (fund: Fund, day: Day): UnitValue => {
  // The day is first limited to the fund's life and then moved to a business day. The price is
  // read on the resulting date, so amount and date agree even when the day asked for has no price
  // of its own.
  const date = businessDayUntil(lifeOf(fund, day).last);
  return { amount: unitPriceOf(fund, date), date };
};

/** Every plan with the funds it offers, those without a cent in them included. */
export const availableProductsOf = ({ ledger, valuationDay, today }: Portfolio): FundSynthesis => {
  // Valued once for all plans; each fund below only filters this list. A fund without holdings
  // gets sums of zero, and its gain is left out rather than told as zero.
  const holdings = ledger.holdingsAt(valuationDay, today);
  return {
    availableProducts: ledger.plans.map((plan) => ({
      code: plan.code,
      conventionDenomination: plan.label,
      conventionNumber: plan.convention,
      displayableProductCode: plan.shownCode,
      displayableProductLabel: plan.label,
      ...(plan.code === 'RSP' && {
        bca: {
          amount: euros(ledger.blockedIn(plan)),
          alreadyCapitalizedInterest: euros(sumOf(ledger.interests, ({ capitalised }) => capitalised)),
          investmentOpened: false,
        },
      }),
      funds: plan.funds.map((fund) => {
        const held = holdings.filter(({ lot }) => lot.plan === plan && lot.fund === fund);
        return {
          id: fund.id,
          label: fund.label,
          assetClass: fund.assetClass,
          levelOfRisk: fund.risk,
          minimumInvestmentPeriod: { unit: 'YEAR', value: fund.horizon },
          percentagePerformance1year: percent(performanceOver(fund, 1, valuationDay)),
          percentagePerformance3years: percent(performanceOver(fund, 3, valuationDay)),
          percentagePerformance5years: percent(performanceOver(fund, 5, valuationDay)),
          savingAmount: euros(sumOf(held, ({ cents }) => cents)),
          savingUnits: parts(sumOf(held, ({ units }) => units)),
          ...(held.length > 0 &&
            plan.manager === 'KVO' && { gainsOrLossesAmount: euros(sumOf(held, ({ gain }) => gain)) }),
          lastValue: unitValue(fund, valuationDay),
          investmentOpened: !fund.isClosed && !fund.tags?.includes('SHAREHOLDING'),
          ...(fund.isOutsidePlan && { planStatus: 'HORS_PE' }),
          esgAllocationCode: fund.esg,
        };
      }),
    })),
  };
};

export const fundOf = (fund: Fund, day: Day): FundRecord => {
  const { first, last } = lifeOf(fund, day);
  // Growth since the beginning of the year is measured from the last day of the year before, the
  // price the year started with.
  const endOfLastYear = `${yearOf(day) - 1}-12-31`;
  // A fund that had no price on the day gives undefined here and in growthSince, so a young fund
  // lacks its older values instead of showing a wrong one.
  const valueOn = (then: Day) => (wasPriced(fund, then, day) ? unitValue(fund, then) : undefined);
  const growthSince = (then: Day) =>
    wasPriced(fund, then, day) ? performanceSince(fund, then, day) : undefined;
  return {
    id: fund.id,
    label: fund.label,
    assetClass: fund.assetClass,
    levelOfRisk: fund.risk,
    minimumInvestmentPeriod: fund.horizon,
    periodUnit: 'YEAR',
    percentagePerformanceSinceLastValorization: growthSince(businessDayBefore(day)),
    percentagePerformanceSinceBeginningOfYear: growthSince(endOfLastYear),
    ...performancesOf(fund, day),
    ...(first < last && {
      percentagePerformanceSinceInception: performanceSince(fund, first, last),
      valueAtLaunch: unitValue(fund, first),
    }),
    value1year: valueOn(addYears(day, -1)),
    value3years: valueOn(addYears(day, -3)),
    value5years: valueOn(addYears(day, -5)),
    value3112: valueOn(endOfLastYear),
    lastValue: unitValue(fund, day),
    numberDecimalToDisplay: 4,
    valorization: fund.valorization ?? 'DAILY',
  };
};

/** Every business day's price, the oldest first. A single price is no history. */
export const historyOf = (fund: Fund, valuationDay: Day, from: Day, to: Day): UnitValue[] => {
  const { first, last } = lifeOf(fund, valuationDay);
  // With one priced day, first and last coincide.
  if (first === last) return [];
  const values: UnitValue[] = [];
  // The range is cut to the fund's life at both ends. The walk takes calendar days and keeps those
  // that businessDayUntil leaves unchanged; without that test, unitValue would repeat a business
  // day's price for the days around it.
  for (let day = from < first ? first : from; day <= to && day <= last; day = addDays(day, 1)) {
    if (businessDayUntil(day) === day) values.push(unitValue(fund, day));
  }
  return values;
};

const USUAL_BOARD = { unit: 'YEAR', periods: 15 } as const;

/** Shares give way to quieter funds as the date comes near. */
const boardOf = ({ shares, label, board = USUAL_BOARD }: Scheme): DirectedScheme['breakdownBoard'] => {
  // The first fund takes whatever the others leave, so the rates of a period add up to 100 in
  // spite of rounding. The order of a scheme's shares therefore matters.
  const [first, ...others] = shares;
  // The other funds go from their full share at the farthest period down to about half. With 15
  // periods, a share of 60 is still 60 with 15 left, which gives the first fund 40, but 60 * 0.533
  // = 32 with one left, which gives it 68.
  const left = (periods: number, percentage: number) =>
    Math.round(percentage * (0.5 + (0.5 * periods) / board.periods));
  return {
    type: 'FUND',
    unit: board.unit,
    url: publicDocument('gestion', label),
    supports: shares.map(([fund, share]) => ({
      id: String(fund.id),
      breakdowns: Array.from({ length: board.periods }, (_, index) => ({
        rate:
          fund === first?.[0]
            ? 100 - sumOf(others, ([, percentage]) => left(index + 1, percentage))
            : left(index + 1, share),
      })),
    })),
  };
};

const periodsLeft = ({ board = USUAL_BOARD }: Scheme, today: Day, date: Day): number => {
  const years = yearOf(date) - yearOf(today);
  // Days of the month are ignored: from November to February of the next year it is 12 + 2 - 11 =
  // 3 months.
  const months = 12 * years + Number(date.slice(5, 7)) - Number(today.slice(5, 7));
  // Kept between 1 and the board's length, so that the result names a period the board has. A date
  // already past counts as 1, a distant one as the last period.
  return Math.min(Math.max(board.unit === 'YEAR' ? years : months, 1), board.periods);
};

const schemeOf = ({ ledger, valuationDay, today }: Portfolio, plan: Plan, scheme: Scheme): DirectedScheme => {
  // Lots of the same fund held outside this scheme do not count towards its amount.
  const held = ledger.holdingsAt(valuationDay, today).filter(({ lot }) => lot.scheme === scheme);
  return {
    id: scheme.id,
    label: scheme.label,
    amount: euros(sumOf(held, ({ cents }) => cents)),
    product: {
      displayableCode: plan.shownCode,
      displayableLabel: plan.label,
      family: plan.family,
      partnerContractId: plan.contract,
    },
    subtype: scheme.subtype,
    managementType: scheme.managementType,
    accountManagerCompany: { code: managerOf(plan).code },
    retirement: scheme.retirementDate
      ? {
          date: scheme.retirementDate,
          breakdownUnitsLeft: { value: periodsLeft(scheme, today, scheme.retirementDate) },
        }
      : {},
    breakdownBoard: boardOf(scheme),
    investmentSupports: scheme.shares.map(([fund]) => ({
      id: String(fund.id),
      label: fund.label,
      assetClass: fund.assetClass,
    })),
    subscribed: scheme.subscribed,
    defaultSubscription: false,
    defaultScheme: scheme.isDefault ?? false,
    freeManagementAllowed: !plan.noFreeManagement,
    automaticReallocation: plan.manager !== 'KVO',
  };
};

/**
 * Keeps the order of the plans and of the schemes within them; a plan without schemes adds
 * nothing.
 */
export const directedSchemesOf = (portfolio: Portfolio, plans: readonly Plan[]): DirectedScheme[] =>
  plans.flatMap((plan) => (plan.schemes ?? []).map((scheme) => schemeOf(portfolio, plan, scheme)));
