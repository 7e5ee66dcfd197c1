import { HttpErrorResponse } from '@angular/common/http';
import { catchError, defer, Observable, of, OperatorFunction, retry, throwError, throwIfEmpty } from 'rxjs';

/** The API may have taken this demand all the same: sent again, it might count twice. */
export class LostAnswer extends HttpErrorResponse {
  static readonly TEXT = 'error.lost-answer';

  constructor({ error, headers, status, url }: HttpErrorResponse) {
    super({ error: error as unknown, headers, status, url: url ?? undefined });
  }
}

/**
 * No response, or a gateway's word that it got none that it could read. With any other status, such as 408 or 503, the
 * API itself says that it has not taken the demand.
 */
const NO_ANSWER: readonly number[] = [0, 502, 504];

/**
 * A demand is accepted once the API has answered 2xx, even with a body that is no JSON. Without any answer, its
 * failure is a `LostAnswer`.
 */
export const acceptUnreadableAnswer = <T>(request: Observable<T>): Observable<T | null> =>
  defer(() => {
    // What a phone without a network sends has surely not arrived.
    const mayArrive = navigator.onLine;
    return request.pipe(
      catchError((failure: unknown) => {
        if (!(failure instanceof HttpErrorResponse)) return throwError(() => failure);
        if (failure.status >= 200 && failure.status < 300) return of(null);
        const isLost = mayArrive && NO_ANSWER.includes(failure.status);
        return throwError(() => (isLost ? new LostAnswer(failure) : failure));
      }),
    );
  });

/**
 * Goes after `acceptUnreadableAnswer`: when the answer was lost, `find` looks whether the demand was recorded all the
 * same, and gives a value if so. Otherwise, or if it fails too, the answer stays lost.
 */
export const acceptRecorded = <T, R>(find: () => Observable<R>): OperatorFunction<T, T | R> =>
  catchError((failure: unknown) => {
    const fail = (): Observable<never> => throwError(() => failure);
    return failure instanceof LostAnswer ? find().pipe(throwIfEmpty(), catchError(fail)) : fail();
  });

/** For what may arrive twice: it goes out again when its answer was lost. */
export const repeatIfLost = <T>(request: Observable<T>): Observable<T | null> =>
  acceptUnreadableAnswer(request).pipe(
    retry({
      count: 1,
      delay: (failure: unknown) => (failure instanceof LostAnswer ? of(null) : throwError(() => failure)),
    }),
  );

/** For a deletion: it may arrive twice, and also succeeds when there is nothing left to delete. */
export const acceptDeletion = (request: Observable<unknown>): Observable<unknown> =>
  repeatIfLost(request).pipe(
    catchError((failure: unknown) =>
      failure instanceof HttpErrorResponse && failure.status === 404 ? of(null) : throwError(() => failure),
    ),
  );
