import { Injectable } from '@angular/core';
import type { AddressLines } from '@core/models/employee';
import { ObservableStore } from '@core/store/observable-store';
import { startWhen } from '@core/store/start-when';
import type { Alert } from '@design-system/alerts/alert';
import type { AddressVM, BankDetailsVM } from '@features/employee/public';
import { pick } from 'es-toolkit';
import { Observable } from 'rxjs';
import type { ProfileCard } from '../models/profile-card';

export interface ProfileState {
  cards: ProfileCard[] | null;
  /** Set, like `afterSuccessRoute`, by another feature that sends the employee to an update page. */
  backRoute: string | null;
  afterSuccessRoute: string | null;
  /** The bank details being edited. */
  updateBankDetailsData: BankDetailsVM | null;
  /** The address when the update page opened. */
  originalAddress: AddressLines | null;
  /** The address last read from the form. */
  backupAddressVm: AddressVM | null;
  /** The address sent, until its change is complete. */
  updatedAddress: AddressLines | null;
  personalEmail: string | null;
  showMobileDeleteRescueMailModal: boolean;
  /** After a change of bank details, of an address or of birth information. */
  otpSuccessNotification: Alert | null;
  preferencesSuccessNotification: Alert | null;
  connectionAndSecurityNotification: Alert | null;
  cancelAddressChangeRequestNotification: Alert | null;
}

const INITIAL_STATE: ProfileState = {
  cards: null,
  backRoute: null,
  afterSuccessRoute: null,
  updateBankDetailsData: null,
  originalAddress: null,
  backupAddressVm: null,
  updatedAddress: null,
  personalEmail: null,
  showMobileDeleteRescueMailModal: false,
  otpSuccessNotification: null,
  preferencesSuccessNotification: null,
  connectionAndSecurityNotification: null,
  cancelAddressChangeRequestNotification: null,
};

const NOTIFICATIONS = [
  'otpSuccessNotification',
  'preferencesSuccessNotification',
  'connectionAndSecurityNotification',
  'cancelAddressChangeRequestNotification',
] as const;

/** What the profile pages hand to each other. The employee's record itself is in `EmployeeStore`. */
@Injectable({ providedIn: 'root' })
export class ProfileStore extends ObservableStore<ProfileState> {
  constructor() {
    super(INITIAL_STATE);
  }

  init(): void {
    this.setState(INITIAL_STATE);
  }

  /** Keeps the notifications, which the website shows on the profile's first page. */
  initWeb(): void {
    this.setState({ ...INITIAL_STATE, ...pick(this.state, NOTIFICATIONS) });
  }

  /** Nothing while the field is null, then each change, also the one back to null. */
  fromFirstValue<K extends keyof ProfileState>(field: K): Observable<ProfileState[K]> {
    return this.select(field).pipe(startWhen((value) => value !== null));
  }

  getterOf<K extends keyof ProfileState>(field: K): () => ProfileState[K] {
    return () => this.state[field];
  }

  setterOf<K extends keyof ProfileState>(field: K): (value: ProfileState[K]) => void {
    return (value) => this.patchState({ [field]: value });
  }
}
