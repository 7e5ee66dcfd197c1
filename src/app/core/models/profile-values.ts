/*
 * Fixes the words for an employee's profile: account keepers, identity documents, warnings,
 * outcomes of checks and kinds of data. The shapes in `employee.ts` and `employee-details.ts` take
 * their field types from here, so a changed word reaches both.
 */
import { ValueOf, valueSet } from './value-set';

/**
 * A set of one word, the same that `EmployeeUpdate.addressStatus` takes: an update can mark an
 * address as valid, not as invalid.
 */
export const AddressStatus = valueSet('VALID');
export type AddressStatus = ValueOf<typeof AddressStatus>;

/** Who keeps an account or a plan: the keeper itself, or one of its two partner insurers. */
export const AccountManagerCompanyCode = valueSet('KVO', 'BRQ', 'BRV');
export type AccountManagerCompanyCode = ValueOf<typeof AccountManagerCompanyCode>;

export const IdentityDocumentCode = valueSet(
  'NATIONAL_IDENTITY_CARD',
  'PASSPORT',
  'RESIDENCE_PERMIT',
  'NOTICE_OF_RETIREMENT',
  'CAREER_STATEMENT',
);
export type IdentityDocumentCode = ValueOf<typeof IdentityDocumentCode>;

/**
 * The order of this list ranks nothing; `ProfileWarning.priority` decides which warning comes
 * first.
 */
export const ProfileWarningReason = valueSet(
  'NO_RESCUE_EMAIL',
  'INVALID_RESCUE_MAIL',
  'PAYMENT',
  'PERSONAL_DATA',
  'OTP_MOBILE_POSTED',
  'NO_MOBILE_NUMBER',
  'INVALID_ADDRESS',
  'INVALID_ADDRESS_ASSUMED',
  'NO_BANK_DETAIL',
  'PREFERENCE_OPTIONS',
  'TAX_INFORMATIONS',
  'OUTDATED_PASSWORD',
  'UNCONFIRMED_EMAIL',
  'INVALID_EMAIL',
  'KYC',
  'WEALTH',
  'KYC_MANDATORY',
  'MISSING_BIRTH_INFORMATION',
  'NO_SSO_BRQ_CONSENT',
  'NO_SSO_BREVALT_CONSENT',
  'BIRTH_INFORMATION_CERTIFICATION',
  'REQUIRED_PERIODIC_CONTROL',
);
export type ProfileWarningReason = ValueOf<typeof ProfileWarningReason>;

/**
 * `OK` and `KO` come bare or with `_AUTO` or `_MANUAL`, so a test for `OK` alone misses `OK_AUTO`.
 */
export const ControlStatus = valueSet(
  'SUCCESS',
  'ERROR',
  'VALID',
  'INVALID',
  'UNKNOWN',
  'NO_REQUEST',
  'ONGOING',
  'OK',
  'OK_AUTO',
  'OK_MANUAL',
  'KO_AUTO',
  'KO_MANUAL',
  'KO',
  'PENDING',
);
export type ControlStatus = ValueOf<typeof ControlStatus>;

/**
 * Serves contact entries and regulatory questions alike, so each use meets only part of the set.
 * `PreferenceUpdate` and `SecurePostalMailUpdate` spell `TOGGLE` and `POSTAL_ADDRESS` as literals
 * of their own, which a renaming here would not reach.
 */
export const EmployeeDataKind = valueSet(
  'PROFIT_SHARING',
  'OPERATION',
  'DOCUMENT',
  'PROOF_OF_IDENTITY',
  'NATIONAL_IDENTITY_CARD',
  'PASSPORT',
  'RESIDENCE_PERMIT',
  'PROFESSION',
  'GROSS_ANNUAL_PROFESSIONAL_INCOME',
  'OTHER_GROSS_ANNUAL_INCOME',
  'OVERALL_WEALTH',
  'TOTAL_WEALTH_AMOUNT',
  'PAYMENT_ORIGIN',
  'IBAN',
  'ACCOUNT_NUMBER_WITH_BIC',
  'ACCOUNT_NUMBER',
  'UNKNOWN',
  'PERSONAL',
  'COMPANY',
  'RESCUE',
  'BANK_ACCOUNT',
  'POSTAL_ADDRESS',
  'TOGGLE',
);
export type EmployeeDataKind = ValueOf<typeof EmployeeDataKind>;
