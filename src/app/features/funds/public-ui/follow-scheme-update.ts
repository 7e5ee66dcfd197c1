import { DestroyRef, inject } from '@angular/core';
import { filter, Subject, switchMap, takeUntil } from 'rxjs';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { DirectedSchemeFacade } from '../directed-schemes/data/directed-scheme-facade';

interface SchemeUpdateHandlers {
  /** Drops what the change has outdated. Runs also when the page was left before the answer. */
  refresh?: () => void;
  /** Runs only if the page is still in front. */
  leave: () => unknown;
}

/** For the constructor of a page that hosts the directed scheme screen. An unexpected failure shows the try-later notice. */
export function followSchemeUpdate({ refresh, leave }: SchemeUpdateHandlers): void {
  const schemes = inject(DirectedSchemeFacade);
  const notices = inject(PageNotificationHelper);
  const pages = inject(PageStack);
  const { isWriteQueryInProgress } = inject(QueryProgressIndicator);

  const destroyed = new Subject<void>();
  inject(DestroyRef).onDestroy(() => destroyed.next());
  const settled$ = destroyed.pipe(
    switchMap(() => isWriteQueryInProgress),
    filter((isWriting) => !isWriting),
  );
  const success$ = schemes.updateSuccessAlerts$.pipe(filter(Boolean));
  schemes.updateAccepted$.pipe(takeUntil(settled$)).subscribe(() => refresh?.());
  schemes.unexpectedError$.pipe(filter(Boolean), takeUntil(settled$)).subscribe(() => notices.tryLater());

  onEachVisit(() => success$.pipe(pages.afterMove())).subscribe(() => void leave());
}
