import { ValueOf, valueSet } from '@core/models/value-set';

const TYPES = valueSet('IBAN', 'ACCOUNT_NUMBER_WITH_BIC', 'ACCOUNT_NUMBER', 'UNKNOWN');
const STATUSES = valueSet('NO_REQUEST', 'ONGOING', 'UNKNOWN');
const ACTIONS = valueSet('ABANDON', 'RESEND', 'UNKNOWN');

const parserOf =
  <T extends string>(values: Readonly<Record<T, T>>) =>
  (text?: string | null): T | 'UNKNOWN' =>
    Object.values<T>(values).find((value) => value === text) ?? 'UNKNOWN';

export type BankDetailsType = ValueOf<typeof TYPES>;
export const BankDetailsType = {
  ...TYPES,
  parse: parserOf(TYPES),
  /** Ignores letter case, for the account formats of a country. */
  fromString: (text?: string | null): BankDetailsType => parserOf(TYPES)(text?.toUpperCase()),
};

export type ChangeRequestStatus = ValueOf<typeof STATUSES>;
export const ChangeRequestStatus = { ...STATUSES, parse: parserOf(STATUSES) };

export type BankDetailsChangeRequestAction = ValueOf<typeof ACTIONS>;
export const BankDetailsChangeRequestAction = { ...ACTIONS, parse: parserOf(ACTIONS) };

export interface BankDetailsChangeRequestVM {
  status: ChangeRequestStatus;
  actions: BankDetailsChangeRequestAction[];
}

export interface BankVM {
  name?: string;
  /** The country's id. */
  country?: string;
  countryLabel?: string;
  address?: string[];
}

export interface BankDetailsVM {
  type: BankDetailsType;
  changeRequest: BankDetailsChangeRequestVM;
  /** An IBAN from its fifth character on. */
  bban?: string;
  /** The first four characters of an IBAN: country code and check digits. */
  ibanKey: string;
  bic?: string;
  accountNumber?: string;
  bank: BankVM;
  currency?: string;
}
