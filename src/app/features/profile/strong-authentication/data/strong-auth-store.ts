/*
 * Keeps the last registered write and sends it in two passes. The dry pass sends it with empty
 * headers; a 403 that carries a request id becomes a null value and, if the asking page is still
 * in front, an event with that id. The final pass sends the same write with the proof in a header
 * and then invalidates the employee's cache. setRequest has to come before either pass, otherwise
 * both fail with an error.
 */
import { HttpErrorResponse, HttpHeaders } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Requests } from '@core/api/requests';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { PageStack } from '@core/navigation/page-stack';
import { SessionCacheHelper } from '@core/storage/session-cache-helper';
import { ObservableStore } from '@core/store/observable-store';
import { catchError, defer, Observable, of, tap, throwError } from 'rxjs';

/** A write that the API accepts only with a proof. It must send the headers that it is given. */
export type ProtectedRequest = (headers: HttpHeaders) => Observable<unknown>;

/**
 * Gives an id only for an HTTP 403 whose first error has the expected code. Another status or
 * code, a failure that is no HTTP response, or a missing id gives undefined, which the dry run
 * treats as a plain refusal.
 */
function requestIdOf(failure: unknown): string | undefined {
  if (!(failure instanceof HttpErrorResponse) || failure.status !== 403) return undefined;
  const error = ApiErrorHelper.getFirstError(failure);
  return error?.code === 'strong_authentication_required'
    ? error.additionalInformation?.requestId
    : undefined;
}

@Injectable({ providedIn: 'root' })
export class StrongAuthStore extends ObservableStore<{ request: ProtectedRequest | null }> {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly user = inject(UserProvider);

  constructor() {
    super({ request: null });
  }

  setRequest(request: ProtectedRequest): void {
    this.setState({ request });
  }

  doDryRequest(): Observable<unknown> {
    return this.withRequest((request) => {
      // Noted before the request leaves, because the check after the failure needs the page that
      // asked, not the one in front by then.
      const asking = this.pages.current;
      this.bus.publish('PRE_STRONG_AUTHENTICATION_REQUIRED');
      return request(new HttpHeaders()).pipe(
        catchError((failure: unknown) => {
          const requestId = requestIdOf(failure);
          if (!requestId) {
            // Follows the event published before the request, so that its listeners learn that no
            // proof will be asked for. The caller gets the original failure unchanged.
            this.bus.publish('STRONG_AUTHENTICATION_CANCELLED');
            return throwError(() => failure);
          }
          return of(null).pipe(
            this.pages.afterMove(),
            // Another form in front, or the same one opened anew, would send its own entries with this proof.
            tap(() => {
              if (this.pages.current === asking)
                this.bus.publish('STRONG_AUTHENTICATION_REQUIRED', requestId);
            }),
          );
        }),
      );
    });
  }

  doFinalRequest(proof: string): Observable<unknown> {
    // Read when the method is called, so the cache invalidated after the write is that of the
    // employee who started it.
    const employeeId = this.user.requireEmployeeId();
    return this.withRequest((request) =>
      request(new HttpHeaders({ 'Strong-Authentication': proof })).pipe(
        tap(() => SessionCacheHelper.invalidateEmployeeCache(employeeId)),
        this.requests.pending(),
      ),
    );
  }

  /**
   * Takes the request at the time of the call, so a later setRequest does not alter an observable
   * already returned. With defer, nothing is sent or published before someone subscribes, and each
   * subscription sends anew.
   */
  private withRequest(send: (request: ProtectedRequest) => Observable<unknown>): Observable<unknown> {
    const { request } = this.state;
    return request ? defer(() => send(request)) : throwError(() => new Error('No registered request'));
  }
}
