import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { ActionCreator, Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { injectStore } from '@core/store/inject-store';
import { SavingEffects, savingFeature } from '@features/savings/public';
import { AggregatorEffects } from './aggregator-effects';
import { aggregatorFeature } from './aggregator-slice';

/** With both slices running: the aggregator's effects also reload the savings. */
export function injectAggregationStore(): Store {
  injectStore(savingFeature, SavingEffects);
  return injectStore(aggregatorFeature, AggregatorEffects);
}

/** Emits, without a value, at each of these actions. */
export const injectEvent = (...types: ActionCreator[]): Observable<void> =>
  inject(Actions).pipe(
    ofType(...types),
    map(() => undefined),
  );
