import type { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';
import { countrySpecs, isValidIBAN } from 'ibantools';

// Ivorian bank codes begin with two letters ("CI008"); ibantools only knows the older ones, with one.
countrySpecs.CI = { ...countrySpecs.CI, bban_regexp: '^[A-Z][A-Z0-9][0-9]{22}$' };

/** Separate from `FormValidators`, so that only forms with bank details load the table of countries. */
export class BankValidators {
  /** What an account number must fulfil besides its checksum. */
  static readonly IBAN_VALIDATORS: readonly ((iban: string) => boolean)[] = [
    (iban) => !iban.endsWith('0'.repeat(23)),
  ];

  static ibanValidator(this: void, control: AbstractControl): ValidationErrors | null {
    const value = control.value as string | null | undefined;
    if (!value) return null;
    const iban = value.replaceAll(' ', '');
    const isValid = isValidIBAN(iban) && BankValidators.IBAN_VALIDATORS.every((isKept) => isKept(iban));
    return isValid ? null : { iban: { value } };
  }

  /** With a country, that of the account, the code must name it in capitals. */
  static bicValidator(countryCode?: string | null): ValidatorFn {
    return (control) => {
      const bic = (control.value as string | null | undefined) ?? '';
      const country = bic.slice(4, 6);
      const isValid =
        /^[a-z]{6}[a-z0-9]{2}([a-z0-9]{3})?$/i.test(bic) &&
        country.toUpperCase() in countrySpecs &&
        (!countryCode || country === countryCode);
      return isValid ? null : { bic: true };
    };
  }
}
