/*
 * Declares the closed lists of strings that describe redemptions and payouts. A list and the union
 * type derived from it share one name, so a single import works both as a value and as a type, and
 * the two change together.
 */
import { ValueOf, valueSet } from './value-set';

/**
 * Plan codes such as "PEE" and stages such as "EXECUTED" share this union, so a field typed with
 * it accepts both kinds.
 */
export const RedemptionCode = valueSet(
  'KVO',
  'BRQ',
  'BRV',
  'RSP',
  'PEE',
  'PERCO',
  'PEI',
  'PERCOI',
  'PELT',
  'PER',
  'INPUT_IN_PROGRESS',
  'SAVED',
  'REVIEWED',
  'UNDER_REVIEW',
  'PENDING_MISSING_DOCUMENT',
  'REQUEST_TO_BE_COMPLETED',
  'COMPLETED',
  'VALIDATED',
  'EXECUTED',
  'PAYMENT_IN_PROGRESS',
  'PENDING_VALUATION',
);
export type RedemptionCode = ValueOf<typeof RedemptionCode>;

export const RedemptionInputMode = valueSet('TOTAL', 'TOTAL_LOCKED', 'QUALIFIED', 'PARTIAL');
export type RedemptionInputMode = ValueOf<typeof RedemptionInputMode>;

export const RedemptionUnitType = valueSet('AMOUNT', 'UNIT', 'TOTAL');
export type RedemptionUnitType = ValueOf<typeof RedemptionUnitType>;

/**
 * Typed on compartments, on their options and on the price of an underlying share, so a switch
 * over one of these fields meets codes that belong to the others.
 */
export const RedemptionAllocationCode = valueSet(
  'AMOUNT',
  'ALL',
  'UNIT',
  'EMPTY',
  'DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'EMPLOYEE_SAVINGS_PAYMENTS',
  'MANDATORY_PAYMENTS',
  'EMPLOYEE',
  'THIRD_PARTY_PAYMENT',
  'BCA',
  'FUND',
  'DIRECTED_SCHEME',
  'AVAILABLE',
  'LOCKED',
  'CLOSING_PRICE',
  'AVERAGE_PRICE',
  'OPENING_PRICE',
  'NET_ASSET_VALUE',
);
export type RedemptionAllocationCode = ValueOf<typeof RedemptionAllocationCode>;

export const PayoutFamily = valueSet('CHECK', 'TRANSFER');
export type PayoutFamily = ValueOf<typeof PayoutFamily>;

/**
 * Contains both strings of `PayoutFamily`, so a family can be assigned to a method, but "MANDATE"
 * cannot be assigned to a family.
 */
export const PayoutMethod = valueSet(
  'CHECK',
  'FOREIGN_TRANSFER',
  'TRANSFER',
  'MANDATE',
  'FOREIGN_MANDATE',
  'SPECIAL',
  'FOREIGN_CHECK',
  'OTHER',
);
export type PayoutMethod = ValueOf<typeof PayoutMethod>;

export const PaymentMethodsContext = valueSet(
  'MANDATORY',
  'COMPLEMENTARY',
  'REDEMPTION_REQUEST',
  'AVAILABILITY',
);
export type PaymentMethodsContext = ValueOf<typeof PaymentMethodsContext>;

export const PaymentSender = valueSet('VELMORA_QUILLANE', 'COMPANY');
export type PaymentSender = ValueOf<typeof PaymentSender>;
