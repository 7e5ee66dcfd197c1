/*
 * Registers the advice slice with the NgRx store, without its effects.
 */
import { provideState } from '@ngrx/store';
import { adviceFeature } from './advice-slice';

export const provideAdviceState = () => provideState(adviceFeature);
