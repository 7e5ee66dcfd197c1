import { inject, Signal, signal, untracked } from '@angular/core';
import { defer, finalize, Observable, switchMap, take } from 'rxjs';
import { Requests } from '../api/requests';
import { PageStack } from '../navigation/page-stack';
import { injectHostPage } from './host-page';

export interface Write<Args extends unknown[]> {
  readonly pending: Signal<boolean>;
  /** Does nothing while the last run is pending. */
  readonly run: (...args: Args) => void;
}

/**
 * A write that goes out once. The buttons on screen are locked until it ends, and leaving the page cancels nothing.
 * A failure that `send` lets through shows the try-later notice.
 *
 * @param send Its first value is the success. What must follow even when the page was left, such as opening the
 *   ending page of a demand, belongs in this stream.
 * @param onSuccess Runs only if the page is still in front. Return the promise of a navigation or a reload, and the
 *   buttons stay locked until it settles.
 */
export function createWrite<Args extends unknown[], T>(
  send: (...args: Args) => Observable<T>,
  onSuccess?: (answer: T) => unknown,
): Write<Args> {
  const requests = inject(Requests);
  const pages = inject(PageStack);
  const { isInFront } = injectHostPage();
  const pending = signal(false);

  const run = (...args: Args): void => {
    if (pending()) return;
    pending.set(true);
    defer(() => send(...args))
      .pipe(
        take(1),
        requests.reportFailure('notice'),
        pages.afterMove(),
        switchMap((answer) => Promise.resolve(isInFront() && onSuccess?.(answer))),
        finalize(() => pending.set(false)),
        requests.write(),
      )
      .subscribe();
  };
  // Called from an effect, `run` must not depend on `pending`: the effect would send again after each answer.
  return { pending: pending.asReadonly(), run: (...args) => untracked(() => run(...args)) };
}
