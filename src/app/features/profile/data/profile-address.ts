/*
 * Supplies the postal address for display and starts its change. The displayed address comes from
 * the user record, while an address being edited lives in the profile store until it is reset. A
 * change is handed to strong authentication, which makes the actual request.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import type { AddressLines } from '@core/models/employee';
import { AddressFactory, EmployeeDetailsFacade, EmployeeFacade } from '@features/employee/public';
import { isNotNil } from 'es-toolkit';
import { filter, map, Observable } from 'rxjs';
import { StrongAuthFacade } from '../strong-authentication/data/strong-auth-facade';
import { ProfileStore } from './profile-store';

/** The part of `ProfileFacade` for the postal address. */
@Injectable({ providedIn: 'root' })
export class ProfileAddress {
  private readonly store = inject(ProfileStore);
  private readonly employee = inject(EmployeeFacade);
  private readonly details = inject(EmployeeDetailsFacade);
  private readonly strongAuth = inject(StrongAuthFacade);
  private readonly user = inject(UserProvider);
  private readonly factory = inject(AddressFactory);

  /** Again for each new record. An employee without an address gets an empty one. */
  readonly postalAddress$ = this.user.userData$.pipe(
    filter(isNotNil),
    map(({ address }) => this.factory.buildAddressVM(address) ?? this.factory.buildEmptyAddressVM()),
  );

  /** The dry request. */
  readonly putAddressDataData = (updatedAddress: AddressLines): Observable<unknown> => {
    this.store.patchState({ updatedAddress });
    // `init` comes first, as it gives strong authentication the function that sends the address
    // with the headers it is passed. The address is the one given to this call, so later edits in
    // the store don't alter what is sent.
    this.strongAuth.init((headers) => this.details.putAddressData(updatedAddress, headers));
    return this.strongAuth.doDryRequest();
  };

  readonly cancelAddressChangeRequest = (): Observable<unknown> => this.employee.cancelAddressChangeRequest();

  /**
   * Only the working copies in the store are cleared; the user record behind `postalAddress$`
   * isn't touched.
   */
  readonly resetWipAddress = (): void =>
    this.store.patchState({ originalAddress: null, updatedAddress: null, backupAddressVm: null });
}
