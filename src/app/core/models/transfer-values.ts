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

export const RelockingKind = valueSet('RELOCKIN', 'ARBITRATION_TRANSFER');
export type RelockingKind = ValueOf<typeof RelockingKind>;

export const InvestmentOptionType = valueSet('BCA', 'FUND', 'DIRECTED_SCHEME');
export type InvestmentOptionType = ValueOf<typeof InvestmentOptionType>;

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
