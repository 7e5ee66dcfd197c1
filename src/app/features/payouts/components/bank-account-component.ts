/*
 * Shows a bank account as labelled rows, where the account type decides which fields appear and
 * under which labels.
 */
import { Component, computed, input } from '@angular/core';
import type { PaymentMethodBankAccountVm } from '../models/payment-methods';
import { PayoutDetail, PayoutDetails } from './payout-details';

const LABELS = 'component.payment-methods.transfer';

@Component({
  selector: 'app-bank-account-component',
  imports: [PayoutDetails],
  template: '<app-payout-details [details]="details()" />',
})
export class BankAccountComponent {
  readonly bankAccount = input.required<PaymentMethodBankAccountVm>();

  /**
   * `bban` is printed as it comes, since the resolver has already formatted it.
   */
  protected readonly details = computed((): PayoutDetail[] => {
    const { type, bban, bic, ibanCountryCode, ibanKey, bankName } = this.bankAccount();
    switch (type) {
      // The country code and the key have rows of their own, apart from the rest of the number.
      case 'IBAN':
        return [
          [`${LABELS}.iban-country-code`, ibanCountryCode],
          [`${LABELS}.iban-key`, ibanKey],
          [`${LABELS}.iban`, bban],
          [`${LABELS}.bic`, bic],
        ];
      case 'ACCOUNT_NUMBER_WITH_BIC':
        return [
          [`${LABELS}.account-number`, bban],
          [`${LABELS}.bic-swift`, bic],
        ];
      case 'ACCOUNT_NUMBER':
        return [
          [`${LABELS}.account-number`, bban],
          [`${LABELS}.bank-name`, bankName],
        ];
      // `type` is a plain string, so an unknown one has to be expected: it gives no rows.
      default:
        return [];
    }
  });
}
