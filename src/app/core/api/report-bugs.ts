import { HttpErrorResponse } from '@angular/common/http';
import { Observable, tap, TimeoutError } from 'rxjs';

const isFailedCall = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse || failure instanceof TimeoutError;

/**
 * Stands before a `catchError` or an `error` listener that turns a failure into something else. The interceptor logs
 * failed requests; anything else is a bug, which the `ErrorHandler` gets as if nobody had caught it.
 */
export const reportBugs = <T>(request: Observable<T>): Observable<T> =>
  request.pipe(
    tap({
      error: (failure: unknown) => {
        if (!isFailedCall(failure)) window.reportError(failure);
      },
    }),
  );
