/*
 * Takes a single amount for the whole demand and checks it against a ceiling. The total and the
 * ceiling are read once from the state at creation, so they are plain fields and the validators
 * can be built from them. The control is then turned into a signal that is null while the input is
 * invalid, and validity, label and submit rest on that signal. Submitting stores the amount before
 * moving to the recap.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { FormValidators } from '@design-system/forms/form-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import { injectAskLabel } from '../data/ask-label';
import { amountErrors } from '../data/error-texts';
import { getMaximumAmount } from '../data/maximum';
import { MaximumAlert } from './maximum-alert';

const TEXTS = 'component.redemption.simple-place';

/** One amount for the whole demand, within the ceiling. */
@Component({
  selector: 'app-redemption-simple-place-component',
  imports: [
    CapitalizePipe,
    ContextUnitPipe,
    ControlError,
    Input,
    MaximumAlert,
    RedemptionStepTitleComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-redemption-step-title-component [title]="earlyRelease()?.label" />
    <div class="tq5-theme-layer-xs p-4">
      <p class="soft">
        {{
          (earlyRelease() ? '${TEXTS}.gross-available-savings' : '${TEXTS}.gross-eligible-savings')
            | translate
            | capitalize
        }}
      </p>
      <p class="amount-lg text-primary-600">{{ totalAmount | contextUnit }}</p>
    </div>
    <app-redemption-maximum-alert [totalAmount]="totalAmount" [maximumAmount]="maximumAmount" />
    <p class="soft px-1">{{ '${TEXTS}.info-1' | translate }}</p>
    <p class="soft px-1">{{ '${TEXTS}.info-2' | translate }}</p>
    <div class="tq5-theme-layer-xs p-4">
      <h2 id="redemption-amount" class="tq5-component-heading mt-0 mb-3 text-lg">
        {{ '${TEXTS}.input-info' | translate }}
      </h2>
      <app-input
        class="md:max-w-sm [&_input]:text-right [&_input]:text-lg [&_input]:font-semibold"
        type="amount"
        autocomplete="off"
        ariaLabelledby="redemption-amount"
        suffix="component.common.devise"
        [placeHolder]="'${TEXTS}.amount' | translate"
        [control]="formControl"
      >
        <app-control-error [control]="formControl" [texts]="errors" [whileTyping]="true" />
      </app-input>
    </div>
  `,
})
export class RedemptionSimplePlaceComponent {
  readonly goToRecap = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly askLabel = injectAskLabel();
  protected readonly earlyRelease = toSignal(this.facade.selectedEarlyRelease$);

  // Taken once: on submit, the amount asked takes the total's place in the state.
  private readonly opened = this.facade.getStateSnapshot();
  /**
   * The mode choice page puts the total in this field before opening this page; a missing value
   * counts as 0.
   */
  protected readonly totalAmount = this.opened.simplePlaceAmount ?? 0;
  /**
   * Field initialisers run from top to bottom, so this must stay below the snapshot and the total,
   * and above the error texts and the control that use it.
   */
  protected readonly maximumAmount = getMaximumAmount(
    this.totalAmount,
    this.opened.redeemableSavingsAmounts,
    this.opened.redemptionType,
  );

  /**
   * Quotes the same ceiling as the validator below, so the message and the check agree.
   */
  protected readonly errors = amountErrors(inject(Texts), this.maximumAmount);
  /**
   * Starts at null so that the field is empty. The min and max validators let an empty value
   * through, so required is what rejects it. The maximum is inclusive: with a ceiling of 300,
   * asking 300 is accepted.
   */
  protected readonly formControl = new FormControl<number | null>(null, [
    Validators.min(0),
    Validators.max(this.maximumAmount),
    Validators.required,
    FormValidators.decimalValidator,
  ]);
  /**
   * The control is not replaced during the life of the page, so a constant signal can carry it.
   * Rejected input becomes null: with a ceiling of 300, typing 300.01 gives null and not the
   * number.
   */
  private readonly amount = fromControl(signal(this.formControl), ({ valid, value }) =>
    valid ? value : null,
  );

  /**
   * Null can stand for invalid because the required validator leaves no valid state with a null
   * value.
   */
  readonly isValid = computed(() => this.amount() !== null);
  /**
   * While the input is invalid the label receives null, so a rejected amount does not appear on
   * the button.
   */
  readonly submitLabel = computed(() => this.askLabel(this.amount()));

  submitAmountAndGoToNextStep(): void {
    const amount = this.amount();
    // Holds back a submit made without checking isValid first, so an invalid amount neither
    // reaches the state nor opens the recap.
    if (amount === null) return;
    // Overwrites the total this page was opened with, which is why the mode choice page sets it
    // again on the next visit.
    this.facade.updateSimplePlaceAmount(amount);
    this.goToRecap.emit();
  }
}
