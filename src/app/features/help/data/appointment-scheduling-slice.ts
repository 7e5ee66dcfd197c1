/*
 * Defines the state, the actions and the reducer behind the appointment offer. Only the success
 * action changes the state.
 */
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type { AppointmentScheduling } from '../models/appointment-scheduling';

export interface AppointmentSchedulingState {
  /** The first offer is the one that is shown. */
  scheduling: AppointmentScheduling | null;
}

const initialState: AppointmentSchedulingState = { scheduling: null };

export const AppointmentSchedulingActions = createActionGroup({
  source: 'Appointment scheduling',
  events: {
    'Appointment schedulings Load': emptyProps(),
    'Appointment schedulings Load Success': props<{ schedulings: AppointmentScheduling[] }>(),
  },
});

/**
 * A successful answer replaces the held offer even when it is empty: a list of two offers keeps
 * the first, an empty list gives null and so withdraws the earlier offer.
 */
export const appointmentSchedulingFeature = createFeature({
  name: StoreFeatureKey.APPOINTMENT_SCHEDULING,
  reducer: createReducer(
    initialState,
    on(AppointmentSchedulingActions.appointmentSchedulingsLoadSuccess, (state, { schedulings }) => ({
      ...state,
      scheduling: schedulings[0] ?? null,
    })),
  ),
});
