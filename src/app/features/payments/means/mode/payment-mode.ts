/*
 * Lets the user choose between a new card payment, a new mandate and the existing mandates, and
 * remembers the choice as a key instead of an option object. The plans in the payment being built
 * decide which modes are locked, and those locks feed both the preselection and the final lookup
 * of the chosen option. A click sets the key, a computed turns it back into a current option, and
 * going on stores that option in the facade before an output tells the host where to go. Nothing
 * is written to the facade until then.
 */
import { Component, computed, inject, linkedSignal, output } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Heading } from '@design-system/text/heading';
import { ControlsFacade } from '@features/controls/public';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { PaymentModeSelection } from '../../models/payment-mode';
import { PaymentModeOption } from './payment-mode-option';

/**
 * Inserted into the template string itself, so it has to stay a constant that Angular can resolve
 * at compile time.
 */
const TEXTS = 'component.investment.payment-mode';

/** The facade builds its options anew at every change, so they are not compared by identity. */
const keyOf = ({ mode, mandate }: PaymentModeSelection): string => (mandate ? `${mode}-${mandate.id}` : mode);

@Component({
  selector: 'app-payment-mode',
  imports: [
    AlertComponent,
    CmsMessages,
    Heading,
    NavigationCard,
    NgTemplateOutlet,
    PaymentModeOption,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  styles: `
    .tq5-component-payment-mode-choice-opacity {
      opacity: 0.7;
    }
  `,
  template: `
    <app-cms-messages
      class="empty:hidden"
      [contributionAlerts]="messages()"
      [showWarning]="!calendar()"
      [spacing]="true"
    />
    @if (cardDisabled() && mandateDisabled()) {
      <app-alert type="error" text="${TEXTS}.alerts.method-error" />
    } @else if (cardDisabled() || mandateDisabled()) {
      <app-alert
        type="info"
        icon="markunread"
        [text]="'${TEXTS}.alerts.method-' + (cardDisabled() ? 'mandate' : 'card')"
      />
    }
    @if (isAnalysisInSuccess()) {
      <app-alert type="success" icon="check" text="${TEXTS}.alerts.lcbft-kyc-success" />
    }
    @if (calendar()) {
      <app-navigation-card
        [card]="{ isDisplayed: true, icon: 'date_range', label: '${TEXTS}.forcast-calendar' }"
        (navClick)="goToForcastCalendar()"
      />
    }
    <div class="grid grid-cols-1 gap-3" role="radiogroup" aria-labelledby="payment-mode-question">
      <app-heading id="payment-mode-question" class="[&>*]:mt-3 [&>*]:mb-0" variant="h2">{{
        '${TEXTS}.question' | translate
      }}</app-heading>
      @for (option of newModes(); track keyOf(option)) {
        <ng-container *ngTemplateOutlet="choice; context: { $implicit: option }" />
      }
      @if (mandates().length) {
        <p class="mt-3 font-semibold">{{ '${TEXTS}.mandate-info' | translate }}</p>
        @for (option of mandates(); track keyOf(option)) {
          <ng-container *ngTemplateOutlet="choice; context: { $implicit: option }" />
        }
      }
    </div>
    <ng-template #choice let-option>
      <label
        class="choice framed relative"
        [class.tq5-component-payment-mode-choice-opacity]="isLocked(option)"
      >
        <input
          type="radio"
          name="payment-mode"
          [checked]="option === paymentMode()"
          [disabled]="isLocked(option)"
          (change)="selectPaymentMode(option)"
        />
        <span class="mark round"></span>
        <app-payment-mode-option [paymentMode]="option" />
      </label>
    </ng-template>
  `,
})
export class PaymentMode {
  /**
   * The host performs the navigation. This one fires for a card or an existing mandate, the next
   * one when a new mandate has still to be set up.
   */
  readonly goToRecap = output();
  readonly goToMandateSelection = output();
  readonly goToForcastCalendarEmitter = output();

  private readonly facade = inject(InvestmentFacade);
  private readonly messageFacade = inject(InvestmentMessageFacade);
  private readonly media = inject(MediaProvider);
  private readonly tracer = inject(StepTracer);
  /**
   * With requireSync the stream must emit at once on subscription, otherwise toSignal throws. In
   * return the signal is never undefined here, and the computeds below can read it without a
   * check.
   */
  private readonly available = toSignal(this.facade.availablePaymentMode$, { requireSync: true });
  /**
   * Undefined until the first value arrives, which the code below treats like false: no existing
   * mandates are listed.
   */
  private readonly hasUsableMandate = toSignal(this.facade.hasUsableMandate$);
  private readonly allMandates = toSignal(this.facade.mandatesPaymentModeVM$, { requireSync: true });
  private readonly products = toSignal(this.facade.createVoluntaryInvestmentDemandProducts$, {
    requireSync: true,
  });

  protected readonly keyOf = keyOf;
  /**
   * Public because the host reads it to disable its button. When the feature code changes,
   * switchMap drops the messages of the former code, so late ones cannot replace the new ones.
   */
  readonly messages = toSignal(
    this.messageFacade.paymentFeatureCode$.pipe(switchMap((code) => this.messageFacade.getMessages(code))),
  );
  protected readonly calendar = toSignal(this.facade.forcastCalendar$);
  protected readonly isAnalysisInSuccess = toSignal(inject(ControlsFacade).isAnalysisInSuccess$);
  /**
   * One plan is enough to lock a mode for the whole payment. With one mandate-only plan and one
   * card-only plan, both modes are locked, the error alert shows and nothing can be selected.
   */
  protected readonly cardDisabled = computed(() => this.products().some(({ mandateOnly }) => mandateOnly));
  protected readonly mandateDisabled = computed(() => this.products().some(({ cardOnly }) => cardOnly));
  /**
   * Either mode may be absent, and the filter keeps such gaps out of the loop and of keyOf, which
   * would fail on them.
   */
  protected readonly newModes = computed(() =>
    [this.available().bankCardPaymentMode, this.available().mandatePaymentMode].filter((mode) => !!mode),
  );
  /**
   * Two conditions apply: the facade must report a usable mandate at all, and each mandate marked
   * unusable is then left out.
   */
  protected readonly mandates = computed(() =>
    this.hasUsableMandate()
      ? this.allMandates().filter(({ mandate }) => !mandate?.unusableForInvestment)
      : [],
  );

  /** The only option that the plans leave, if there is one. */
  private readonly preselected = computed(() => {
    // If both modes are locked this still answers with the card, which does no harm because
    // paymentMode refuses locked options.
    if (this.mandateDisabled()) return 'BANK_CARD';
    // With the card locked but usable mandates present, several options remain, so none is
    // preselected.
    return this.cardDisabled() && !this.hasUsableMandate() ? 'MANDATE' : undefined;
  });
  private readonly stored = toSignal(this.facade.paymentMode$, { requireSync: true });
  /**
   * Holds the key of the choice, such as BANK_CARD or MANDATE-7. It is writable for clicks and
   * computed anew when the preselection or the stored payment mode changes. A preselection wins
   * over the earlier choice; without one, the previous key is kept, so a store update does not
   * clear what the user clicked.
   */
  private readonly chosen = linkedSignal<
    { preselected?: string; stored: PaymentModeSelection | null },
    string | undefined
  >({
    source: () => ({ preselected: this.preselected(), stored: this.stored() }),
    computation: ({ preselected, stored }, previous) => {
      const key = preselected ?? previous?.value;
      // Once the new mandate is signed, coming back offers that one, not to sign another.
      return key === 'MANDATE' && stored?.mandate ? keyOf(stored) : key;
    },
  });
  /**
   * Finds the current option for the key. The result is undefined if that option has gone or is
   * locked, which unticks the radios and hides the host's footer. The objects come from the same
   * lists as the template's loops, which is why the radios can compare by identity.
   */
  protected readonly paymentMode = computed(() =>
    [...this.newModes(), ...this.mandates()].find(
      (option) => keyOf(option) === this.chosen() && !this.isLocked(option),
    ),
  );
  readonly isPaymentModeSelected = computed(() => !!this.paymentMode());

  goToNextPaymentStep(): void {
    const selection = this.paymentMode();
    if (!selection) return;
    // Stored before either output fires, so that the next page finds the selection in the facade.
    this.facade.updatePaymentMode(selection);
    // A mandate mode without a mandate is the offer to create one. Existing mandates carry theirs
    // and go to the recap like a card.
    if (selection.mode === 'MANDATE' && !selection.mandate) this.goToMandateSelection.emit();
    else this.goToRecap.emit();
  }

  /**
   * Every mode other than the card counts as a mandate here, so a further mode would need its own
   * case.
   */
  protected isLocked({ mode }: PaymentModeSelection): boolean {
    return mode === 'BANK_CARD' ? this.cardDisabled() : this.mandateDisabled();
  }

  protected selectPaymentMode(option: PaymentModeSelection): void {
    this.chosen.set(keyOf(option));
  }

  protected goToForcastCalendar(): void {
    this.goToForcastCalendarEmitter.emit();
    const code = 'INVESTMENT_PAYMENT_MODE_PUNCTUAL_PLANING';
    this.tracer.view(code, code, { isAppMobile: this.media.isAppMobile() });
  }
}
