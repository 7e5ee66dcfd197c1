import { defer, Observable, ReplaySubject, share, startWith, switchMap, take } from 'rxjs';

/** The answer of a load. One that became outdated on its way is asked for anew. */
export const fresh = <T>(load: () => Observable<T>, outdated$: Observable<unknown>): Observable<T> =>
  outdated$.pipe(startWith(null), switchMap(load), take(1));

/**
 * Holds the answer of a load until it is outdated. All who ask meanwhile share one request, and a failure is not held.
 * To follow the value, repeat it: `.pipe(repeat({ delay: () => outdated$ }))`.
 */
export function held<Args extends unknown[], T>(
  load: (...args: Args) => Observable<T>,
  outdated$: Observable<unknown>,
): (...args: Args) => Observable<T> {
  let latest: Args;
  const answer$ = fresh(() => load(...latest), outdated$).pipe(
    share({ connector: () => new ReplaySubject(1), resetOnComplete: () => outdated$ }),
  );
  return (...args) =>
    defer(() => {
      latest = args;
      return answer$;
    });
}
