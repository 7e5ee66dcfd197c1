import { inject, Injectable } from '@angular/core';
import { Requests } from '@core/api/requests';
import type { ErrorPopupData } from '@core/events/api-events';
import type { Preference, PreferenceUpdate } from '@core/models/employee-details';
import { startWhen } from '@core/store/start-when';
import type { Alert } from '@design-system/alerts/alert';
import { EmployeeFacade } from '@features/employee/public';
import { MonoTypeOperatorFunction, Observable, tap } from 'rxjs';
import { ProfileStore } from './profile-store';

/** What the profile pages call. A request that fails raises the error notice and completes without a value. */
@Injectable({ providedIn: 'root' })
export class ProfileFacade {
  private readonly store = inject(ProfileStore);
  private readonly employee = inject(EmployeeFacade);
  private readonly requests = inject(Requests);

  readonly preferences$ = this.employee.preferences$;
  readonly preferencesSuccessNotification$ = this.store
    .select('preferencesSuccessNotification')
    .pipe(startWhen((alert) => alert !== null));

  init(): void {
    this.store.init();
  }

  setDisplayPopupErrorOptions(options: ErrorPopupData | null): void {
    this.store.setDisplayPopupErrorOptions(options);
  }

  loadPreferences(): Observable<Preference[]> {
    return this.employee.loadPreferences().pipe(this.setPageInError());
  }

  updateEmployeePreferences(preferences: readonly PreferenceUpdate[], alert: Alert): Observable<unknown> {
    return this.employee.updateEmployeePreferences(preferences).pipe(
      tap(() => this.store.setPreferencesSuccessNotification(alert)),
      this.setPageInError(),
    );
  }

  resetPreferencesSuccessNotification(): void {
    this.store.resetPreferencesSuccessNotification();
  }

  private setPageInError<T>(): MonoTypeOperatorFunction<T> {
    return this.requests.reportFailure('notice', this.store.state.displayPopupErrorOptions ?? undefined);
  }
}
