/*
 * Registers the aggregator slice from the neighbouring store file with NgRx.
 */
import { provideState } from '@ngrx/store';
import { aggregatorFeature } from './aggregator';

export const provideAggregationState = () => provideState(aggregatorFeature);
