/*
 * Passes loads on to the details store and completes writes with a local update. Each put method
 * first sends the change, then writes the sent values into the held state, so that views follow
 * without waiting for a reload. The country is looked up by its id on the way, because the body
 * carries only the id. Tax address and bank details are held in the details store, the postal
 * address in the employee's main record.
 */
import type { HttpHeaders } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import type { AddressLines } from '@core/models/employee';
import type { BankDetailsUpdate } from '@core/models/employee-details';
import { SettingFacade } from '@features/reference/public';
import { filter, Observable, tap } from 'rxjs';
import type { AddressVM } from '../models/address';
import type { BankDetailsVM } from '../models/bank-details';
import type { BirthInformationVM } from '../models/birth-information';
import { EmployeeDetailsStore } from './employee-details-store';
import { EmployeeStore } from './employee-store';

/** The employee's bank details, addresses and birth information: what `EmployeeFacade` leaves to later bundles. */
@Injectable({ providedIn: 'root' })
export class EmployeeDetailsFacade {
  private readonly store = inject(EmployeeDetailsStore);
  private readonly employeeStore = inject(EmployeeStore);
  private readonly settings = inject(SettingFacade);

  /**
   * Null means not loaded yet; subscribers to these three streams wait until there is a view.
   */
  readonly bankDetails$ = this.store.select('bankDetails').pipe(filter((view) => view !== null));
  readonly employeeTaxAddress$ = this.store.select('taxAddress').pipe(filter((view) => view !== null));
  readonly birthInformation$ = this.store.select('birthInformation').pipe(filter((view) => view !== null));

  getBankDetails(): BankDetailsVM | null {
    return this.store.state.bankDetails;
  }

  loadBankDetails(): Observable<BankDetailsVM> {
    return this.store.loadBankDetails();
  }

  loadTaxAddress(): Observable<AddressVM> {
    return this.store.loadTaxAddress();
  }

  loadBirthInformation(): Observable<BirthInformationVM> {
    return this.store.loadBirthInformation();
  }

  putBankDetails(body: BankDetailsUpdate, headers?: HttpHeaders): Observable<unknown> {
    // The update sits in a tap, so it runs only when the request emits; an error skips it and
    // reaches the caller.
    return this.store
      .putBankDetails(body, headers)
      .pipe(tap(() => this.store.updateBankDetails(body, this.settings.getCountryFromId(body.countryId))));
  }

  putAddressData(body: AddressLines, headers?: HttpHeaders): Observable<unknown> {
    // This address belongs to the main record, so the update goes to the other store.
    return this.store
      .putAddressData(body, headers)
      .pipe(
        tap(() =>
          this.employeeStore.updateAddress(body, this.settings.getCountryFromId(body.countryId) ?? undefined),
        ),
      );
  }

  putTaxAddress(body: AddressLines): Observable<unknown> {
    return this.store
      .putTaxAddress(body)
      .pipe(tap(() => this.store.updateTaxAddress(body, this.settings.getCountryFromId(body.countryId))));
  }
}
