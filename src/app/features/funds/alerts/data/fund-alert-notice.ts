import { inject, type Signal, signal } from '@angular/core';
import { filter, map } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { FundAlertFacade } from './fund-alert-facade';

/**
 * What the alert form has just done, for the page that the employee comes back to. It shows at the top of that page,
 * during one visit.
 */
export function injectFundAlertNotice(frame: () => { scrollToTop(): void }): Signal<Alert | undefined> {
  const alerts = inject(FundAlertFacade);
  const notice = signal<Alert | undefined>(undefined);
  onEachVisit(() => {
    notice.set(undefined);
    // Also one that comes during the visit: the form was left before its answer.
    return alerts.fundAlerts$.pipe(
      map(() => alerts.getFundAlertStateSnapshot().alertMessages),
      filter((message) => !!message),
    );
  }).subscribe((message) => {
    notice.set(message);
    alerts.setAlertMessages(undefined);
    frame().scrollToTop();
  });
  return notice.asReadonly();
}
