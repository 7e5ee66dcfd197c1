/*
 * Registers the `savingFeature` slice with NgRx wherever this provider is listed.
 */
import { provideState } from '@ngrx/store';
import { savingFeature } from './saving-slice';

export const provideSavingsState = () => provideState(savingFeature);
