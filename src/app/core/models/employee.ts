import type { EmployeeDataKind, ProfileWarningReason } from './profile-values';
import type { FeatureCode } from './feature-code';
import { ValueOf, valueSet } from './value-set';

/** Why the employee may not use a feature. */
export const DenialReason = valueSet(
  'DECEASED',
  'INSIDER',
  'PAYMENT_OPPOSITION',
  'UNAVAILABLE_FEATURE',
  'WITHDRAWN',
  'OPPOSITION',
);
export type DenialReason = ValueOf<typeof DenialReason>;

/** Who has signed in, as the identity service answers. */
export interface UserConnection {
  /** Company number, "-", and the employee's own numbers. */
  id: string;
  lastConnectionDateTime?: string;
  hasSeveralAccounts?: boolean;
  customTheme?: { visualCode?: string };
}

export interface Authorization {
  featureCode: FeatureCode | (string & {});
  authorized: boolean;
  denialReason?: DenialReason;
}

export interface ProfileWarning {
  reason: ProfileWarningReason;
  /** The lowest comes first. */
  priority?: number;
  data?: { date?: string; featureAvailable?: boolean };
}

export interface ContactEntry {
  type: EmployeeDataKind;
  value: string;
}

export interface BirthCountry {
  id?: string;
  label?: string;
  code?: string;
}

export interface BirthDepartment {
  label?: string;
  code?: string;
}

export interface BirthCity {
  label?: string;
  /** In the national statistics register. */
  inseeCode?: string;
}

export interface BirthPlace {
  country?: BirthCountry;
  department?: BirthDepartment;
  city?: BirthCity;
}

export interface Country {
  id: string;
  label: string;
  code?: string;
}

export interface PostalAddress {
  lines?: string[];
  zipCode?: string;
  city?: string;
  country?: Country;
  status?: string;
  /** A move that waits for its confirmation by post. */
  changeRequest?: { status?: string; actions: string[]; creationDate?: string; address?: PostalAddress };
}

/** The signed-in employee's record, held as received. */
export interface UserData {
  civility?: string;
  title?: { code?: string };
  firstName?: string;
  lastName?: string;
  maidenName?: string;
  birthDate?: string;
  birthPlace?: BirthPlace;
  emails?: ContactEntry[];
  phones?: ContactEntry[];
  address?: PostalAddress;
  intermediary?: { id: number; label?: string };
  callCenterPhone?: string;
  serverCode?: string;
  companyLabel?: string;
  organizationLabel?: string;
  accountManagerCompanylabel?: string;
  /** Agrees to take part in polls. */
  polls?: boolean;
  /** The question alone; the answer stays with the identity service. */
  secretQuestion?: string;
  /** Present once the keeper knows that the employee has retired. */
  retirement?: { date?: string };
}

/** The fields to change, and nothing else. */
export interface EmployeeUpdate {
  addressStatus?: 'VALID';
  personalEmail?: string;
  rescueEmail?: string;
}

/** A new postal or tax address. One equal to the postal address is sent as `taxAddressSameAsAddress` alone. */
export interface AddressLines {
  lines: string[];
  zipCode?: string;
  city?: string;
  countryId?: string;
  taxAddressSameAsAddress?: boolean;
}
