import { inject, type Signal, signal } from '@angular/core';
import { of } from 'rxjs';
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
  onEachVisit(() => of(alerts.getFundAlertStateSnapshot())).subscribe(({ alertMessages }) => {
    notice.set(alertMessages);
    alerts.setAlertMessages(undefined);
    if (alertMessages) frame().scrollToTop();
  });
  return notice.asReadonly();
}
