/*
 * Registers the savings feature state with the NgRx store.
 */
import { provideState } from '@ngrx/store';
import { savingFeature } from './saving';

export const provideSavingsState = () => provideState(savingFeature);
