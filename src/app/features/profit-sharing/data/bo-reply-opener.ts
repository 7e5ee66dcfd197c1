import { inject } from '@angular/core';
import { catchError, EMPTY, exhaustMap, type Observable, Subject, switchMap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { waitVisibly } from '@core/page/wait-visibly';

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

  const open = (profitSharingId: string): Observable<unknown> =>
    prepare(profitSharingId).pipe(
      waitVisibly(bus),
      reportBugs,
      catchError(() => {
        notices.pageUnavailable();
        return EMPTY;
      }),
      pages.afterMove(),
      switchMap((address) => pages.forward(address)),
    );
  onEachVisit(() => taps.pipe(exhaustMap(open))).subscribe();
  return (profitSharingId) => taps.next(profitSharingId);
}
