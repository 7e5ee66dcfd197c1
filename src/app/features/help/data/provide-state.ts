/*
 * Registers the appointment scheduling slice with the NgRx store, for the injector that lists the
 * result among its providers.
 */
import { provideState } from '@ngrx/store';
import { appointmentSchedulingFeature } from './appointment-scheduling-slice';

export const provideHelpState = () => provideState(appointmentSchedulingFeature);
