/*
 * Checks that injectStore registers a slice and its effects once, however many facades ask for
 * them. The effect follows each ask with an answer and the reducer counts the answers, so a single
 * number shows what went wrong.
 */
import { inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { createAction, createFeature, createReducer, on } from '@ngrx/store';
import { map } from 'rxjs';
import { provideTestApp } from '../testing/test-app';
import { injectStore } from './inject-store';

const ask = createAction('[Counter] Ask');
const answer = createAction('[Counter] Answer');
const counter = createFeature({
  name: 'counter',
  reducer: createReducer(
    { answers: 0 },
    on(answer, ({ answers }) => ({ answers: answers + 1 })),
  ),
});
const effects = {
  answer$: createEffect(
    (actions = inject(Actions)) =>
      actions.pipe(
        ofType(ask),
        map(() => answer()),
      ),
    { functional: true },
  ),
};

it('hears the first action of a facade, and a second facade neither resets the slice nor doubles its effects', () => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const facadeStore = () => TestBed.runInInjectionContext(() => injectStore(counter, effects));
  facadeStore().dispatch(ask());
  const store = facadeStore();
  store.dispatch(ask());
  // Two asks give 2. A missed first action or a reset slice would give 1, and a doubled effect
  // would give 3.
  expect(store.selectSignal(counter.selectAnswers)()).toBe(2);
});
