import { HttpErrorResponse } from '@angular/common/http';
import { catchError, Observable, of, throwError } from 'rxjs';

/** A demand is accepted once the API has answered 2xx, even with a body that is no JSON. */
export const acceptUnreadableAnswer = <T>(request: Observable<T>): Observable<T | null> =>
  request.pipe(
    catchError((failure: unknown) =>
      failure instanceof HttpErrorResponse && failure.status >= 200 && failure.status < 300
        ? of(null)
        : throwError(() => failure),
    ),
  );
