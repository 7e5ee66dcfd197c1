/*
 * Loads the appointment offers of the signed-in employee and exposes the one that the store holds.
 * A call of the facade dispatches the load action, the effect fetches and converts the records,
 * and the success action brings them to the reducer.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, map, switchMap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { DistributionService } from '@core/api/services/distribution-service';
import { UserProvider } from '@core/context/user-provider';
import { injectStore } from '@core/store/inject-store';
import { AppointmentSchedulingFactory } from '../builders/appointment-scheduling-factory';
import { AppointmentSchedulingActions, appointmentSchedulingFeature } from './appointment-scheduling-slice';

/**
 * A new load drops the answer of one still under way, through switchMap. The error is caught
 * inside the inner stream, so a failed call ends that call alone and the effect goes on listening
 * for the next load.
 */
const effects = {
  load: createEffect(
    (actions = inject(Actions), service = inject(DistributionService), user = inject(UserProvider)) =>
      actions.pipe(
        ofType(AppointmentSchedulingActions.appointmentSchedulingsLoad),
        switchMap(() =>
          service.getAppointmentSchedulings(user.requireEmployeeId()).pipe(
            map(({ items }) => items.map((record) => AppointmentSchedulingFactory.create(record))),
            // The offer that is held stays.
            reportBugs,
            catchError(() => EMPTY),
          ),
        ),
        map((schedulings) => AppointmentSchedulingActions.appointmentSchedulingsLoadSuccess({ schedulings })),
      ),
    { functional: true },
  ),
};

@Injectable({ providedIn: 'root' })
export class AppointmentSchedulingFacade {
  private readonly store = injectStore(appointmentSchedulingFeature, effects);

  readonly appointmentScheduling$ = this.store.select(appointmentSchedulingFeature.selectScheduling);

  /**
   * Returns nothing to wait for: the result shows in appointmentScheduling$, and a failure leaves
   * that as it was.
   */
  loadAppointmentSchedulings(): void {
    this.store.dispatch(AppointmentSchedulingActions.appointmentSchedulingsLoad());
  }
}
