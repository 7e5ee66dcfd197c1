/*
 * Provides the shareholding feature's state to the NgRx store.
 */
import { provideState } from '@ngrx/store';
import { shareholdingFeature } from './shareholding';

export const provideProfitSharingState = () => provideState(shareholdingFeature);
