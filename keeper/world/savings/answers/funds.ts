import type { FundRecord } from '@core/models/fund';
import type { DirectedScheme, FundSynthesis, UnitValue } from '@core/models/saving';
import { publicDocument } from '../../../documents/public-document';
import { addDays, addYears, businessDayUntil, type Day } from '../../day';
import { euros, parts, sumOf } from '../amounts';
import { OPENING, performanceOver, performanceSince, priceOf, type Fund } from '../funds';
import type { Plan, Scheme } from '../ledger';
import type { Portfolio } from '../portfolio';
import { managerOf } from './savings';

const percent = (value: number | undefined) =>
  value === undefined ? undefined : { value, currencyCode: 'PER' };

export const unitValue = (fund: Fund, day: Day): UnitValue => {
  const date = businessDayUntil(day);
  return { amount: { value: priceOf(fund, date) / 10_000, currencyCode: 'EUR' }, date };
};

/** Every plan with the funds it offers, those without a cent in them included. */
export const availableProductsOf = ({ ledger, valuationDay, today }: Portfolio): FundSynthesis => {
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
          investmentOpened: !fund.tags?.includes('SHAREHOLDING'),
          esgAllocationCode: fund.esg,
        };
      }),
    })),
  };
};

export const fundOf = (fund: Fund, day: Day): FundRecord => {
  const endOfLastYear = `${Number(day.slice(0, 4)) - 1}-12-31`;
  const ago = (years: number) => addYears(day, -years);
  return {
    id: fund.id,
    label: fund.label,
    assetClass: fund.assetClass,
    levelOfRisk: fund.risk,
    minimumInvestmentPeriod: fund.horizon,
    periodUnit: 'YEAR',
    percentagePerformanceSinceLastValorization: performanceSince(
      fund,
      businessDayUntil(addDays(day, -1)),
      day,
    ),
    percentagePerformanceSinceBeginningOfYear: performanceSince(fund, endOfLastYear, day),
    percentagePerformance1year: performanceOver(fund, 1, day),
    percentagePerformance3years: performanceOver(fund, 3, day),
    percentagePerformance5years: performanceOver(fund, 5, day),
    percentagePerformanceSinceInception: performanceSince(fund, OPENING, day),
    valueAtLaunch: unitValue(fund, OPENING),
    value1year: unitValue(fund, ago(1)),
    value3years: unitValue(fund, ago(3)),
    value5years: unitValue(fund, ago(5)),
    value3112: unitValue(fund, endOfLastYear),
    lastValue: unitValue(fund, day),
    numberDecimalToDisplay: 4,
    valorization: 'DAILY',
  };
};

/** Every business day's price, the oldest first. */
export const historyOf = (fund: Fund, from: Day, to: Day): UnitValue[] => {
  const values: UnitValue[] = [];
  for (let day = from; day <= to; day = addDays(day, 1)) {
    if (businessDayUntil(day) === day) values.push(unitValue(fund, day));
  }
  return values;
};

const YEARS_ON_BOARD = 15;

/** Shares give way to quieter funds as the date comes near. */
const boardOf = ({ shares, label }: Scheme): DirectedScheme['breakdownBoard'] => {
  const [first, ...others] = shares;
  const left = (years: number, percentage: number) =>
    Math.round(percentage * (0.5 + (0.5 * years) / YEARS_ON_BOARD));
  return {
    type: 'FUND',
    unit: 'YEAR',
    url: publicDocument('gestion', label),
    supports: shares.map(([fund, share]) => ({
      id: String(fund.id),
      breakdowns: Array.from({ length: YEARS_ON_BOARD }, (_, index) => ({
        rate:
          fund === first?.[0]
            ? 100 - sumOf(others, ([, percentage]) => left(index + 1, percentage))
            : left(index + 1, share),
      })),
    })),
  };
};

const schemeOf = ({ ledger, valuationDay, today }: Portfolio, plan: Plan, scheme: Scheme): DirectedScheme => {
  const held = ledger.holdingsAt(valuationDay, today).filter(({ lot }) => lot.scheme === scheme);
  const yearsLeft =
    scheme.retirementDate && Number(scheme.retirementDate.slice(0, 4)) - Number(today.slice(0, 4));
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
          breakdownUnitsLeft: { value: Math.min(Math.max(Number(yearsLeft), 1), YEARS_ON_BOARD) },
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
    freeManagementAllowed: true,
    automaticReallocation: plan.manager !== 'KVO',
  };
};

export const directedSchemesOf = (portfolio: Portfolio): DirectedScheme[] =>
  portfolio.ledger.plans.flatMap((plan) =>
    (plan.schemes ?? []).map((scheme) => schemeOf(portfolio, plan, scheme)),
  );
