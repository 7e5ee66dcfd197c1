/*
 * Gathers what is needed before an investment can be retracted: it shows the terms and the payment
 * methods, offers the checkboxes and emits postRetraction on confirmation. The page that hosts it
 * does the posting and hands the pending state back through isPosting. The form's values become a
 * signal, which disableButton combines with the retraction and the payment methods. The template
 * and disableButton decide by the same two fields which agreements apply, so they must change
 * together.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Button } from '@design-system/buttons/button';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { Paragraph } from '@design-system/text/paragraph';
import { PaymentMethods } from '@features/payouts/public-ui/payment-methods';
import { TranslatePipe } from '@ngx-translate/core';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { InvestmentDetail } from '../../investment/models/investment-detail';
import { RetractionTerms } from './retraction-terms';

/** The terms of a retraction, its payout, and the agreements that it needs. */
@Component({
  selector: 'app-transaction-history-cancellation-component',
  imports: [
    Button,
    Checkbox,
    ContextUnitPipe,
    ExternalLinks,
    LocalDateFormatPipe,
    Paragraph,
    PaymentMethods,
    RetractionTerms,
    RetryAlert,
    TranslatePipe,
    ValidateButtonComponent,
  ],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @let detail = investmentDetail();
    <p class="tq5-theme-layer-xs m-0 p-4 text-center font-bold text-balance">
      {{
        'component.history.cancellation.subtitle'
          | translate: { requestDate: detail.requestDate | localDateFormat }
      }}
    </p>
    <app-retraction-terms [retraction]="detail.retraction" />
    @if (!paymentMethods() && payoutLoad.status() === 'failed') {
      <app-retry-alert title="component.payment-methods.title" (retry)="payoutLoad.reload()" />
    } @else {
      <app-payment-methods [paymentMethods]="paymentMethods()" (loadPaymentMethods)="payoutLoad.reload()" />
    }
    <div class="grid grid-cols-1 gap-3">
      @if (detail.retraction?.initialAdditionalinvestmentAmount; as added) {
        <app-checkbox
          [outline]="true"
          [control]="form.controls.agreedAbdRenunciation"
          label="{{ 'component.history.cancellation.check-box-2' | translate }} {{
            added.value | contextUnit
          }}."
        />
      }
      @if (detail.retraction?.fees; as fees) {
        <app-checkbox
          [outline]="true"
          [control]="form.controls.agreedFees"
          label="{{ 'component.history.cancellation.check-box-3-a' | translate }} {{
            fees.value | contextUnit
          }} {{ 'component.history.cancellation.check-box-3-b' | translate }}"
        />
      }
      <app-paragraph class="px-1" variant="p2" color="grey">{{
        'component.history.cancellation.check-box-3-note' | translate
      }}</app-paragraph>
      <app-checkbox
        label="component.history.cancellation.check-box-1"
        [outline]="true"
        [control]="form.controls.agreedNoModify"
      />
      <app-paragraph class="px-1" variant="p2" color="grey">
        <span [appExternalLinks]="'component.history.cancellation.mention' | translate: mentionYears"></span>
      </app-paragraph>
    </div>
    <div class="grid grid-cols-1 gap-2.5">
      <app-button
        variant="outline"
        label="component.history.cancellation.return-btn"
        [disabled]="isPosting()"
        (click)="goToTransactionHistory.emit()"
      />
      <app-validate-button-component
        label="component.history.cancellation.submit-btn"
        [disabled]="disableButton()"
        (validate)="postRetraction.emit()"
      />
    </div>
  `,
})
export class TransactionHistoryCancellationComponent {
  /**
   * The detail is required but its retraction may be absent; disableButton then falls back to an
   * empty object and asks for agreedNoModify alone.
   */
  readonly investmentDetail = input.required<InvestmentDetail>();
  /**
   * Keeps the return button disabled while the page's write is pending.
   */
  readonly isPosting = input(false);
  readonly postRetraction = output();
  readonly goToTransactionHistory = output();

  private readonly facade = inject(TransactionHistoryFacade);

  /**
   * Serves for the status and the retry; the methods themselves are read from paymentMethods$. The
   * template shows the retry alert only when the load has failed and there are no methods, so
   * methods already held stay on screen if a later load fails.
   */
  protected readonly payoutLoad = loadOnVisit(() => this.facade.loadPaymentMethods());
  /**
   * Undefined until paymentMethods$ first emits, which also keeps the submit button disabled.
   */
  protected readonly paymentMethods = toSignal(this.facade.paymentMethods$);
  /** Fixed: the mention words them as an example. */
  protected readonly mentionYears = { currentYear: 2023, nextYear: 2024 };

  /**
   * All three controls exist even when a checkbox isn't shown. A hidden one stays false, so
   * disableButton must not ask for it, or the button could never be enabled.
   */
  protected readonly form = new FormGroup({
    agreedNoModify: new FormControl(false),
    agreedAbdRenunciation: new FormControl(false),
    agreedFees: new FormControl(false),
  });
  /**
   * valueChanges doesn't emit on subscription, so the initial value is needed: without it agreed()
   * would start as undefined and the destructuring in disableButton would throw.
   */
  private readonly agreed = toSignal(this.form.valueChanges, { initialValue: this.form.value });

  protected readonly disableButton = computed(() => {
    const { agreedNoModify, agreedAbdRenunciation, agreedFees } = this.agreed();
    const { initialAdditionalinvestmentAmount, fees } = this.investmentDetail().retraction ?? {};
    // An agreement tied to an amount counts only if that amount exists. With fees but no
    // additional investment, ticking agreedNoModify and agreedFees is enough: true && (true ||
    // false) && (false || true) is true.
    const isAgreed =
      agreedNoModify &&
      (!initialAdditionalinvestmentAmount || agreedAbdRenunciation) &&
      (!fees || agreedFees);
    // Full agreement isn't enough: the payment methods must have arrived as well.
    return !isAgreed || !this.paymentMethods();
  });
}
