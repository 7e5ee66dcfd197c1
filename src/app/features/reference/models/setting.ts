import type { ArchiveTax, Website } from '@core/models/reference-data';
import { ValueOf, valueSet } from '@core/models/value-set';

export const FRANCE_COUNTRY_ID = '001';

export const SettingKind = valueSet(
  'SOCIAL_CONTRIBUTIONS',
  'INCOME_TAXES',
  'NATIONAL_IDENTITY_CARD',
  'PASSPORT',
  'RESIDENCE_PERMIT',
  'MAIN',
  'SECONDARY',
);
export type SettingKind = ValueOf<typeof SettingKind>;

export type ArchiveTaxVm = ArchiveTax;

export interface ArchiveTaxesVm {
  items: ArchiveTaxVm[];
}

export interface BankSetting {
  /** An account in this country must be in euros. */
  euroMandatory: boolean;
  /** The kinds of account details offered, the default first. */
  accountFormats: string[];
}

export interface CountryVM {
  id: string;
  label: string;
  code?: string;
  bankSetting?: BankSetting;
}

export interface BirthDepartmentVM {
  name: string;
  code: string;
  /** Code and name: "75 Paris". */
  label: string;
}

export interface BirthCityVM {
  name: string;
  /** Only French cities have one. */
  inseeCode?: string;
}

export interface CustomerKnowledgeOption {
  code: string;
  label: string;
  translatedLabel: string;
  /** HTML; payment origins only. */
  description?: string;
}

/** The answers offered to each question of the regulatory questionnaires. */
export interface CustomerKnowledgeRepositories {
  professionList: CustomerKnowledgeOption[];
  grossAnnualProfessionalIncome: CustomerKnowledgeOption[];
  otherGainList: CustomerKnowledgeOption[];
  overallWealth: CustomerKnowledgeOption[];
  totalWealthAmount: CustomerKnowledgeOption[];
  paymentOrigin: CustomerKnowledgeOption[];
}

/** The labels are translation keys. */
export interface IdentityDocumentUploadOptions {
  allowRectoVersoUploadSeparately: boolean;
  rectoLabel: string;
  versoLabel: string;
  rectoVersoLabel: string;
  mobileRectoLabel: string;
  mobileRectoVersoLabel: string;
}

export interface IdentityDocumentOption {
  readonly type: string;
  readonly defaultNumberOfFiles: number;
  /** Translated; empty for an unknown type. */
  readonly label: string;
  readonly uploadOptions: IdentityDocumentUploadOptions;
}

export interface WebsiteLinks {
  youtube?: Website;
  linkedin?: Website;
  twitter?: Website;
  paldor?: Website;
}
