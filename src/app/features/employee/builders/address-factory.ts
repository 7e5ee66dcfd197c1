/*
 * Converts postal and tax addresses from the API into one common view, and views back into the
 * fields to send. A single private builder fills in the defaults and postal texts; the public
 * methods then override parts of its result for a checked postal address or a tax address. Absent
 * input gives null rather than an empty view, which has its own method. No state is kept between
 * calls.
 */
import { inject, Injectable } from '@angular/core';
import type { AddressLines, PostalAddress } from '@core/models/employee';
import type { TaxAddress } from '@core/models/employee-details';
import { Texts } from '@design-system/formatters/texts';
import type { CountryVM } from '@features/reference/public';
import type { AddressChangeRequestVM, AddressVM } from '../models/address';

const TEXTS = 'component.profile.personal-detail.postal-detail';
const MAX_POSTAL_LINE_LENGTH = 30;
const MAX_TAX_LINE_LENGTH = 32;

type Absent = null | undefined;

@Injectable({ providedIn: 'root' })
export class AddressFactory {
  private readonly texts = inject(Texts);

  /**
   * The overrides must follow the spread, because the postal view starts as valid and without a
   * change request. Any status other than VALID, even a missing one, makes the address invalid.
   */
  buildAddressVM(address: PostalAddress | Absent): AddressVM | null {
    if (!address) return null;
    return {
      ...this.postalView(address),
      isValid: address.status === 'VALID',
      errorMessage: this.texts.get(`${TEXTS}.invalid-postal-address-web`),
      changeRequest: this.buildChangeRequestVm(address.changeRequest),
    };
  }

  /** What the pages start from when the employee has no postal address. */
  buildEmptyAddressVM(): AddressVM {
    return this.postalView({});
  }

  buildAddressVMFromNewAddress(address: PostalAddress | Absent): AddressVM | null {
    return address ? this.postalView(address) : null;
  }

  buildAddressVMFromTaxAddress(address: TaxAddress | Absent): AddressVM | null {
    return address ? this.addTaxValuesToAddressVM(this.postalView(address)) : null;
  }

  /** A copy with the texts and the line length of a tax address. */
  addTaxValuesToAddressVM(address: AddressVM): AddressVM;
  /**
   * This overload admits an absent address and so may return null; the one before it spares
   * callers with a real view a null check.
   */
  addTaxValuesToAddressVM(address: AddressVM | Absent): AddressVM | null;
  addTaxValuesToAddressVM(address: AddressVM | Absent): AddressVM | null {
    if (!address) return null;
    // The result is a new object, so the postal view passed in stays as it was. The tax values
    // come after the spread to replace the postal limit of 30 with 32 and to drop the pending
    // change request.
    return {
      ...address,
      ...this.lineLimit(MAX_TAX_LINE_LENGTH),
      isValid: true,
      title: this.texts.get(`${TEXTS}.tax-address`),
      errorMessage: '',
      changeRequest: null,
      emptyAddressMessage: this.texts.get(`${TEXTS}.empty-tax-address`),
    };
  }

  /**
   * When both addresses are the same, city, zip code and country are left out and only the flag
   * tells the backend so. Otherwise the form is returned as the same object, not a copy.
   */
  transformTaxAddressForBackend(form: AddressLines): AddressLines {
    return form.taxAddressSameAsAddress ? { lines: [], taxAddressSameAsAddress: true } : form;
  }

  /** The view after an accepted change. */
  updateTaxAddressVM(sent: AddressLines | Absent, country?: CountryVM | null): AddressVM | null {
    // What was sent holds only a country id, so the caller supplies the country to display. An
    // absent address short-circuits and ends as null.
    return this.buildAddressVMFromTaxAddress(sent && { ...sent, country: country ?? undefined });
  }

  buildUpdateAddressFromAddressVm(address: AddressVM): AddressLines {
    const { lines, zipCode, city, taxAddressSameAsAddress, country } = address;
    return { lines, zipCode, city, taxAddressSameAsAddress, countryId: country?.id };
  }

  /**
   * The requested address goes through the plain postal view, whose own change request is null, so
   * views nest one level at most.
   */
  buildChangeRequestVm(request: PostalAddress['changeRequest'] | null): AddressChangeRequestVM | null {
    if (!request) return null;
    const { status, actions, creationDate, address } = request;
    return { status, actions, creationDate, addressVM: this.buildAddressVMFromNewAddress(address) };
  }

  private postalView({
    lines,
    city,
    zipCode,
    country,
    taxAddressSameAsAddress,
  }: Partial<TaxAddress>): AddressVM {
    return {
      lines: lines ?? [],
      city,
      zipCode,
      country,
      taxAddressSameAsAddress: taxAddressSameAsAddress ?? false,
      isValid: true,
      title: this.texts.get(`${TEXTS}.postal-address`),
      errorMessage: this.texts.get(`${TEXTS}.invalid-postal-address`),
      changeRequest: null,
      emptyAddressMessage: this.texts.get(`${TEXTS}.empty-postal-address`),
      ...this.lineLimit(MAX_POSTAL_LINE_LENGTH),
    };
  }

  private lineLimit(max: number): Pick<AddressVM, 'maxLengthAddress' | 'longAddressMessage'> {
    return {
      maxLengthAddress: max,
      longAddressMessage: this.texts.get('component.common.form.long-address', { max }),
    };
  }
}
