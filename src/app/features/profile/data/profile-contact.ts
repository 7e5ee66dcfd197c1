/*
 * Reads and changes the employee's phone, e-mails and subscriptions. Writes go through
 * `EmployeeFacade`, and what other pages need from them is put in `ProfileStore` once the write
 * has answered. The members are arrow fields, so `ProfileFacade` can hand them on as bare
 * references without losing `this`.
 */
import { inject, Injectable } from '@angular/core';
import { Requests } from '@core/api/requests';
import { UserProvider } from '@core/context/user-provider';
import type { EmployeeUpdate } from '@core/models/employee';
import type { Preference, PreferenceUpdate } from '@core/models/employee-details';
import type { Alert } from '@design-system/alerts/alert';
import { EmployeeFacade } from '@features/employee/public';
import { Observable, tap } from 'rxjs';
import { ProfileStore } from './profile-store';

/** The part of `ProfileFacade` for phone, e-mails and subscriptions. */
@Injectable({ providedIn: 'root' })
export class ProfileContact {
  private readonly store = inject(ProfileStore);
  private readonly employee = inject(EmployeeFacade);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);

  readonly getPersonalPhone = (): string | null => this.user.getPersonalPhone();

  /**
   * Copies the e-mail from the user record into the store, where `ProfileFacade` reads it. A value
   * that a page has set there before is overwritten.
   */
  readonly initialisePersonalEmail = (): void =>
    this.store.patchState({ personalEmail: this.user.getPersonalEmail() });

  readonly updateEmployeeData = (update: EmployeeUpdate): Observable<unknown> =>
    this.employee.updateEmployee(update).pipe(
      tap(() => {
        if (update.personalEmail) this.store.patchState({ personalEmail: update.personalEmail });
      }),
    );

  readonly updateRescueEmail = (email: string): Observable<unknown> => this.employee.updateRescueEmail(email);

  readonly deleteRescueEmail = (): Observable<unknown> => this.employee.deleteEmail('RESCUE');

  /** At the keeper only: the warning held in the app stays. */
  readonly deleteNoRescueEmailWarning = (): Observable<unknown> =>
    this.employee.deleteProfileData('NO_RESCUE_EMAIL');

  /** A failure raises the error notice. */
  readonly loadPreferences = (): Observable<Preference[]> =>
    this.employee.loadPreferences().pipe(this.requests.reportFailure('notice'));

  /** A failure raises the error notice. */
  readonly updateEmployeePreferences = (
    preferences: readonly PreferenceUpdate[],
    alert: Alert,
  ): Observable<unknown> =>
    this.employee.updateEmployeePreferences(preferences).pipe(
      tap(() => this.store.patchState({ preferencesSuccessNotification: alert })),
      this.requests.reportFailure('notice'),
    );
}
