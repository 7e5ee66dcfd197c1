/*
 * Describes the savings for the screen on which a redemption is prepared, and sets the ceilings
 * that a demand is later checked against. The options are narrowed by case and manager, then used
 * in two ways: in full for the plans, and reduced to what can leave for the totals. Plans,
 * compartments and options are described from the same amounts helper, so their figures follow the
 * same split between available and locked. Sums stay in cents until they are put into the answer.
 */
import type {
  RedeemableCompartment,
  RedeemableOption,
  RedeemableSaving,
  RedeemableSavings,
} from '@core/models/redemption';
import type { Day } from '../../day';
import { LEGAL_AGE_CASE, type Case } from '../../early-release';
import { cents, euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import { INCOME_RATE, leviesOn, managerOf, SOCIAL_RATE, totalOf } from '../answers/savings';
import { sharePriceOf } from '../funds';
import type { Plan } from '../ledger';
import type { Portfolio } from '../portfolio';
import {
  availablePart,
  isDeductible,
  lastValueOf,
  optionsOf,
  unitsOf,
  unitTypesOf,
  worthOfAll,
  type Option,
} from './options';

/** What differs from one account to the next. */
export interface Terms {
  /**
   * Passed on to the app as it is; no ceiling depends on it.
   */
  legalAge: number;
  /** Prices may fall before a demand is paid: a sum may then be no more than this share of what is available. */
  ceilingPercent?: number;
  /** The id of a plan that lists an origin without money first. */
  emptyOriginIn?: string;
}

export interface Conditions {
  release?: Case;
  /**
   * In euros, unlike the sums in cents around it. Null, undefined and zero all mean that it sets
   * no limit.
   */
  personalContribution?: number | null;
  manager?: string;
}

/** As many as the ledger keeps, so that all units of an option can be typed. */
export const UNIT_DECIMALS = 5;

/**
 * Rounded down to whole hundreds of euros: 80 percent of 1234567 cents is 987653.6, which gives
 * 980000, or 9,800 euros. Without a percentage the available sum is returned unrounded.
 */
export const availableCeiling = (available: Cents, { ceilingPercent }: Terms): Cents =>
  ceilingPercent ? Math.floor((available * ceilingPercent) / 100 / 10_000) * 10_000 : available;

/**
 * The contribution only limits a case that provides for one; for other cases a given value is
 * ignored.
 */
export const releaseCeiling = (total: Cents, { release, personalContribution }: Conditions): Cents =>
  release?.providePersonalContribution && personalContribution
    ? Math.min(total, cents(personalContribution))
    : total;

/**
 * Locked is the difference between the whole and the available part, so it includes blocked money
 * and the amounts add up.
 */
const amountsOf = (options: readonly Option[]) => {
  const available = worthOfAll(options.map(availablePart));
  return {
    amount: euros(worthOfAll(options)),
    availableAmount: euros(available),
    lockedInAmount: euros(worthOfAll(options) - available),
  };
};

const describeOption = (option: Option, day: Day): RedeemableOption => {
  const { id, label, type, fund, plan } = option;
  const { amount, availableAmount } = amountsOf([option]);
  // False, undefined or a price of zero all leave the underlying share out of the answer.
  const share = fund?.tags?.includes('SHAREHOLDING') && sharePriceOf(fund, day);
  // A blocked account gets no units at all, and gains are only given for plans of the manager KVO.
  return {
    id,
    label,
    type,
    amount,
    availableAmount,
    ...(type !== 'BCA' && {
      ...(plan.manager === 'KVO' && { gainsOrLossesAmount: euros(sumOf(option.held, ({ gain }) => gain)) }),
      units: parts(unitsOf(option)),
      availableUnits: parts(unitsOf(availablePart(option))),
    }),
    lastValue: fund && lastValueOf(fund, day),
    ...(share && {
      underlyingShare: { lastValue: { type: 'CLOSING_PRICE', amount: euros(share), date: day } },
    }),
    authorizedAllocationUnits: unitTypesOf(option).map((unit) => ({
      type: unit,
      decimalPlaces: unit === 'UNIT' ? UNIT_DECIMALS : 2,
    })),
    numberDecimalToDisplay: UNIT_DECIMALS,
    specificities: [...(fund?.tags ?? [])],
    forbiddenFloorValue: !fund,
  };
};

const describePlan = (plan: Plan, options: readonly Option[], day: Day, terms: Terms): RedeemableSaving => {
  const { code, label } = managerOf(plan);
  const compartments = groupsOf(options, ({ compartment }) => compartment).map(
    ([type, some]): RedeemableCompartment => ({
      type,
      ...amountsOf(some),
      socialSecurityNumberRequired: some.some(isDeductible),
      investmentOptions: some.map((option) => describeOption(option, day)),
    }),
  );
  // Put in front of the compartments that hold something, with amounts of zero, so it does not
  // alter the amounts of the plan.
  if (plan.id === terms.emptyOriginIn)
    compartments.unshift({
      type: 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS',
      ...amountsOf([]),
      investmentOptions: [],
    });
  // These amounts come from the options themselves, not from adding up the compartments.
  return {
    id: plan.id,
    displayableProductCode: plan.shownCode,
    displayableProductLabel: plan.label,
    ...amountsOf(options),
    accountManagerCompany: { code, label },
    partnerContractId: plan.contract,
    version: plan.version,
    hasInvestmentOnOldVersion: options.some(({ held }) =>
      held.some(({ lot }) => lot.subCompartment === 'PERCO_INVESTMENTS'),
    ),
    compartments,
  };
};

/** The plans show all that they hold; the totals only what can leave: without a case, what is available. */
export function redeemableSavings(
  portfolio: Portfolio,
  terms: Terms,
  conditions: Conditions,
): RedeemableSavings {
  const { release, manager } = conditions;
  // No manager, or an empty one, keeps all of them.
  const options = optionsOf(portfolio, release).filter(({ plan }) => !manager || plan.manager === manager);
  // With 300 available and 200 locked, the total is 300 without a case and 500 with one, while the
  // locked amount is 200 both times.
  const offered = release ? options : options.map(availablePart);
  const total = worthOfAll(offered);
  const deductible = worthOfAll(offered.filter(isDeductible));
  const amounts = amountsOf(options);
  // TOTAL_LOCKED is only proposed with a case, in step with demands, where that mode is refused on
  // available savings.
  const hasLocked = !!release && cents(amounts.lockedInAmount) > 0;
  // The order of the keys counts: the spread amounts bring the full amount, which the total of
  // what can leave then replaces.
  return {
    additionalInformation: {
      ...amounts,
      amount: euros(total),
      inputModesAvailable: [
        'TOTAL',
        ...(hasLocked ? (['TOTAL_LOCKED'] as const) : []),
        'PARTIAL',
        'QUALIFIED',
      ],
      netAmount: euros(total - totalOf(leviesOn(offered.flatMap(({ held }) => held)))),
      maximumAmount: euros(releaseCeiling(total, conditions)),
      maximumAvailableAmount: euros(availableCeiling(cents(amounts.availableAmount), terms)),
      withoutDeductibleVoluntaryPaymentsAmount: euros(total - deductible),
      accountManagerCompanyAmounts: groupsOf(offered, ({ plan }) => plan.manager).map(([code, some]) => ({
        code,
        amount: euros(worthOfAll(some)),
      })),
      // The app knows by itself that a purchase leaves them out.
      excludedMandatoryPaymentsCompartment: release?.id === LEGAL_AGE_CASE,
      compartmentTaxations: groupsOf(options, ({ compartment }) => compartment).map(([type, [first]]) => ({
        type,
        // All that is withheld from the gains.
        contributionsRate: SOCIAL_RATE + (isDeductible(first) ? INCOME_RATE : 0),
        socialContributionsRate: SOCIAL_RATE,
        pfuRate: INCOME_RATE,
        incomeTax: isDeductible(first),
      })),
      // What was deducted from taxes is reported to the tax office when it leaves.
      socialSecurityNumberRequired: deductible > 0,
      retirementLegalAge: terms.legalAge,
      date: portfolio.valuationDay,
    },
    items: groupsOf(options, ({ plan }) => plan).map(([plan, some]) =>
      describePlan(plan, some, portfolio.valuationDay, terms),
    ),
  };
}
