/*
 * Registers the appointment scheduling feature with the NgRx store.
 */
import { provideState } from '@ngrx/store';
import { appointmentSchedulingFeature } from './appointment-scheduling';

export const provideHelpState = () => provideState(appointmentSchedulingFeature);
