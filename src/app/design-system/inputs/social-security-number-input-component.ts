/*
 * Holds its own required form control, shows its errors or a hint, and emits the number without
 * blanks. Leaving the field or pressing Enter validates again and then emits; focusing it hides
 * the length error meanwhile. The control keeps the text as the field shows it, so a page that
 * reads the control directly must expect blanks.
 */
import { Component, output, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SocialSecurityNumber } from '../directives/social-security-number';
import { FormValidators } from '../forms/form-validators';
import { FieldError } from './field-error';
import { fromControl } from './from-control';

let fields = 0;

/** The 13 characters of a social security number. Pages join its control to their form. */
@Component({
  selector: 'app-social-security-number-input-component',
  imports: [FieldError, ReactiveFormsModule, SocialSecurityNumber, TranslatePipe],
  host: { class: 'field max-w-52.5', '[class.has-error]': 'errors() !== null' },
  template: `
    <label class="label" [for]="id">{{ 'component.social-security-number-input.title' | translate }}</label>
    <div class="box">
      <input
        socialSecurityNumber
        autocomplete="off"
        placeholder=" "
        [id]="id"
        [attr.aria-describedby]="id + '-notes'"
        [attr.aria-invalid]="errors() !== null"
        [formControl]="ssnControl"
        (focus)="clearErrors()"
        (blur)="sendValue()"
        (keydown.enter)="sendValue()"
      />
    </div>
    <div aria-live="polite" [id]="id + '-notes'">
      @if (errors(); as errors) {
        @if (errors['incompleteInput']) {
          <app-field-error>{{ 'component.social-security-number-input.tip' | translate }}</app-field-error>
        }
        @if (errors['invalidSocialSecurityNumber'] && !errors['required']) {
          <app-field-error>{{
            'component.social-security-number-input.invalid-format' | translate
          }}</app-field-error>
        }
        @if (errors['required']) {
          <app-field-error>{{
            'component.social-security-number-input.required' | translate
          }}</app-field-error>
        }
      } @else {
        <p class="hint">{{ 'component.social-security-number-input.tip' | translate }}</p>
      }
    </div>
  `,
})
export class SocialSecurityNumberInputComponent {
  /** The number without blanks, emitted on blur when it is valid and has changed. */
  readonly ssnEvent = output<string>();

  /**
   * `nonNullable` keeps the value a string even after a reset, which `sendValue` relies on when it
   * calls `replace`.
   */
  readonly ssnControl = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, FormValidators.socialSecurityNumber()],
  });

  protected readonly id = `app-social-security-number-${fields++}`;
  /**
   * Null until the field is edited or left, and also when no error is exactly true. So {
   * incompleteInput: false } brings back the hint although the control is invalid.
   */
  protected readonly errors = fromControl(signal(this.ssnControl), ({ errors, dirty, touched }) =>
    (dirty || touched) && Object.values(errors ?? {}).includes(true) ? errors : null,
  );
  /**
   * The last number emitted. Invalid text in between doesn't change it, so returning to the same
   * number emits nothing.
   */
  private sent = '';

  /** Hides the length error until the next key; the control stays invalid. */
  protected clearErrors(): void {
    const { errors } = this.ssnControl;
    // The other errors are copied along: an empty field that was left keeps its `required` message
    // and loses only the tip.
    if (this.ssnControl.hasError('incompleteInput'))
      this.ssnControl.setErrors({ ...errors, incompleteInput: false });
  }

  /**
   * Enter is handled at keydown, before the browser submits a form, so the page has the number by
   * then.
   */
  protected sendValue(): void {
    // Brings back the length error of a number that was not finished after all.
    this.ssnControl.updateValueAndValidity();
    const number = this.ssnControl.value.replace(/\s/g, '');
    if (this.ssnControl.invalid || number === this.sent) return;
    // Stored before emitting: if a listener moves the focus, the resulting blur finds the same
    // number and stops.
    this.sent = number;
    this.ssnEvent.emit(number);
  }
}
