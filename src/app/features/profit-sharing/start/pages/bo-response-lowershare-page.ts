/*
 * Shows the amount of an allocation that will be paid out, with an explanation and the payment
 * methods. Two sources meet here: the payout load tells whether the request succeeded, while the
 * methods themselves come from the facade's stream. They are displayed only when both agree, and a
 * failed load gives way to an alert that retries the same request. A notice about the profile,
 * when there is one, stands above the card.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { PageLayout } from '@design-system/page/page-layout';
import { PaymentMethodsFactory } from '@features/payouts/public';
import { PaymentMethods } from '@features/payouts/public-ui/payment-methods';
import { injectProfileNotice } from '@features/profile/public';
import { BoFacade } from '../../data/bo-facade';
import { returnAfterProfileChange } from '../../data/bo-profile-change';
import { BoAmountCard } from '../components/bo-amount-card';

/**
 * Written into the template string when the class is defined, so that '${BO}.refund' becomes the
 * key 'component.transaction.bo.refund'. It must stay a constant that the Angular compiler can
 * resolve.
 */
const BO = 'component.transaction.bo';

/** An allocation too small to be invested: there is no reply, only how it is paid out. */
@Component({
  selector: 'app-bo-response-lowershare-page',
  imports: [Alerts, BoAmountCard, PageLayout, PaymentMethods, RetryAlert, TranslatePipe],
  template: `
    <app-page-layout>
      @if (alert(); as notice) {
        <app-alerts class="mb-4 block" [alerts]="notice" />
      }
      @if (bo(); as allocation) {
        @let processing =
          '${BO}.lowershare.' + (allocation.processing ?? allocation.profitSharingType) | translate;
        <app-bo-amount-card [bo]="allocation">
          <div caption>
            <h2 class="tq5-component-heading mt-0 mb-2">{{ '${BO}.refund' | translate }}</h2>
            <p class="soft">{{ '${BO}.total' | translate }}</p>
          </div>
          <hr class="divider m-0" />
          <div>
            <p class="font-semibold">{{ '${BO}.lowershare.title' | translate }}</p>
            <p>{{ '${BO}.lowershare.explanation' | translate: { processing } }}</p>
          </div>
          @if (paymentMethods(); as methods) {
            <app-payment-methods
              [paymentMethods]="methods"
              [displayTitle]="false"
              (loadPaymentMethods)="payout.reload()"
            />
          } @else if (payout.status() === 'failed') {
            <app-retry-alert title="component.payment-methods.title" (retry)="payout.reload()" />
          }
        </app-bo-amount-card>
      }
    </app-page-layout>
  `,
})
export class BoResponseLowersharePage {
  private readonly facade = inject(BoFacade);
  private readonly factory = inject(PaymentMethodsFactory);
  /**
   * Undefined until the facade's stream emits. It can still hold the result of an earlier load
   * while a new one is running or has failed.
   */
  private readonly methods = toSignal(this.facade.getPaymentMethodsLowerShare$);

  protected readonly bo = toSignal(this.facade.getBo$);
  protected readonly alert = injectProfileNotice();
  /** At each visit: the employee may come back with a new bank account. */
  protected readonly payout = loadOnVisit(() => this.facade.loadPaymentMethodsLowerShare());
  /**
   * The status is tested first, so methods left in the facade stay hidden during a reload. With
   * 'ready' and an empty list the result is undefined as well: neither the methods nor the retry
   * alert appears, since the alert needs 'failed'.
   */
  protected readonly paymentMethods = computed(() => {
    const methods = this.methods();
    // After a failed load, what an earlier one has left may be out of date.
    return this.payout.status() === 'ready' && methods?.length ? this.factory.create(methods) : undefined;
  });

  /**
   * Must run in the constructor or a field initialiser if it injects what it needs, like
   * injectProfileNotice above.
   */
  constructor() {
    returnAfterProfileChange();
  }
}
