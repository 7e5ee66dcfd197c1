/*
 * Registers the contribution and transaction documents slices with the NgRx store, as providers
 * for an application or a route.
 */
import { makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { contributionFeature } from '../cms/contribution-slice';
import { transactionDocumentsFeature } from './transaction-documents';

export const provideHomeState = () =>
  makeEnvironmentProviders([provideState(contributionFeature), provideState(transactionDocumentsFeature)]);
