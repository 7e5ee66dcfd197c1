import { inject } from '@angular/core';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { NavigationService } from '@core/navigation/navigation-service';
import { header, type HeaderOptions } from '@core/navigation/page-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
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
