import type { Observable } from 'rxjs';

/** How money will be paid out, ready to show. An absent field shows nothing. */
export interface PaymentMethodsVm {
  /** Translated; stands above the card. */
  headerText?: string;
  /** A translation key or a translated text. */
  innerText?: string;
  address?: PaymentMethodAddressVm;
  bankAccount?: PaymentMethodBankAccountVm;
  /** Shown only with an address or a bank account. */
  actions?: PaymentMethodAction[];
  alerts?: PaymentMethodAlert[];
  /** Translated footnotes. */
  fees?: string[];
  data: PaymentMethodsData;
}

export interface PaymentMethodsData {
  hasThirdPartyPayment: boolean;
}

export interface PaymentMethodAddressVm {
  lines: string[];
  city?: string;
  zipCode?: string;
  country?: string;
}

export interface PaymentMethodBankAccountVm {
  /** Grouped and masked. */
  bban: string;
  bic?: string;
  ibanCountryCode?: string;
  ibanKey?: string;
  bankName?: string;
  type: string;
}

export interface PaymentMethodAction {
  /** Translation key. */
  label: string;
  icon?: string;
  /** The first value of a returned stream means that the payout methods have changed. */
  onClick: () => Observable<unknown> | undefined;
}

export interface PaymentMethodAlert {
  /** A translation key or a translated text. */
  text: string;
  type: 'info' | 'warning';
  /** A link; the key `text` leads up to it. */
  action?: PaymentMethodAction & { text?: string };
}
