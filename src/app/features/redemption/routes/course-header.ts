import { inject } from '@angular/core';
import { filter, type Observable, of } from 'rxjs';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { NavigationService } from '@core/navigation/navigation-service';
import { header, type HeaderOptions } from '@core/navigation/page-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { REDEMPTION_CANCEL_DEMAND } from '../rules/constants';
import { RedemptionSteps } from './redemption-steps';

/** Sets a step's header at each visit: the course's title and a way back to the previous page, unless `own` differs. */
export function showCourseHeader(own?: () => HeaderOptions): void {
  const breadcrumbs = inject(BreadcrumbStore);
  const navigation = inject(NavigationService);
  const steps = inject(RedemptionSteps);
  onEachVisit(() =>
    of({
      title: steps.getTitle(),
      back: navigation.getPreviousRouteUrl() ?? RedemptionRoute.REDEMPTION_HOME,
      ...own?.(),
    }),
  ).subscribe((options) => breadcrumbs.setBreadcrumb(header(options)));
}

/** Presses of the header's close button. A demand on its way, sent from this page or an earlier one, is past giving up. */
export function onCancelDemand(): Observable<unknown> {
  const bus = inject(EventBus);
  const { isWriting } = inject(QueryProgressIndicator);
  return onEachVisit(() => bus.of(REDEMPTION_CANCEL_DEMAND)).pipe(filter(() => !isWriting()));
}
