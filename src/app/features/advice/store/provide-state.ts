/*
 * Wraps the store registration of the advice feature as environment providers, which a route or
 * the application can take, but not a component.
 */
import { provideState } from '@ngrx/store';
import { adviceFeature } from './advice';

export const provideAdviceState = () => provideState(adviceFeature);
