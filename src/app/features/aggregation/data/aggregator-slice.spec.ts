/*
 * Runs single actions through the reducer and compares the whole state, so that a change to an
 * unrelated field fails too.
 */
import type { Action } from '@ngrx/store';
import type { ExternalAccount } from '../models/aggregation';
import { aggregatorFeature, AggregatorApiActions, AggregatorState } from './aggregator-slice';

const { reducer } = aggregatorFeature;
/**
 * An action that no case handles makes the reducer return its initial state.
 */
const initial = reducer(undefined, { type: '' });

const account = (id: string): ExternalAccount => ({ id, totalValue: 1, products: [] });
const deletion = AggregatorApiActions.deleteAggregatedAccountSuccess({
  externalAccount: account('b'),
  isLastAccount: false,
});
const update = (updatedAggregatorId: 'aggregation' | 'brqaggregation') =>
  AggregatorApiActions.additionalProductUpdateSuccess({ updatedAggregatorId });

// A list that was not loaded stays `null` after a deletion, and does not become empty. Of the two
// products, `brqaggregation` alone ends its own offer.
it.each<[Partial<AggregatorState>, Action, Partial<AggregatorState>]>([
  [
    { externalAccounts: ['a', 'b', 'c'].map(account) },
    deletion,
    { externalAccounts: ['a', 'c'].map(account) },
  ],
  [{ externalAccounts: null }, deletion, { externalAccounts: null }],
  [{ showBrqEnrollment: true }, update('aggregation'), { showBrqEnrollment: true }],
  [{ showBrqEnrollment: true }, update('brqaggregation'), { showBrqEnrollment: false }],
])('%j, then %j, gives %j', (before, action, after) => {
  expect(reducer({ ...initial, ...before }, action)).toEqual({ ...initial, ...after });
});
