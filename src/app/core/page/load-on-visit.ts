import { computed, Signal, signal } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  defer,
  map,
  Observable,
  of,
  startWith,
  Subject,
  switchMap,
  tap,
} from 'rxjs';
import { reportBugs } from '../api/report-bugs';
import { onEachVisit } from './on-each-visit';

export type PageLoadStatus = 'loading' | 'ready' | 'failed';

export interface PageLoad<T> {
  readonly status: Signal<PageLoadStatus>;
  /** The latest value while the status is `ready`. */
  readonly value: Signal<T | undefined>;
  /** Loads again, after a failure or a write. Resolves at the first value, at a failure, or when the page is left. */
  readonly reload: () => Promise<void>;
}

interface LoadState<T> {
  status: PageLoadStatus;
  value?: T;
}

const LOADING: LoadState<never> = { status: 'loading' };
const FAILED: LoadState<never> = { status: 'failed' };

/**
 * Follows `load()` during each visit of the page, for `app-load-state` to draw. What is shown stays until a reload
 * answers. A stream that fails, or completes without a value as after `reportFailure`, counts as failed.
 */
export function loadOnVisit<T>(load: () => Observable<T>): PageLoad<T> {
  const state = signal<LoadState<T>>(LOADING);
  const reloads = new Subject<() => void>();

  const attempt = (settle?: () => void): Observable<LoadState<T>> => {
    state.update((shown) => (shown.status === 'failed' ? LOADING : shown));
    return defer(load).pipe(
      map((value): LoadState<T> => ({ status: 'ready', value })),
      defaultIfEmpty(FAILED),
      reportBugs,
      catchError(() => of(FAILED)),
      tap({ next: () => settle?.(), finalize: settle }),
    );
  };
  onEachVisit(() => reloads.pipe(startWith(undefined), switchMap(attempt))).subscribe((next) =>
    state.set(next),
  );

  return {
    status: computed(() => state().status),
    value: computed(() => state().value),
    reload: () => new Promise((resolve) => (reloads.observed ? reloads.next(resolve) : resolve())),
  };
}
