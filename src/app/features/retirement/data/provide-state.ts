/*
 * Bundles the two NgRx state slices of retirement into environment providers, which Angular
 * accepts in an environment injector, not in a component.
 */
import { makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { lifeAnnuityFeature } from './life-annuity-slice';
import { retirementPlanningFeature } from './retirement-planning-slice';

export const provideRetirementState = () =>
  makeEnvironmentProviders([provideState(lifeAnnuityFeature), provideState(retirementPlanningFeature)]);
