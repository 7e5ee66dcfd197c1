import type { Country } from './employee';

/** A country with what a bank account there needs. */
export interface CountryRecord extends Country {
  code: string;
  bankSetting?: {
    euroMandatory: boolean;
    /** The kinds of account details offered, the usual one first. */
    accountFormats?: string[];
  };
}

export interface Currency {
  code: string;
  label: string;
}

/** A French department or town, by its official number. */
export interface FrenchPlace {
  id: string;
  label: string;
}

export interface IdentityDocument {
  /** "NATIONAL_IDENTITY_CARD", "PASSPORT" or "RESIDENCE_PERMIT". */
  type: string;
  /** Two when both sides are needed. */
  defaultNumberOfFiles: number;
}

/** A rate of the past, in percent. */
export interface ArchiveTax {
  startDate?: string;
  endDate?: string;
  type: 'SOCIAL_CONTRIBUTIONS' | 'INCOME_TAXES';
  rate: number;
}

export interface Website {
  id: string;
  url: string;
}

export interface LanguageRecord {
  code: string;
  label: string;
}

/** A street or a town of the public address search. */
export interface FoundAddress {
  label: string;
  /** House number and street. */
  name: string;
  postcode: string;
  city: string;
  /** Department and region. */
  context: string;
  street?: string;
  housenumber?: string;
}

export interface AddressSearchAnswer {
  features?: { properties: FoundAddress }[];
}
