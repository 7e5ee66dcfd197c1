/*
 * Registers the aggregator slice with the NgRx store through its providers.
 */
import { provideState } from '@ngrx/store';
import { aggregatorFeature } from './aggregator-slice';

export const provideAggregationState = () => provideState(aggregatorFeature);
