import type { BirthPlace, PostalAddress } from './employee';
import type {
  AccountManagerCompanyCode,
  ControlStatus,
  EmployeeDataKind,
  IdentityDocumentCode,
} from './profile-values';

/** A code and its label. */
export interface CodeAndLabel {
  code: string;
  label: string;
}

export interface BankDetails {
  type: string;
  changeRequest?: { status?: string; actions?: string[] };
  bban?: string;
  ibanCountryCode?: string;
  ibanKey?: string;
  bic?: string;
  bankName?: string;
  country?: { id: string; label: string };
  bankAddress?: { lines: string[] };
  currency?: string;
}

export interface BankDetailsUpdate extends Omit<BankDetails, 'changeRequest' | 'country'> {
  countryId?: string;
}

export interface TaxAddress extends Pick<PostalAddress, 'lines' | 'zipCode' | 'city' | 'country'> {
  taxAddressSameAsAddress?: boolean;
}

export interface BirthInformation {
  date?: string;
  gender?: string;
  givenName?: string;
  place?: BirthPlace;
  socialSecurityNumber?: { value?: string | null; status?: string } | null;
}

/** A choice of the employee: a subscription, or the consent to be signed in at a partner insurer. */
export interface Preference {
  id: string;
  category?: string;
  enabled: boolean;
}

export interface PreferenceUpdate {
  id: string;
  type: 'TOGGLE';
  enabled: boolean;
}

export interface SsoConsent {
  partner: string;
  enable: boolean;
}

export interface SecurePostalMailUpdate {
  type: 'POSTAL_ADDRESS';
  action: 'ABANDONMENT' | 'REMAND';
}

export interface EmployeeCompany {
  id: string;
  label: string;
  organization?: { number: string; label: string; level?: string };
  accountManagerCompanyLabel?: string;
  intermediary?: { id: number; label?: string };
  callCenterPhone?: string;
  isFrench?: boolean;
}

/** An insurance contract that the employee holds with one of the keeper's partners. */
export interface PartnerContract {
  id: string;
  accountManagerCompany?: { code: AccountManagerCompanyCode; label?: string };
  displayableProductCode: string;
  displayableProductLabel: string;
  annuityPension?: unknown;
  compulsoryContributions?: unknown;
  affiliationForm?: { status?: { code: string; availabilityDate?: string; lastUpdate?: string } };
}

export interface PartnerContractDocument {
  id: string;
  type: string;
  code: string;
  date?: string;
  partnerContractId?: string;
  partnerContractLabel?: string;
  _links?: { downloadLink: string }[];
}

/** The possible answers to one question of the regulatory questionnaires. */
export interface KycValues {
  type: EmployeeDataKind;
  values?: CodeAndLabel[];
}

export interface IdentityDocumentCheck {
  status: ControlStatus;
  /** Proves to a later update that the document was accepted. */
  certification?: string;
}

export interface AutomatedDocumentControlRequest {
  documentType: IdentityDocumentCode;
  filenetId: string;
  reason: string;
  requestId?: string | null;
}

export interface AutomatedDocumentControl {
  analysisId?: unknown;
  estimatedAnalysisTime?: unknown;
}

export interface WealthInformation {
  professionCode?: string;
  overallWealthCodes?: string[];
  grossAnnualProfessionalIncomeCode?: string;
  otherGrossAnnualIncomeCode?: string;
  totalWealthAmountCode?: string;
}

/** Warns when the advised and the real distribution of a plan drift apart by more than the threshold. */
export interface RoboAdvisorAlert {
  id: string;
  product?: { id: string };
  /** As a ratio: 5 % is 0.05. */
  threshold: number;
  deactivationDate?: string;
}

export interface RoboAdvisorAlertRequest {
  productId: string;
  threshold: number;
}
