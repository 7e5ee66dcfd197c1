/*
 * Each value set here exists twice under one name: as an object for code that compares, such as
 * `TransferStatus.SAVED === 'SAVED'`, and as the union of its strings for the models to use as a
 * field type. Adding a string to the `valueSet` call extends both at once.
 */
import { ValueOf, valueSet } from './value-set';

export const TransferKind = valueSet(
  'ARBITRATION',
  'TRANSFER',
  'RELOCKIN',
  'REALLOCATION',
  'MERGER',
  'COLLECTIVE_TRANSFER',
);
export type TransferKind = ValueOf<typeof TransferKind>;

export const TransferStatus = valueSet('SAVED', 'IN_PROGRESS', 'DELETED', 'DELETE_IN_PROGRESS', 'COMPLETED');
export type TransferStatus = ValueOf<typeof TransferStatus>;

/**
 * Not a subset of TransferKind: 'RELOCKIN' is in both, 'ARBITRATION_TRANSFER' only here, so the
 * two types can't be swapped.
 */
export const RelockingKind = valueSet('RELOCKIN', 'ARBITRATION_TRANSFER');
export type RelockingKind = ValueOf<typeof RelockingKind>;

export const InvestmentOptionType = valueSet('BCA', 'FUND', 'DIRECTED_SCHEME');
export type InvestmentOptionType = ValueOf<typeof InvestmentOptionType>;

/**
 * Repeats the members of InvestmentOptionType and TransferKind by hand, so a value added there
 * does not appear here. Models narrow this set with `Extract`, which silently drops a name that is
 * no longer in it.
 */
export const TransferCode = valueSet(
  'INTERNAL',
  'EXTERNAL',
  'BOTH',
  'AMOUNT',
  'PERCENTAGE',
  'UNIT',
  'EMPLOYEE_SAVINGS',
  'PER_INVESTMENTS',
  'ALLOWABLE_PAYMENTS',
  'COMPULSORY_CONTRIBUTIONS',
  'UNKNOWN',
  'BCA',
  'FUND',
  'DIRECTED_SCHEME',
  'ARBITRATION',
  'TRANSFER',
  'RELOCKIN',
  'REALLOCATION',
  'MERGER',
  'COLLECTIVE_TRANSFER',
);
export type TransferCode = ValueOf<typeof TransferCode>;

export const ConsolidationProductFamily = valueSet('PER', 'PERCO', 'PEE', 'ART83', 'OTHER');
export type ConsolidationProductFamily = ValueOf<typeof ConsolidationProductFamily>;

/** The situation that decides which documents are needed. */
export const ConsolidationDocumentContext = valueSet(
  'DEFAULT',
  'ART83_TERMINATION_OF_COMPANY_CONTRACT',
  'ART83_TERMINATION_OF_EMPLOYMENT_CONTRACT',
);
export type ConsolidationDocumentContext = ValueOf<typeof ConsolidationDocumentContext>;

export const ConsolidationDocumentType = valueSet(
  'RECEIVER_ACCOUNT_MANAGER_CONSOLIDATION_FORM',
  'ISSUING_ACCOUNT_MANAGER_LAST_STATEMENT',
  'PROOF_OF_IDENTITY_DOCUMENT',
  'TERMINATION_OF_EMPLOYMENT_CONTRACT',
);
export type ConsolidationDocumentType = ValueOf<typeof ConsolidationDocumentType>;
