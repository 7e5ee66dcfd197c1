/*
 * Declares the closed lists of strings that classify savings, each paired with a union type of the
 * same name, and passes on the period unit of the funds under a second name.
 */
import { ValueOf, valueSet } from './value-set';

/** Alias of `InvestmentPeriodUnit`. */
export { InvestmentPeriodUnit as SavingPeriodUnit } from './fund-values';

export const SavingFamily = valueSet('PEE', 'PERCO', 'UNKNOWN', 'PER');
export type SavingFamily = ValueOf<typeof SavingFamily>;

export const BcaInterestMode = valueSet('CAPITALIZATION', 'DISTRIBUTION');
export type BcaInterestMode = ValueOf<typeof BcaInterestMode>;

/**
 * Types compartments as well as single funds, so groupings and kinds of investment stand side by
 * side.
 */
export const CompositionGroup = valueSet(
  'FUND',
  'BCA',
  'ASSET_CLASS',
  'INDEX',
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  'PEE_INVESTMENTS',
  'PERCO_INVESTMENTS',
  'PER_INVESTMENTS',
  'ALLOWABLE_PAYMENTS',
  'VOLUNTARY_INVESTMENT',
  'DIRECTED_SCHEME',
  'FCP',
  'CCB',
  'UC',
  'FONDS_EURO',
  'ACTIONS_DIRECTS',
  'GENERIC',
);
export type CompositionGroup = ValueOf<typeof CompositionGroup>;
