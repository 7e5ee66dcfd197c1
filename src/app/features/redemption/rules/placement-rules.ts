/*
 * Works out how much of the savings a demand asks for, and whether that is none, part or all of
 * them. The amount of a single option is the base: compartments, plans and lists of plans flatten
 * to their options and add these up. The checks for a whole or partial placement compare the same
 * amount with the option's reference amount. The toggle and reset functions change the entries
 * that the other functions read, so results must be asked for again after them.
 */
import { Decimal } from 'decimal.js';
import { isNotNil, sumBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { RedemptionUnitType } from '@core/models/redemption-values';
import type {
  RedeemableSavingCompartment as Compartment,
  RedeemableInvestmentOption as Option,
  RedeemableSaving as Saving,
} from '../models/redeemable-savings';
import { INVESTMENT_OPTION_LIMIT } from './constants';
import { compartmentsOf, isDeductible, optionsOf } from './savings-tree';

/**
 * Null, undefined, 0 and negative entries all count as not asked; the type guard lets callers use
 * the value as a number.
 */
const isPositive = (value: number | null | undefined): value is number => isNotNil(value) && value > 0;

/** In euros. An option that is asked both ways counts its euros only. */
export function getAskedAmountForInvestmentOption(option: Option): number {
  const { askedAmount, askedUnits } = option;
  // Euros of 0 or null fall through to the units: 3 units at 10 euros beside 0 euros count as 30.
  if (option.amountAllocation && isPositive(askedAmount)) return askedAmount;
  if (!option.unitAllocation || !isPositive(askedUnits)) return 0;
  // The keeper rounds a holding to cents: the product of all its units could exceed it.
  if (askedUnits === option.referenceUnits) return option.referenceAmount;
  // Decimal keeps the product exact, without rounding it to cents: 3.123 units at 12.34 give
  // 38.53782.
  return Decimal.mul(askedUnits, option.lastValue).toNumber();
}

const askedOn = (options: readonly Option[]): number =>
  AmountHelper.sum(options.map(getAskedAmountForInvestmentOption));

export const getAskedAmountForCompartment = (compartment?: Compartment): number =>
  askedOn(compartment?.investmentOptions ?? []);

export const getAskedAmountForRedeemableSaving = (saving?: Saving): number =>
  saving ? askedOn(optionsOf([saving])) : 0;

/**
 * The overloads spare a caller with a certain list the undefined case; a list that is not there
 * gives undefined, not 0.
 */
export function getAskedAmountForRedeemableSavings(savings: readonly Saving[]): number;
export function getAskedAmountForRedeemableSavings(savings?: readonly Saving[]): number | undefined;
export function getAskedAmountForRedeemableSavings(savings?: readonly Saving[]): number | undefined {
  return savings && askedOn(optionsOf(savings));
}

export const getAskedAmountOfDeductibleVoluntaryPayments = (savings: readonly Saving[]): number =>
  AmountHelper.sum(compartmentsOf(savings).filter(isDeductible).map(getAskedAmountForCompartment));

/**
 * Looks at the entries alone, not at whether the option allows that way of asking.
 */
export const isOptionFilled = ({ askedAmount, askedUnits }: Option): boolean =>
  isPositive(askedAmount) || isPositive(askedUnits);

export const getFilledOptionCountForCompartment = ({ investmentOptions }: Compartment): number =>
  investmentOptions.filter(isOptionFilled).length;

export const getFilledOptionCountForRedeemableSaving = (
  { compartments }: Saving,
  excludedCompartmentIds: readonly string[] = [],
): number =>
  sumBy(
    compartments.filter(({ id }) => !excludedCompartmentIds.includes(id)),
    getFilledOptionCountForCompartment,
  );

/**
 * Undefined when there are no savings to count, so that callers can tell this from a count of 0.
 */
export const getFilledOptionCountForRedeemableSavings = (
  savings?: readonly Saving[],
  excludedSavingIds: readonly string[] = [],
): number | undefined =>
  savings &&
  optionsOf(savings.filter(({ id }) => !excludedSavingIds.includes(id))).filter(isOptionFilled).length;

export const getTotalOptionCountForCompartment = ({ investmentOptions }: Compartment): number =>
  investmentOptions.length;

export const getTotalOptionCountForRedeemableSaving = (saving: Saving): number => optionsOf([saving]).length;

/**
 * True from the limit itself: 39 is still below it, 40 has reached it.
 */
export const isFilledOptionLimitReached = (count: number): boolean => count >= INVESTMENT_OPTION_LIMIT;

/**
 * The entry is tested first, since an untouched option with a reference amount of 0 would
 * otherwise compare 0 with 0 and count as placed.
 */
export const isTotalOfAvailableSavingsForOptionPlaced = (option: Option): boolean =>
  (!!option.askedUnits || !!option.askedAmount) &&
  getAskedAmountForInvestmentOption(option) === option.referenceAmount;

export const isTotalOfAvailableSavingsForCompartmentPlaced = (compartment?: Compartment): boolean =>
  !!compartment?.investmentOptions.every(isTotalOfAvailableSavingsForOptionPlaced);

/**
 * The length is checked because every() is true on an empty list, which would make a plan without
 * compartments look fully placed.
 */
export const isTotalOfAvailableSavingsForRedeemableSavingPlaced = (saving?: Saving): boolean =>
  !!saving?.compartments.length && saving.compartments.every(isTotalOfAvailableSavingsForCompartmentPlaced);

/**
 * Both bounds are strict: of 600 euros, 599.99 is a part, while 600 and 600.01 are not.
 */
export function isPartOfAvailableSavingsForOptionPlaced(option: Option): boolean {
  const asked = getAskedAmountForInvestmentOption(option);
  return asked > 0 && asked < option.referenceAmount;
}

/**
 * The second test catches what no single option shows: one option asked in full beside one left
 * empty is a part of the whole.
 */
const isPartlyPlaced = (options: readonly Option[]): boolean =>
  options.some(isPartOfAvailableSavingsForOptionPlaced) ||
  (options.some(isOptionFilled) && !options.every(isOptionFilled));

export const isPartOfAvailableSavingsForCompartmentPlaced = (compartment?: Compartment): boolean =>
  isPartlyPlaced(compartment?.investmentOptions ?? []);

export const isPartOfAvailableSavingsForRedeemableSavingPlaced = (saving?: Saving): boolean =>
  !!saving && isPartlyPlaced(optionsOf([saving]));

/**
 * The nil check keeps missing units from matching missing reference units. Asking 0 euros of an
 * option that holds 0 counts as total here.
 */
export const isTotalPlacement = ({
  askedUnits,
  askedAmount,
  referenceUnits,
  referenceAmount,
}: Option): boolean =>
  (isNotNil(askedUnits) && askedUnits === referenceUnits) || askedAmount === referenceAmount;

export const isUnitPlacement = ({ askedUnits, askedAmount }: Option): boolean =>
  isNotNil(askedUnits) && !askedAmount;

/**
 * Total is tested first, as a full entry would also fit one of the other two; an option with no
 * entry ends as 'AMOUNT'.
 */
export function getAllocationUnitType(option: Option): RedemptionUnitType {
  if (isTotalPlacement(option)) return 'TOTAL';
  return isUnitPlacement(option) ? 'UNIT' : 'AMOUNT';
}

// The five functions below write into their argument: give them a copy, never the store's tree.

export function toggleSelectAllSavingsForOption(selected: boolean, option: Option): void {
  // Where both ways are allowed both entries are filled, and the asked amount then counts the
  // euros only. An entry of a way that is not allowed stays untouched.
  if (option.amountAllocation) option.askedAmount = selected ? option.referenceAmount : undefined;
  if (option.unitAllocation) option.askedUnits = selected ? option.referenceUnits : undefined;
}

export function toggleSelectAllSavingsForCompartment(selected: boolean, compartment: Compartment): void {
  for (const option of compartment.investmentOptions) toggleSelectAllSavingsForOption(selected, option);
}

export function toggleSelectAllSavingsForRedeemableSaving(selected: boolean, saving: Saving): void {
  for (const compartment of saving.compartments) toggleSelectAllSavingsForCompartment(selected, compartment);
}

export function resetAmount(option: Option): void {
  if (option.amountAllocation) option.askedAmount = undefined;
}

export function resetUnits(option: Option): void {
  if (option.unitAllocation) option.askedUnits = undefined;
}

/**
 * The suffixes keep the controls of one option apart, as all three ids start with the same option
 * id.
 */
export const getAmountControlId = (optionId: string): string => `${optionId}#amount`;
export const getFloorValueControlId = (optionId: string): string => `${optionId}#floorValue`;
export const getUnitControlId = (optionId: string): string => `${optionId}#unit`;
