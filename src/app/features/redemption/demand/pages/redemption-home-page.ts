/*
 * Lets the user choose a kind of withdrawal. The container's four outputs each hand a route to one
 * shared payout check, so none of them navigates from here directly. Apart from that path, a
 * subscription made in the constructor shows a notice when the facade reports the page
 * unavailable.
 */
import { Component, inject } from '@angular/core';
import { filter, take } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionHomeContainerComponent } from '../components/redemption-home-container-component';
import { PayoutCheck } from '../data/payout-check';

@Component({
  selector: 'app-redemption-home-page',
  imports: [PageLayout, RedemptionHomeContainerComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_DEMANDE">
      <app-redemption-home-container-component
        (goToRedemptionManagerChoice)="payoutCheck.open(routes.REDEMPTION_AVAILABLE_MANAGER_CHOICE)"
        (goToRedemptionInsurer)="payoutCheck.open(routes.REDEMPTION_AVAILABLE_INSURER)"
        (goToRedemptionChoice)="payoutCheck.open(routes.REDEMPTION_AVAILABLE_CHOICE)"
        (goToRedemptionEarlyReleaseChoice)="payoutCheck.open(routes.REDEMPTION_BLOCKED_RELEASE_FAMILY_CHOICE)"
      />
    </app-page-layout>
  `,
})
export class RedemptionHomePage {
  /**
   * Templates see only members of the class, so the imported routes need this alias.
   */
  protected readonly routes = RedemptionRoute;
  protected readonly payoutCheck = new PayoutCheck();

  constructor() {
    // Both are resolved here because the callbacks below may run outside an injection context,
    // where inject throws. With take(1) a visit shows at most one notice, and false values are
    // skipped until then.
    const facade = inject(RedemptionFacade);
    const notices = inject(PageNotificationHelper);
    // A load of the entry page may fail after that page has led here.
    onEachVisit(() => facade.pageUnavailable$.pipe(filter(Boolean), take(1))).subscribe(() =>
      notices.pageUnavailable(),
    );
  }
}
