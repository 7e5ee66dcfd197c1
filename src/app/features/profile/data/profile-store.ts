import { Injectable } from '@angular/core';
import type { ErrorPopupData } from '@core/events/api-events';
import { ObservableStore } from '@core/store/observable-store';
import type { Alert } from '@design-system/alerts/alert';

export interface ProfileState {
  /** What the error notice of the profile pages says and where it leads; without any, the try-later notice. */
  displayPopupErrorOptions: ErrorPopupData | null;
  preferencesSuccessNotification: Alert | null;
}

const INITIAL_STATE: ProfileState = {
  displayPopupErrorOptions: null,
  preferencesSuccessNotification: null,
};

/** What the profile pages hand to each other. The employee's record itself is in `EmployeeStore`. */
@Injectable({ providedIn: 'root' })
export class ProfileStore extends ObservableStore<ProfileState> {
  constructor() {
    super(INITIAL_STATE);
  }

  init(): void {
    this.setState(INITIAL_STATE);
  }

  setDisplayPopupErrorOptions(options: ErrorPopupData | null): void {
    this.patchState({ displayPopupErrorOptions: options });
  }

  setPreferencesSuccessNotification(alert: Alert): void {
    this.patchState({ preferencesSuccessNotification: alert });
  }

  resetPreferencesSuccessNotification(): void {
    this.patchState({ preferencesSuccessNotification: null });
  }
}
