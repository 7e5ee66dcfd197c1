/*
 * Drives `injectFirstAnswers` with fake timers, one subject for the operation cards and one signal
 * for a page load.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import type { PageLoadStatus } from '@core/page/load-on-visit';
import { DashboardFacade } from '@features/operations/public';
import { injectFirstAnswers } from './first-answers';

/**
 * The fake clock has to be in place before the helper is called, or its timers would run on the
 * real one.
 */
function start() {
  vi.useFakeTimers();
  const cards$ = new BehaviorSubject(false);
  const status = signal<PageLoadStatus>('loading');
  TestBed.configureTestingModule({
    providers: [{ provide: DashboardFacade, useValue: { operationCardsAnswered$: cards$ } }],
  });
  const hasAnswers = TestBed.runInInjectionContext(() => injectFirstAnswers([{ status }]));
  // `tick` flushes the effect through which the status signal reaches its observable; the 20 ms
  // then let the delayed answer through. Three calls use up 60 ms, far from the limit of 1500.
  const isShown = (): boolean => {
    TestBed.tick();
    vi.advanceTimersByTime(20);
    return hasAnswers();
  };
  return { cards$, status, isShown };
}

afterEach(() => vi.useRealTimers());

it('waits for every source, a failed one too, and not again for a retry', () => {
  const { cards$, status, isShown } = start();
  status.set('failed');
  expect(isShown()).toBe(false);
  cards$.next(true);
  expect(isShown()).toBe(true);
  status.set('loading');
  expect(isShown()).toBe(true);
});

it('gives up on a slow answer', () => {
  const { cards$, isShown } = start();
  cards$.next(true);
  expect(isShown()).toBe(false);
  // The status is still loading, so only the timer can turn the result true: 20 + 1500 ms have
  // passed by now.
  vi.advanceTimersByTime(1500);
  expect(isShown()).toBe(true);
});
