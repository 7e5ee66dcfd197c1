/*
 * Builds the list of options from the ledger and measures them. Holdings that share a plan, a
 * scheme or fund, and a compartment become one option, and each plan with blocked money adds one
 * more. A case of early release then filters that list. Options are never changed afterwards: the
 * available and locked parts are copies under the same id, so the same sums work on a whole option
 * and on a part of it.
 */
import type { RedemptionAllocationCode } from '@core/models/redemption-values';
import type { AppliedValue } from '@core/models/transfer';
import type { Day } from '../../day';
import { excludesMandatoryPayments, type Case } from '../../early-release';
import { groupsOf, sumOf, type Cents, type Units } from '../amounts';
import { FUNDS, unitPriceOf, type Fund } from '../funds';
import type { Holding, Lot, Plan } from '../ledger';
import type { Portfolio } from '../portfolio';

/** What a demand can ask for: a fund, a scheme or a blocked account, in one compartment of one plan. */
export interface Option {
  id: string;
  plan: Plan;
  compartment: RedemptionAllocationCode;
  type: 'FUND' | 'DIRECTED_SCHEME' | 'BCA';
  label: string;
  /** Only of the type FUND. */
  fund?: Fund;
  held: readonly Holding[];
  /** In a blocked account, where nothing is available. */
  blocked: Cents;
}

/**
 * One sum fits all types: an invested option has nothing blocked, and a blocked account has no
 * holdings.
 */
export const worthOfOption = ({ held, blocked }: Option): Cents =>
  sumOf(held, ({ cents }) => cents) + blocked;
export const worthOfAll = (options: readonly Option[]): Cents => sumOf(options, worthOfOption);
export const unitsOf = ({ held }: Option): Units => sumOf(held, ({ units }) => units);
export const isDeductible = ({ compartment }: Option): boolean =>
  compartment === 'DEDUCTIBLE_VOLUNTARY_PAYMENTS';
export const isAtKeeper = ({ plan }: Option): boolean => plan.manager === 'KVO';

/**
 * An option with nothing available stays in the list with a worth of zero, so callers that need
 * money have to test for it.
 */
export const availablePart = (option: Option): Option => ({
  ...option,
  held: option.held.filter(({ isAvailable }) => isAvailable),
  blocked: 0,
});
/**
 * Blocked money stays here through the copy, so the available and the locked part add up to the
 * whole option.
 */
export const lockedPart = (option: Option): Option => ({
  ...option,
  held: option.held.filter(({ isAvailable }) => !isAvailable),
});

/**
 * The money fund can only be asked in units, and whatever has no fund only in amounts. TOTAL is
 * not listed because it is accepted before this check.
 */
export const unitTypesOf = ({ fund }: Option): readonly ('AMOUNT' | 'UNIT')[] => {
  if (!fund) return ['AMOUNT'];
  return fund === FUNDS.money ? ['UNIT'] : ['AMOUNT', 'UNIT'];
};

export const lastValueOf = (fund: Fund, date: Day): AppliedValue => ({
  amount: unitPriceOf(fund, date),
  date,
});

/**
 * The order counts: the plan family is tested first, so a PEE lot is EMPTY whatever its origin,
 * and the subcompartment only matters for VVO.
 */
const compartmentOf = ({ plan, origin, subCompartment }: Lot): RedemptionAllocationCode => {
  if (plan.family === 'PEE') return 'EMPTY';
  if (origin === 'VOB') return 'MANDATORY_PAYMENTS';
  if (origin !== 'VVO') return 'EMPLOYEE_SAVINGS_PAYMENTS';
  return subCompartment === 'ALLOWABLE_PAYMENTS'
    ? 'DEDUCTIBLE_VOLUNTARY_PAYMENTS'
    : 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS';
};

/**
 * A scheme takes the place of the fund, so lots in several funds of one scheme fall into one
 * option.
 */
const idOf = ({ lot }: Holding): string =>
  [lot.plan.id, lot.scheme?.id ?? lot.fund.id, compartmentOf(lot)].join('.');

/** An early release opens the plans that its case names; without one, everything is listed. */
export function optionsOf({ ledger, valuationDay, today }: Portfolio, release?: Case): Option[] {
  const invested = groupsOf(ledger.holdingsAt(valuationDay, today), idOf).map(([id, held]): Option => {
    // Any lot can speak for its group, since plan, scheme or fund, and compartment are all part of
    // the id.
    const [{ lot }] = held;
    const { plan, scheme, fund } = lot;
    const kind = scheme
      ? ({ type: 'DIRECTED_SCHEME', label: scheme.label } as const)
      : ({ type: 'FUND', label: fund.label, fund } as const);
    return { id, plan, compartment: compartmentOf(lot), ...kind, held, blocked: 0 };
  });
  const accounts = ledger.plans.flatMap((plan): Option[] => {
    const blocked = ledger.blockedIn(plan);
    const id = `${plan.id}.BCA.EMPTY`;
    return blocked
      ? [{ id, plan, compartment: 'EMPTY', type: 'BCA', label: plan.label, held: [], blocked }]
      : [];
  });
  // A case has to name the family of the plan, and it may still leave out the mandatory payments
  // inside an opened plan.
  const isOpened = ({ plan, compartment }: Option): boolean =>
    !release ||
    (release.plans.includes(plan.family) &&
      !(compartment === 'MANDATORY_PAYMENTS' && excludesMandatoryPayments(release)));
  return [...invested, ...accounts].filter(isOpened);
}
