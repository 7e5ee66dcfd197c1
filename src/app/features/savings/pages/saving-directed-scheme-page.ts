import { Component, DestroyRef, inject } from '@angular/core';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { DirectedSchemeFacade } from '@features/funds/public';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { filter, Subject, switchMap, takeUntil } from 'rxjs';
import { SavingFacade } from '../data/saving-facade';

/** Changes the directed scheme of the plan that the plan page has selected, then returns to the home page. */
@Component({
  selector: 'app-saving-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class SavingDirectedSchemePage {
  constructor() {
    const schemes = inject(DirectedSchemeFacade);
    const savings = inject(SavingFacade);
    const notices = inject(PageNotificationHelper);
    const pages = inject(PageStack);
    const { isWriteQueryInProgress } = inject(QueryProgressIndicator);

    // A change that is still under way when the page is left must drop the held savings, or report its failure, too.
    const destroyed = new Subject<void>();
    inject(DestroyRef).onDestroy(() => destroyed.next());
    const settled$ = destroyed.pipe(
      switchMap(() => isWriteQueryInProgress),
      filter((isWriting) => !isWriting),
    );
    schemes.updateAccepted$.pipe(takeUntil(settled$)).subscribe(() => savings.clearCache());
    schemes.unexpectedError$.pipe(filter(Boolean), takeUntil(settled$)).subscribe(() => notices.tryLater());

    onEachVisit(() => schemes.updateSuccessAlerts$.pipe(filter(Boolean))).subscribe(
      () => void pages.root(SavingRoute.ROOT),
    );
  }
}
