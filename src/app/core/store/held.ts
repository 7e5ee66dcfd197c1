import {
  catchError,
  concat,
  defer,
  EMPTY,
  Observable,
  repeat,
  ReplaySubject,
  share,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';

/** The answer of a load. One that became outdated on its way is asked for anew. */
export const fresh = <T>(load: () => Observable<T>, outdated$: Observable<unknown>): Observable<T> =>
  outdated$.pipe(startWith(null), switchMap(load), take(1));

/** The answer of a held load, and each newer one. A failed renewal is silent: the former answer stays. */
export const followed = <T>(load: () => Observable<T>, outdated$: Observable<unknown>): Observable<T> => {
  const renewal$ = outdated$.pipe(
    take(1),
    switchMap(() =>
      load().pipe(
        reportBugs,
        catchError(() => EMPTY),
      ),
    ),
  );
  return concat(defer(load), renewal$.pipe(repeat()));
};

/** Holds the answer of a load until it is outdated. All who ask meanwhile share one request; a failure is not held. */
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
