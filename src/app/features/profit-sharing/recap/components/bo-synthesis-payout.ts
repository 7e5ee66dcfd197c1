/*
 * Combines the payment methods with an explanation about taxation, each of which can be hidden
 * separately. The methods come from `BoFacade`, and loading them is requested by the payment
 * component, so nothing here asks for them while that component is hidden. The explanation still
 * depends on the same methods.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PaymentSender } from '@core/models/redemption-values';
import { ExternalLinks } from '@design-system/directives/external-links';
import { PaymentMethodsFactory } from '@features/payouts/public';
import { PaymentMethods } from '@features/payouts/public-ui/payment-methods';
import { BoFacade } from '../../data/bo-facade';
import { returnAfterProfileChange } from '../../data/bo-profile-change';

/** How the received part is paid, and when it is taxed. */
@Component({
  selector: 'app-bo-synthesis-payout',
  imports: [ExternalLinks, PaymentMethods, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (showPaymentMethod()) {
      <app-payment-methods
        [paymentMethods]="paymentMethods()"
        [displayTitle]="false"
        (loadPaymentMethods)="facade.loadPaymentMethods()"
      />
    }
    @if (showExplanation()) {
      <p
        class="m-0 text-sm text-grey-400"
        [appExternalLinks]="
          'component.transaction.bo.synthesis.regulation-explanation-kvo' | translate: regulationYears
        "
      ></p>
    }
  `,
})
export class BoSynthesisPayout {
  readonly paymentSender = input<PaymentSender | null>();
  /**
   * Hides the methods alone; the explanation follows its own rule.
   */
  readonly showPaymentMethod = input(true);

  protected readonly facade = inject(BoFacade);
  private readonly factory = inject(PaymentMethodsFactory);
  private readonly methods = toSignal(this.facade.getPaymentMethods$);

  /** The text gives them as an example. */
  protected readonly regulationYears = { currentYear: 2023, nextYear: 2024 };
  /**
   * Null while the methods aren't loaded, and also when all of them are disabled. As soon as one
   * is enabled, the factory receives the whole list, disabled ones included.
   */
  protected readonly paymentMethods = computed(() => {
    const methods = this.methods();
    return methods?.some(({ isEnabled }) => isEnabled) ? this.factory.create(methods) : null;
  });
  /**
   * Needs the one matching sender and no third-party payment. Null methods count as no third-party
   * payment, so the text can appear before the methods have loaded.
   */
  protected readonly showExplanation = computed(
    () =>
      this.paymentSender() === PaymentSender.VELMORA_QUILLANE &&
      !this.paymentMethods()?.data.hasThirdPartyPayment,
  );

  constructor() {
    returnAfterProfileChange();
  }
}
