import { NEVER, Observable, take, takeUntil } from 'rxjs';

/**
 * Starts a command when subscribed to, emits its first success and completes; after a failure, without a value.
 * It listens before it starts: the outcome may come at once.
 */
export const outcomeOf = <T>(
  start: () => void,
  success$: Observable<T>,
  failure$: Observable<unknown> = NEVER,
): Observable<T> =>
  new Observable((subscriber) => {
    const outcome = success$.pipe(takeUntil(failure$), take(1)).subscribe(subscriber);
    start();
    return outcome;
  });
