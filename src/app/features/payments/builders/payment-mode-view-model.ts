import { inject, Injectable } from '@angular/core';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import type { InvestmentAdditionalInformation, Mandate } from '@core/models/payment';
import { type Alert, AlertFactory } from '@design-system/alerts/alert';
import { Texts } from '@design-system/formatters/texts';
import { allowsCard, allowsWithdrawal, type InvestmentMethod } from '../models/investment-method';
import type {
  AvailablePaymentMode,
  MandateVm,
  PaymentModeOptions,
  PaymentModeSelection,
} from '../models/payment-mode';

/** The payment modes that a method and an amount allow, and the mandates as the screens show them. */
@Injectable({ providedIn: 'root' })
export class PaymentModeViewModel {
  private readonly texts = inject(Texts);

  buildMandate({ id, bban, bic, validityStartDate, unusableForInvestment, pdfUrl }: Mandate): MandateVm {
    return { id, bban, bic, validityStartDate, unusableForInvestment, pdfUrl };
  }

  buildMandates(mandates: readonly Mandate[]): MandateVm[] {
    return mandates.map((mandate) => this.buildMandate(mandate));
  }

  buildPaymentModes(mandates: readonly MandateVm[]): PaymentModeSelection[] {
    return mandates.map((mandate) => ({ mode: 'MANDATE', mandate }));
  }

  /** Without a card maximum no card is offered. */
  buildAvailablePaymentMode(
    method: InvestmentMethod | null,
    information: InvestmentAdditionalInformation | undefined,
    total: number,
  ): AvailablePaymentMode {
    const byCard = allowsCard(method) && total <= (information?.cardMaximumInvestment ?? -Infinity);
    return {
      bankCardPaymentMode: byCard ? { mode: 'BANK_CARD', bankCard: null } : null,
      mandatePaymentMode: allowsWithdrawal(method) ? { mode: 'MANDATE', mandate: null } : null,
    };
  }

  /** A usable mandate always makes a choice: between it and a new one. */
  buildPaymentModeOptions(
    availablePaymentMode: AvailablePaymentMode,
    hasUsableMandate: boolean,
  ): PaymentModeOptions {
    const byCard = !!availablePaymentMode.bankCardPaymentMode;
    const byMandate = !!availablePaymentMode.mandatePaymentMode;
    const hasChoice = hasUsableMandate || (byCard && byMandate);
    return {
      hasPaymentModeMoreThanOneOption: hasChoice,
      hasOneOptionBankCard: !hasChoice && byCard,
      hasOneOptionWithdrawal: !hasChoice && byMandate,
      availablePaymentMode,
    };
  }

  /** Why a mandate was refused; null when no code of the failure has a text. */
  buildAlerts(failure: unknown): Alert | null {
    const messages = ApiErrorHelper.getErrorCodes(failure).flatMap(
      (code) => this.texts.find(`component.investment.payment-option.mandate-recap.errors.${code}`) ?? [],
    );
    return messages.length ? AlertFactory.create('ERROR', 'warning', messages) : null;
  }

  buildSuccesAlert(): Alert {
    return AlertFactory.create('VALID', 'check', [
      this.texts.get('component.investment.payment-option.mandate-form.succes'),
    ]);
  }
}
