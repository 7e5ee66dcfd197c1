/*
 * Fills the mandate form with the employee's own data, and adds the bank details when a saved
 * mandate is given. Both ways of filling it share the method that reads the current user, so the
 * personal fields come from the profile and not from the mandate.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import type { Mandate } from '@core/models/payment';
import type { MandateFormData, MandateUserData } from '../models/payment-mode';

@Injectable({ providedIn: 'root' })
export class MandateFormViewModel {
  private readonly user = inject(UserProvider);

  buildMandateFormData(): MandateFormData {
    return { mandateId: null, userData: this.buildUserData() };
  }

  /**
   * A key of 5 becomes 05, and the IBAN is then joined from country code, key and bban.
   */
  buildMandateFormDataFormMandate({ id, ibanCountryCode, ibanKey, bban, bic }: Mandate): MandateFormData {
    // The key travels as a number, which drops its leading zero.
    const key = String(ibanKey).padStart(2, '0');
    return {
      mandateId: id,
      userData: this.buildUserData(),
      iban: ibanCountryCode + key + bban,
      ibanContryCode: ibanCountryCode,
      ibanKey: key,
      bban,
      bic,
    };
  }

  buildUserData(): MandateUserData {
    const data = this.user.getUserData();
    // Without user data the form still opens, with empty personal fields.
    if (!data) return {};
    const { firstName, lastName, companyLabel, address } = data;
    return {
      firstName,
      lastName,
      companyName: companyLabel,
      employeeId: this.user.getEmployeeId() ?? undefined,
      ...(address && {
        city: address.city,
        country: address.country?.label,
        addressLabel: address.lines?.[0],
        zipCode: address.zipCode,
      }),
    };
  }
}
