import type { Mandate } from '@core/models/payment';
import type { PaymentModeType } from './investment-values';

export type MandateVm = Pick<
  Mandate,
  'id' | 'bban' | 'bic' | 'validityStartDate' | 'unusableForInvestment' | 'pdfUrl'
>;

export interface BankCardVm {
  id: string;
  cardNumber: string;
  effectiveBrand?: string;
  /** "3/27" */
  expirationDate: string;
  isExpired: boolean;
  label?: string;
  /** The registered icon of a known brand. */
  icon?: string;
  /** Address of the picture for any other brand. */
  defaultIcon: string;
}

/** A saved card in the list of cards to delete. */
export interface BankCardOption {
  bankCard: BankCardVm;
  checked: boolean;
}

export interface PaymentModeSelection {
  mode: PaymentModeType;
  /** None: a new card, typed into the vendor's form. */
  bankCard?: BankCardVm | null;
  /** None: a new mandate. */
  mandate?: MandateVm | null;
  /** False when the mode comes from an existing recurring payment. */
  creation?: boolean;
}

export interface AvailablePaymentMode {
  bankCardPaymentMode: PaymentModeSelection | null;
  mandatePaymentMode: PaymentModeSelection | null;
}

export interface PaymentModeOptions {
  hasPaymentModeMoreThanOneOption: boolean;
  hasOneOptionBankCard: boolean;
  hasOneOptionWithdrawal: boolean;
  availablePaymentMode: AvailablePaymentMode;
}

export interface MandateUserData {
  firstName?: string;
  lastName?: string;
  companyName?: string;
  employeeId?: string;
  city?: string;
  country?: string;
  addressLabel?: string;
  zipCode?: string;
}

/** The mandate being created or changed. A new one has no account fields until its form was read. */
export interface MandateFormData {
  /** Null for a new mandate. */
  mandateId: string | null;
  userData: MandateUserData;
  iban?: string;
  ibanContryCode?: string;
  /** The two check digits. */
  ibanKey?: string;
  bban?: string;
  bic?: string;
  /** The consent box; never sent. */
  userAccepted?: boolean;
}
