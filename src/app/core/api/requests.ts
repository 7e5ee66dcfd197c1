import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, finalize, MonoTypeOperatorFunction, Observable, tap } from 'rxjs';
import type { DataUnavailableData, ErrorPopupData } from '../events/api-events';
import { EventBus } from '../events/event-bus';
import type { WaitingTreatmentOptions } from '../events/ui-events';
import { PageStack } from '../navigation/page-stack';
import { LostAnswer } from './accept-unreadable-answer';
import { ApiProvider } from './api-provider';
import { QueryProgressIndicator } from './query-progress-indicator';
import { reportBugs } from './report-bugs';

/** The operators that stores, facades and effects put on a request. */
@Injectable({ providedIn: 'root' })
export class Requests {
  private readonly bus = inject(EventBus);
  private readonly calls = inject(ApiProvider);
  private readonly pages = inject(PageStack);
  private readonly progress = inject(QueryProgressIndicator);

  /**
   * Tells the employee of a failure and completes without a value. A `notice` leaves the page as it is;
   * `unavailable` also goes back, and is silent once another page than the one that asked is in front. `message` is a
   * translation key, or the event's whole data.
   */
  reportFailure<T>(as: 'notice', message?: string | ErrorPopupData): MonoTypeOperatorFunction<T>;
  reportFailure<T>(as: 'unavailable', message?: string | DataUnavailableData): MonoTypeOperatorFunction<T>;
  reportFailure<T>(
    as: 'notice' | 'unavailable',
    message?: string | ErrorPopupData | DataUnavailableData,
  ): MonoTypeOperatorFunction<T> {
    const data = typeof message === 'string' ? { errorMessage: message } : message;
    const tell = (failure: unknown): void =>
      this.bus.publish(
        as === 'notice' ? 'ERROR_POPUP_EVENT' : 'ERROR_DATA_UNAVAILABLE_EVENT',
        failure instanceof LostAnswer ? { ...data, errorMessage: LostAnswer.TEXT } : data,
      );
    return (request) =>
      defer(() => {
        const asking = this.pages.current;
        return request.pipe(
          reportBugs,
          catchError((failure) => {
            if (as === 'notice' || this.pages.current === asking) tell(failure);
            return EMPTY;
          }),
        );
      });
  }

  /**
   * Locks the buttons on screen until the request ends, and lets it run on when its subscriber leaves. It goes last
   * in the pipe: only the operators before it outlive the subscriber. An effect starts it with `exhaustMap`.
   */
  write<T>(): MonoTypeOperatorFunction<T> {
    return (request) =>
      new Observable((subscriber) => {
        // Not `subscribe(subscriber)`, which would tie the request to that subscription.
        request.pipe(finalize(this.progress.begin())).subscribe({
          next: (answer) => subscriber.next(answer),
          error: (failure) => subscriber.error(failure),
          complete: () => subscriber.complete(),
        });
      });
  }

  /** Covers the screen until the request answers or ends. It closes first: what follows may open it again. */
  underOverlay<T>(options?: WaitingTreatmentOptions): MonoTypeOperatorFunction<T> {
    return (request) =>
      defer(() => {
        let isOpen = true;
        const close = (data?: { failed: true }): void => {
          if (isOpen) this.bus.publish('CLOSE_EVENT', data);
          isOpen = false;
        };
        const fail = (): void => close({ failed: true });
        this.bus.publish('OPEN_EVENT', options);
        return request.pipe(tap({ next: () => close(), error: fail, finalize: fail }));
      });
  }

  /** Marks the request as pending in `ApiProvider`, for a page that shows a request which it did not start. */
  pending<T>(key?: string): MonoTypeOperatorFunction<T> {
    return (request) =>
      defer(() => {
        this.calls.pend(key);
        return request.pipe(finalize(() => this.calls.complete(key)));
      });
  }
}
