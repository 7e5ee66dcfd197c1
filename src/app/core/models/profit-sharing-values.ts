/*
 * Fixes the words for profit sharing and ranks three of the sets. The sets give the allowed types,
 * replies, option kinds, choices and input modes; the three tables at the end map a word to a
 * number for sorting. The tables are typed by the sets, so the two have to change together.
 */
import { ValueOf, valueSet } from './value-set';

/**
 * Two families, mandatory and complementary, with the same five endings each, which makes ten
 * words.
 */
export const ProfitSharingType = valueSet(
  'MANDATORY_PROFIT_SHARING_COMPLEMENT',
  'MANDATORY_PROFIT_SHARING_SUPPLEMENT',
  'MANDATORY_PROFIT_SHARING_PRIMEEXCEP',
  'MANDATORY_PROFIT_SHARING_ADVANCE',
  'MANDATORY_PROFIT_SHARING_BALANCE',
  'COMPLEMENTARY_PROFIT_SHARING_COMPLEMENT',
  'COMPLEMENTARY_PROFIT_SHARING_SUPPLEMENT',
  'COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP',
  'COMPLEMENTARY_PROFIT_SHARING_ADVANCE',
  'COMPLEMENTARY_PROFIT_SHARING_BALANCE',
);
export type ProfitSharingType = ValueOf<typeof ProfitSharingType>;

export const ProfitSharingReplyType = valueSet(
  'NO_RESPONDED',
  'INVEST_ALL',
  'RECEIVE_ALL',
  'MIXED',
  'PAYMENT_REQUIRED',
  'INVEST_AND_DONATE',
  'RECEIVE_AND_DONATE',
  'MIXED_AND_DONATE',
  'DONATE',
);
export type ProfitSharingReplyType = ValueOf<typeof ProfitSharingReplyType>;

export const ProfitSharingOptionKind = valueSet(
  'MINIMUM',
  'MAXIMUM',
  'MANDATORY',
  'BCA',
  'FUND',
  'DIRECTED_SCHEME',
  'MANDATORY_PROFIT_SHARING',
  'COMPLEMENTARY_PROFIT_SHARING',
);
export type ProfitSharingOptionKind = ValueOf<typeof ProfitSharingOptionKind>;

export const ProfitSharingAllocationChoice = valueSet(
  'PAYMENT_ONLY',
  'INVESTMENT_ONLY',
  'PAYMENT_AND_INVESTMENT',
  'PAYMENT_ONLY_OR_INVESTMENT_ONLY',
);
export type ProfitSharingAllocationChoice = ValueOf<typeof ProfitSharingAllocationChoice>;

export const ProfitSharingInputMode = valueSet('AMOUNT_ONLY', 'PERCENTAGE_ONLY', 'PERCENTAGE_OR_AMOUNT');
export type ProfitSharingInputMode = ValueOf<typeof ProfitSharingInputMode>;

/**
 * Asks for a rank for every word of `K`: a word added to a set without a rank fails to compile.
 * `Readonly` holds at compile time only.
 */
type Ranks<K extends string> = Readonly<Record<K, number>>;

/**
 * Follows the order of the set. Subtracting ranks sorts upwards: `MIXED` 3 minus `INVEST_ALL` 1
 * gives 2, so `MIXED` comes later.
 */
export const ProfitSharingReplyTypeOrder: Ranks<ProfitSharingReplyType> = {
  NO_RESPONDED: 0,
  INVEST_ALL: 1,
  RECEIVE_ALL: 2,
  MIXED: 3,
  PAYMENT_REQUIRED: 4,
  INVEST_AND_DONATE: 5,
  RECEIVE_AND_DONATE: 6,
  MIXED_AND_DONATE: 7,
  DONATE: 8,
};

/**
 * Departs from the order of the set: `MINIMUM` is declared first but has rank 2, after the two
 * profit-sharing kinds. Sort by this table, not by position in the set.
 */
export const ProfitSharingOptionOrder: Ranks<ProfitSharingOptionKind> = {
  COMPLEMENTARY_PROFIT_SHARING: 0,
  MANDATORY_PROFIT_SHARING: 1,
  MINIMUM: 2,
  MAXIMUM: 3,
  MANDATORY: 4,
  BCA: 5,
  FUND: 6,
  DIRECTED_SCHEME: 7,
};

/**
 * Puts the complementary family first, though the set declares the mandatory one first.
 * `COMPLEMENTARY_PROFIT_SHARING_BALANCE` with 4 thus comes before
 * `MANDATORY_PROFIT_SHARING_COMPLEMENT` with 5. Keep the ranks distinct, since equal ones would
 * leave two types in the order they came in.
 */
export const ProfitSharingTypeOrder: Ranks<ProfitSharingType> = {
  COMPLEMENTARY_PROFIT_SHARING_COMPLEMENT: 0,
  COMPLEMENTARY_PROFIT_SHARING_SUPPLEMENT: 1,
  COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP: 2,
  COMPLEMENTARY_PROFIT_SHARING_ADVANCE: 3,
  COMPLEMENTARY_PROFIT_SHARING_BALANCE: 4,
  MANDATORY_PROFIT_SHARING_COMPLEMENT: 5,
  MANDATORY_PROFIT_SHARING_SUPPLEMENT: 6,
  MANDATORY_PROFIT_SHARING_PRIMEEXCEP: 7,
  MANDATORY_PROFIT_SHARING_ADVANCE: 8,
  MANDATORY_PROFIT_SHARING_BALANCE: 9,
};
