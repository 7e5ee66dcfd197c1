import { AbstractControl, FormControl, FormGroup, ValidationErrors, Validators } from '@angular/forms';
import { forbiddenValueValidator, FormValidators } from '@design-system/forms/form-validators';

export type RescueEmails = FormGroup<{
  rescueEmail: FormControl<string | null>;
  confirmEmail: FormControl<string | null>;
}>;

/** The last part of a key below "component.employee.rescue-email". */
export type RescueEmailError = 'invalid-email' | 'is-personal-email' | 'emails-not-equals';

const ERROR_IS_PERSONAL_EMAIL = 'forbiddenValue';
const ERROR_EMAILS_NOT_EQUALS = 'emailsNotEquals';

function equalEmails(group: AbstractControl): ValidationErrors | null {
  const { rescueEmail, confirmEmail } = (group as RescueEmails).getRawValue();
  return rescueEmail === confirmEmail ? null : { [ERROR_EMAILS_NOT_EQUALS]: true };
}

/** The address and its confirmation. Both comparisons are exact, letter case included. */
export function createRescueEmails(personalEmail: string | null): RescueEmails {
  const wellFormed = [Validators.required, Validators.pattern(FormValidators.EMAIL_VALIDATION_REGEX)];
  // A cleared field holds null, which must not count as a personal e-mail that is missing.
  const notPersonal = personalEmail ? [forbiddenValueValidator(personalEmail)] : [];
  return new FormGroup(
    {
      rescueEmail: new FormControl('', [...wellFormed, ...notPersonal]),
      confirmEmail: new FormControl('', wellFormed),
    },
    equalEmails,
  );
}

export function addressErrorOf({ controls: { rescueEmail } }: RescueEmails): RescueEmailError | null {
  if (!rescueEmail.invalid) return null;
  return rescueEmail.hasError(ERROR_IS_PERSONAL_EMAIL) ? 'is-personal-email' : 'invalid-email';
}

export function confirmationErrorOf(emails: RescueEmails): RescueEmailError | null {
  if (emails.controls.confirmEmail.invalid) return 'invalid-email';
  return emails.hasError(ERROR_EMAILS_NOT_EQUALS) ? 'emails-not-equals' : null;
}
