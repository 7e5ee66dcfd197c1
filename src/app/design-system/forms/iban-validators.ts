import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { countrySpecs, isValidIBAN } from 'ibantools';

// Ivorian bank codes begin with two letters ("CI008"); ibantools only knows the older ones, with one.
countrySpecs.CI = { ...countrySpecs.CI, bban_regexp: '^[A-Z][A-Z0-9][0-9]{22}$' };

/** Separate from `FormValidators`, so that only forms with an IBAN load the table of countries. */
export class IbanValidators {
  /** What an account number must fulfil besides its checksum. */
  static readonly IBAN_VALIDATORS: readonly ((iban: string) => boolean)[] = [
    (iban) => !iban.endsWith('0'.repeat(23)),
  ];

  static ibanValidator(this: void, control: AbstractControl): ValidationErrors | null {
    const value = control.value as string | null | undefined;
    if (!value) return null;
    const iban = value.replaceAll(' ', '');
    const isValid = isValidIBAN(iban) && IbanValidators.IBAN_VALIDATORS.every((isKept) => isKept(iban));
    return isValid ? null : { iban: { value } };
  }
}
