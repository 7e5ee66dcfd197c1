/*
 * Draws the two fields of a `RescueEmails` group that the parent creates and owns, so values and
 * validity are read from the group and not sent back through outputs. Errors are worked out afresh
 * from the group, then held back until the field in question has been touched. The address and its
 * confirmation are thus judged together but reveal their errors separately.
 */
import { Component, computed, input } from '@angular/core';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { TranslatePipe } from '@ngx-translate/core';
import { addressErrorOf, confirmationErrorOf, type RescueEmails } from '../builders/rescue-email-form';

/** The rescue e-mail and its confirmation. Both must be typed: pasting would repeat a slip. */
@Component({
  selector: 'app-rescue-email-component',
  imports: [FieldError, Input, TranslatePipe],
  host: { class: 'grid gap-4', '(paste)': '$event.preventDefault()' },
  template: `
    <app-input
      type="email"
      label="component.employee.rescue-email.email"
      dataTestId="rescueEmail"
      autocomplete="off"
      [control]="emails().controls.rescueEmail"
      [clearable]="hasClearInputButton()"
    >
      @if (addressError(); as error) {
        <app-field-error>{{ 'component.employee.rescue-email.' + error | translate }}</app-field-error>
      }
    </app-input>
    <app-input
      type="email"
      label="component.employee.rescue-email.confirm-email"
      dataTestId="confirmEmail"
      autocomplete="off"
      [control]="emails().controls.confirmEmail"
      [clearable]="hasClearInputButton()"
      [hasGroupError]="isPairInvalid()"
    >
      @if (confirmationError(); as error) {
        <app-field-error>{{ 'component.employee.rescue-email.' + error | translate }}</app-field-error>
      }
    </app-input>
  `,
})
export class RescueEmailComponent {
  /**
   * The group must come from `createRescueEmails`, since the error functions rely on the error
   * keys set there.
   */
  readonly emails = input.required<RescueEmails>();
  readonly hasClearInputButton = input(false);

  /**
   * A required input can't be read while the fields are being initialized, so the controls are
   * looked up lazily through `computed`.
   */
  private readonly address = computed(() => this.emails().controls.rescueEmail);
  private readonly confirmation = computed(() => this.emails().controls.confirmEmail);
  // The group announces only the first touch of any of its fields, so each field is followed by itself.
  private readonly isAddressTouched = fromControl(this.address, ({ touched }) => touched);
  private readonly isConfirmationTouched = fromControl(this.confirmation, ({ touched }) => touched);
  /**
   * Follows the whole group, because a change in one field can alter the error of the other.
   * Disabling the group clears its errors, so nothing is shown then.
   */
  private readonly errors = fromControl(this.emails, (emails) => ({
    address: addressErrorOf(emails),
    confirmation: confirmationErrorOf(emails),
    isPairInvalid: emails.invalid,
  }));

  /**
   * Gives false before the first touch and null when there is no error, and the template shows
   * nothing for either.
   */
  protected readonly addressError = computed(() => this.isAddressTouched() && this.errors().address);
  protected readonly confirmationError = computed(
    () => this.isConfirmationTouched() && this.errors().confirmation,
  );
  /**
   * Wider than `confirmationError`: it is also true when only the address is at fault. With the
   * personal e-mail typed in both fields, the confirmation has no message of its own, yet it is
   * marked as part of an invalid pair.
   */
  protected readonly isPairInvalid = computed(
    () => this.isConfirmationTouched() && this.errors().isPairInvalid,
  );
}
