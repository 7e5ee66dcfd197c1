/*
 * Registers the life annuity and retirement planning feature states with the NgRx store, as
 * providers for an environment injector.
 */
import { makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { lifeAnnuityFeature } from './life-annuity';
import { retirementPlanningFeature } from './retirement-planning';

export const provideRetirementState = () =>
  makeEnvironmentProviders([provideState(lifeAnnuityFeature), provideState(retirementPlanningFeature)]);
