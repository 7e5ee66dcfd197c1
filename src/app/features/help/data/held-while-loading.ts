import { catchError, defer, EMPTY, merge, Observable, tap, throwError } from 'rxjs';

/** Follows what a store holds while a load refreshes it. The load's failure only counts when nothing is held. */
export const heldWhileLoading = <T>(held$: Observable<T>, load$: Observable<T>): Observable<T> =>
  defer(() => {
    let isHeld = false;
    return merge(
      held$.pipe(tap(() => (isHeld = true))),
      load$.pipe(catchError((failure: unknown) => (isHeld ? EMPTY : throwError(() => failure)))),
    );
  });
