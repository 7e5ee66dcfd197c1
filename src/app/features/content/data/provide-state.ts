/*
 * Registers the contribution slice with the NgRx store once these providers are installed.
 */
import { provideState } from '@ngrx/store';
import { contributionFeature } from './contribution-slice';

export const provideContentState = () => provideState(contributionFeature);
