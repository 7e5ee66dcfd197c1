import { inject } from '@angular/core';
import {
  catchError,
  EMPTY,
  exhaustMap,
  finalize,
  NEVER,
  type Observable,
  Subject,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';

/** Opening takes up to three calls in a row. Beyond this many milliseconds the card would seem dead. */
const PATIENCE = 700;

/**
 * Gives a page its command to open an allocation. Taps are ignored while one is being opened, and a page that was
 * left meanwhile opens nothing.
 *
 * @param prepare Gives the address, from `BoNavigationHelper`.
 */
export function injectReplyOpener(
  prepare: (profitSharingId: string) => Observable<string>,
): (profitSharingId: string) => void {
  const bus = inject(EventBus);
  const notices = inject(PageNotificationHelper);
  const pages = inject(PageStack);
  const taps = new Subject<string>();

  const waitingOverlay$ = timer(PATIENCE).pipe(
    tap(() => bus.publish('OPEN_EVENT')),
    switchMap(() => NEVER.pipe(finalize(() => bus.publish('CLOSE_EVENT')))),
  );

  const open = (profitSharingId: string): Observable<unknown> => {
    const overlay = waitingOverlay$.subscribe();
    const stopWaiting = (): void => overlay.unsubscribe();
    return prepare(profitSharingId).pipe(
      tap({ next: stopWaiting, error: stopWaiting, finalize: stopWaiting }),
      catchError(() => {
        notices.pageUnavailable();
        return EMPTY;
      }),
      switchMap((address) => pages.forward(address)),
    );
  };
  onEachVisit(() => taps.pipe(exhaustMap(open))).subscribe();
  return (profitSharingId) => taps.next(profitSharingId);
}
