/*
 * Fixes the words for payments, their states and the plans and schemes they go into. Each set is a
 * constant and a type of the same name, and `payment.ts` builds its shapes from the types. Some
 * words occur in more than one set, so a word alone does not tell which set it came from.
 */
import { ValueOf, valueSet } from './value-set';

/**
 * Joins several vocabularies, which `payment.ts` cuts apart with `Extract`: the type of a demand
 * by mandate is `ONE_TIME` or `RECURRING`. `Extract` drops a word it cannot find without an error,
 * so removing one here quietly narrows those types.
 */
export const InvestmentCode = valueSet(
  'ALL',
  'ONE_TIME',
  'RECURRING',
  'BCA',
  'FUND',
  'DIRECTED_SCHEME',
  'ART83',
  'TIME_SAVING_ACCOUNT_NO_DAY_NO_AMOUNT',
  'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT',
  'TIME_SAVING_ACCOUNT_WITH_DAYS_NO_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_AND_AMOUNT',
  'RESTING_DAYS_WITH_DAYS_NO_AMOUNT',
  'RESTING_DAYS_NO_DAY_NO_AMOUNT',
  'GROSS',
  'NET',
);
export type InvestmentCode = ValueOf<typeof InvestmentCode>;

/**
 * `CANCELED` and `CANCELLED` are separate members: a comparison with one does not match the other.
 */
export const InvestmentDemandStatus = valueSet(
  'SAVED',
  'CANCELED',
  'REFUSED',
  'INVESTED',
  'IN_PROGRESS',
  'UNDER_REVIEW',
  'SUSPENDED',
  'WAITING_FOR_VALUE',
  'WAITING_FOR_COVERAGE',
  'ADDITIONAL_INVESTMENT_IN_PROGRESS',
  'NO_CONTRIBUTION',
  'PRODUCT_CONTRIBUTION',
  'MUTUAL_CONTRIBUTION',
  'INTERROGATION_IN_PROGRESS',
  'WAITING_FOR_INVESTMENT',
  'CLOSED',
  'ABSENT',
  'CREATED',
  'DELETED',
  'CANCELLED',
);
export type InvestmentDemandStatus = ValueOf<typeof InvestmentDemandStatus>;

/**
 * `WithdrawalInvestmentDemand.actions` pairs each action with an `enabled` flag, so being listed
 * does not mean being allowed.
 */
export const InvestmentDetailAction = valueSet(
  'DOWNLOAD_MANDATE',
  'DELETE_PAYMENT',
  'SUSPEND_PAYMENT',
  'RESUME_PAYMENT',
  'CHANGE_BANK_DETAILS',
  'CHANGE_PAYMENT',
);
export type InvestmentDetailAction = ValueOf<typeof InvestmentDetailAction>;

export const PaymentMode = valueSet('BANK_CARD', 'BANK_WITHDRAWAL');
export type PaymentMode = ValueOf<typeof PaymentMode>;

/**
 * `NONE` is a value of its own; where the field is optional, absence is a further case.
 */
export const TaxDeductibility = valueSet('NONE', 'STANDARD', 'MADELIN_LAW');
export type TaxDeductibility = ValueOf<typeof TaxDeductibility>;

/**
 * These three words are also in `InvestmentDemandStatus`, so the compiler accepts a ceiling type
 * where such a status is expected.
 */
export const EmployerContributionCeilingType = valueSet(
  'NO_CONTRIBUTION',
  'MUTUAL_CONTRIBUTION',
  'PRODUCT_CONTRIBUTION',
);
export type EmployerContributionCeilingType = ValueOf<typeof EmployerContributionCeilingType>;

/**
 * Lists the codes of `AccountManagerCompanyCode` beside plan codes, so it cannot stand in for
 * `ProductFamily`.
 */
export const ContributionSimulationProductCode = valueSet(
  'KVO',
  'BRQ',
  'BRV',
  'MUTUAL',
  'PEE',
  'PEI',
  'PERCO',
  'PERCOI',
);
export type ContributionSimulationProductCode = ValueOf<typeof ContributionSimulationProductCode>;

export const ProductFamily = valueSet('PEE', 'PER', 'ART83');
export type ProductFamily = ValueOf<typeof ProductFamily>;

export const DirectedSchemeManagementType = valueSet(
  'HORIZON',
  'EXCLUSIVE',
  'OPEN',
  'SEMI_OPEN',
  'CLASSIC',
  'GUARANTEED',
  'PROFILED',
);
export type DirectedSchemeManagementType = ValueOf<typeof DirectedSchemeManagementType>;

export const DirectedSchemeSubtype = valueSet('GRID', 'HORIZON', 'GENERATIONAL_FUND', 'THIRD_PARTY');
export type DirectedSchemeSubtype = ValueOf<typeof DirectedSchemeSubtype>;
