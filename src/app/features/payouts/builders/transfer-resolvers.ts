/*
 * Describes transfers from the keeper to the employee, in two cases split by whether the enabled
 * method has a bank account. Both share the fee footnote and the text above the card. What the
 * employee is offered depends on two things: whether the channel is self-service and whether a
 * mobile number is known, since the change needs a code sent to it.
 */
import { inject, Injectable } from '@angular/core';
import { FeatureCode } from '@core/models/feature-code';
import type { PaymentMethod } from '@core/models/transaction';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import { EmployeePaymentResolver, modifyAction } from './employee-payment-resolver';
import { asterisksFor, isTransfer } from './keeper-payment-resolver';
import type { PaymentMethodList } from './payment-method-list';
import type { ResolvedPayout } from './payment-method-resolver';

abstract class EmployeeTransferResolver extends EmployeePaymentResolver {
  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && isTransfer(enabled);
  }

  /**
   * An enabled transfer at 1.50 beside another at 2.00 gives one footnote with 2.00. An enabled
   * fee of 0 still gives a footnote, but a missing one gives none, whatever the others cost.
   */
  protected getFees(list: PaymentMethodList): string[] | undefined {
    if (!list.getEnabled().administrativeFees) return undefined;
    return [this.getTransferFeesText(this.getMaxTaxAmountFeesFromFamily(list, 'TRANSFER'), 1)];
  }
}

@Injectable({ providedIn: 'root' })
export class TransferWithoutBankAccountResolver extends EmployeeTransferResolver {
  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && !enabled.bankAccount;
  }

  resolve(list: PaymentMethodList): ResolvedPayout {
    // An empty answer hides the whole payout, as the employee has nothing to do here.
    if (list.getEnabled().bankAccountModificationChannel !== 'SELF_SERVICE') return {};
    const fees = this.getFees(list);
    const asterisks = asterisksFor(fees);
    const headerText = this.text('transfer.header-text', { asterisks });
    if (this.user.hasMobileNumber()) return { headerText, alerts: [this.wantTransferAlert(asterisks)], fees };
    // Reached only without a mobile number. An employee who has no right to add one could not
    // follow the advice, so nothing is shown.
    if (!this.user.isAuthorized(FeatureCode.EP_OP_MOBILE)) return {};
    return { headerText, innerText: this.noMobileText(asterisks), fees };
  }
}

@Injectable({ providedIn: 'root' })
export class TransferWithBankAccountResolver extends EmployeeTransferResolver {
  private readonly iban = inject(IbanFormatterPipe);

  override canHandle(enabled: PaymentMethod): boolean {
    return super.canHandle(enabled) && !!enabled.bankAccount;
  }

  resolve(list: PaymentMethodList): ResolvedPayout {
    const { bankAccount: account, bankAccountModificationChannel } = list.getEnabled();
    const isSelfService = bankAccountModificationChannel === 'SELF_SERVICE';
    const hasMobile = this.user.hasMobileNumber();
    const fees = this.getFees(list);
    const asterisks = asterisksFor(fees);
    // The account is shown in any case. Self-service with a mobile number adds the modify button,
    // self-service without one adds the notice instead, and any other channel adds neither.
    return {
      headerText: this.text('transfer.header-text', { asterisks }),
      bankAccount: account && {
        bban: this.iban.transform(account.bban),
        bic: account.bic,
        ibanCountryCode: account.countryCode,
        ibanKey: account.key,
        bankName: account.bankName,
        type: account.type,
      },
      actions: isSelfService && hasMobile ? [modifyAction(this.goToUpdateBankDetails)] : [],
      alerts: isSelfService && !hasMobile ? [{ type: 'info', text: this.noMobileText(asterisks) }] : [],
      fees,
    };
  }
}
