/*
 * Providers that register the shareholding slice with the NgRx store.
 */
import { provideState } from '@ngrx/store';
import { shareholdingFeature } from './shareholding-slice';

export const provideProfitSharingState = () => provideState(shareholdingFeature);
