/*
 * Registers the features' states in an empty store and compares the names of the slices with a
 * fixed list, so a slice that is added, lost or renamed shows up here.
 */
import { provideHttpClient } from '@angular/common/http';
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideCms } from '@features/content/public';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { provideFeatureStates } from './provide-feature-states';

it('gives every feature its place in the app-wide store', () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideTranslateService(),
      provideStore(),
      provideEffects(),
      provideCms(),
    ],
  });
  // Creating the child injector is what runs the registration; its parent holds the store that is
  // read below.
  createEnvironmentInjector([provideFeatureStates()], TestBed.inject(EnvironmentInjector));
  const state = TestBed.inject<Store<object>>(Store).selectSignal((slices) => slices);
  // Compared in sorted order, where "[" comes after the capital letters, so a new name belongs at
  // its sorted place.
  expect(Object.keys(state()).sort()).toEqual([
    'Aggregator',
    'Life annuity',
    'Reblocking',
    'Retirement planning',
    'Saving',
    '[Advice]',
    '[Appointment scheduling]',
    '[Blocking messages]',
    '[Contribution]',
    '[Shareholding]',
    '[Transaction documents]',
    '[Transferable products]',
  ]);
});
