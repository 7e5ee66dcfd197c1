import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { AddressLines } from '@core/models/employee';
import { FormValidators } from '@design-system/forms/form-validators';
import { compact, isEqual } from 'es-toolkit';

export const MAX_CITY_LENGTH = 32;
export const FRENCH_POSTAL_CODE_LENGTH = 5;
export const MAX_FOREIGN_POSTAL_CODE_LENGTH = 8;
/** Also in a tax address, whose lines may be longer. */
const STREET_LINE_LENGTH = 30;

const text = (...rules: ValidatorFn[]) => new FormControl<string | null>(null, rules);

/** The rules of the lines and of the postal code depend on the address and its country: the form sets them. */
export const createAddressForm = () =>
  new FormGroup({
    postalCountry: text(Validators.required),
    postalAddress: new FormGroup({ first: text(Validators.required), second: text(), third: text() }),
    postalCity: text(Validators.required, Validators.maxLength(MAX_CITY_LENGTH)),
    postalCode: text(Validators.required),
    taxAddressSameAsAddress: new FormControl<boolean | null>(false),
  });
export type AddressForm = ReturnType<typeof createAddressForm>;

export const postalCodeRules = (isFrance: boolean): ValidatorFn[] =>
  isFrance
    ? [Validators.required, Validators.pattern(/^\d{5}$/)]
    : [
        Validators.required,
        FormValidators.alphaNumValidator,
        Validators.maxLength(MAX_FOREIGN_POSTAL_CODE_LENGTH),
      ];

export function readAddressForm(form: AddressForm): AddressLines {
  const { postalAddress, postalCountry, postalCode, postalCity, taxAddressSameAsAddress } =
    form.getRawValue();
  return {
    lines: compact([postalAddress.first, postalAddress.second, postalAddress.third]),
    countryId: postalCountry ?? undefined,
    zipCode: postalCode ?? undefined,
    city: postalCity || undefined,
    taxAddressSameAsAddress: taxAddressSameAsAddress === true,
  };
}

const comparable = ({ lines, countryId, zipCode, city, taxAddressSameAsAddress }: AddressLines) => [
  compact(lines),
  [countryId, zipCode, city].map((value) => value ?? ''),
  taxAddressSameAsAddress === true,
];

/** Empty lines don't count, and an absent text equals an empty one. */
export const isSameAddress = (a: AddressLines, b: AddressLines): boolean =>
  isEqual(comparable(a), comparable(b));

/** A long name breaks at its last blank that fits; the second line begins with that blank. */
export function splitStreet(name: string): [first: string, second: string] {
  if (name.length <= STREET_LINE_LENGTH) return [name, ''];
  const blank = name.lastIndexOf(' ', STREET_LINE_LENGTH - 1);
  const cut = blank > 0 ? blank : STREET_LINE_LENGTH;
  return [name.slice(0, cut), name.slice(cut)];
}
