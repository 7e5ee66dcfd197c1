/*
 * Renders the inputs that identify a bank account and explains what is wrong with them. The form
 * model decides the format by enabling controls, and a field is shown only while its control is
 * enabled, so display and validation cannot disagree. Signals derived from the controls drive the
 * visible fields and the address errors. A separate signal remembers which code is being typed and
 * holds back its format error until focus leaves the field.
 */
import { Component, computed, input, signal } from '@angular/core';
import { ControlError } from '@design-system/inputs/control-error';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { TranslatePipe } from '@ngx-translate/core';
import { type BankDetailsForm, MAX_LINE_LENGTH } from '../data/bank-details-form';

/**
 * Interpolated into the template string when the class is defined, so the template holds complete
 * translation keys. Only constants can be used this way; values that change need a binding.
 */
const TEXTS = 'component.profile.bank-details';
const ERRORS = `${TEXTS}.update.error`;

/** The fields that name the account in the chosen format. */
@Component({
  selector: 'app-bank-account-fields',
  imports: [ControlError, FieldError, Input, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-5', '(focusout)': 'typingIn.set(null)' },
  template: `
    @let controls = form().controls;
    @if (shown().iban) {
      <app-input
        type="iban"
        label="${TEXTS}.iban"
        autocomplete="off"
        dataTestId="iban"
        [control]="controls.iban"
        [clearable]="true"
        (focusin)="typingIn.set('iban')"
      >
        <app-control-error [control]="controls.iban" [texts]="ibanErrors()" [whileTyping]="true" />
      </app-input>
    } @else {
      <app-input
        label="${TEXTS}.account-number"
        autocomplete="off"
        dataTestId="account-number"
        [control]="controls.accountNumber"
        [clearable]="true"
        [maxLength]="30"
      >
        <app-control-error
          [control]="controls.accountNumber"
          [texts]="{ required: '${ERRORS}.account-number-required' }"
        />
      </app-input>
    }
    @if (shown().bic) {
      <app-input
        autocomplete="off"
        dataTestId="bic"
        [label]="shown().iban ? '${TEXTS}.bic' : '${TEXTS}.bic-swift'"
        [control]="controls.bic"
        [uppercase]="true"
        [clearable]="true"
        [maxLength]="11"
        (input)="typingIn.set('bic')"
      >
        <app-control-error [control]="controls.bic" [texts]="bicErrors()" />
      </app-input>
    }
    @if (shown().bank) {
      <app-input
        label="${TEXTS}.bank-name"
        autocomplete="off"
        dataTestId="bank-name"
        [control]="controls.bankName"
        [clearable]="true"
        [maxLength]="140"
      >
        <app-control-error
          [control]="controls.bankName"
          [texts]="{ required: '${ERRORS}.bank-name-required', maxlength: '${ERRORS}.bank-name-too-long' }"
        />
      </app-input>
      <div class="field" role="group" aria-labelledby="bank-address">
        <span id="bank-address" class="label text-base">{{ '${TEXTS}.bank-address' | translate }}</span>
        @for (line of lines(); track $index) {
          <app-input
            autocomplete="off"
            class="mt-3"
            [label]="'${TEXTS}.address-line' | translate: { number: $index + 1 }"
            [control]="line"
            [clearable]="true"
            [maxLength]="140"
          />
        }
        <div aria-live="polite">
          @if (isAddressMissing()) {
            <app-field-error>{{ '${ERRORS}.bank-address-required' | translate }}</app-field-error>
          }
          @if (isAddressTooLong()) {
            <app-field-error>{{
              'component.common.form.long-address' | translate: { max: maxLineLength }
            }}</app-field-error>
          }
        </div>
      </div>
    }
  `,
})
export class BankAccountFields {
  readonly form = input.required<BankDetailsForm>();

  /**
   * This and the address must be declared before the fields below, which read them while the
   * instance is being initialised.
   */
  private readonly group = computed(() => this.form().group);
  private readonly address = computed(() => this.form().controls.bankAddress);

  protected readonly maxLineLength = MAX_LINE_LENGTH;
  /**
   * The three flags follow the controls' enabled state. Without the IBAN the account number takes
   * its place, and the BIC is then labelled as BIC or SWIFT.
   */
  protected readonly shown = fromControl(this.group, ({ controls }) => ({
    iban: controls.iban.enabled,
    bic: controls.bic.enabled,
    bank: controls.bankName.enabled,
  }));
  /**
   * The template numbers the lines by their position here, starting at 1, so the order of the
   * form's address object is the order on screen.
   */
  protected readonly lines = computed(() => Object.values(this.form().address));
  /**
   * Only the first line is required, so an address filled in from the second line on still counts
   * as missing. The message waits until some line has been edited or left.
   */
  protected readonly isAddressMissing = fromControl(
    this.address,
    ({ controls, dirty, touched }) => (dirty || touched) && controls.first.hasError('required'),
  );
  /**
   * One message covers all the lines, whichever is too long. It does not wait for an edit, so a
   * recorded line beyond the limit is reported at once.
   */
  protected readonly isAddressTooLong = fromControl(this.address, () =>
    this.lines().some((line) => line.hasError('maxlength')),
  );

  /** A code that is still being typed is not told that its format is wrong. */
  protected readonly typingIn = signal<'iban' | 'bic' | null>(null);
  /**
   * Only the format text is withheld, from the moment the field gains focus; the required and
   * country texts stay available. Focus leaving any field resets the signal through the host
   * listener. When focus moves straight to the IBAN, that reset comes first and the field then
   * sets the signal again.
   */
  protected readonly ibanErrors = computed(() => ({
    iban: this.typingIn() === 'iban' ? null : `${ERRORS}.iban-format`,
    required: `${ERRORS}.iban-required`,
    ibanCountry: `${ERRORS}.iban-country`,
  }));
  /**
   * The BIC counts as being typed from its first input, not from focus. Entering a field with a
   * wrong BIC therefore keeps the format error visible until the employee edits it.
   */
  protected readonly bicErrors = computed(() => ({
    required: `${ERRORS}.bic-required`,
    alphaNum: `${ERRORS}.default`,
    bic: this.typingIn() === 'bic' ? null : `${ERRORS}.bic-format`,
  }));
}
