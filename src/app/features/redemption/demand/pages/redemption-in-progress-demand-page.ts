import { Component, inject } from '@angular/core';
import { filter } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionMessageFacade } from '../../data/redemption-message-facade';
import { RedemptionInProgressDemandContainerComponent } from '../../follow-up/components/redemption-in-progress-demand-container-component';
import { isRedemptionPage } from '../../routes/redemption-steps';
import { EntryDecision } from '../data/entry-decision';

/** The way into the feature: it loads everything anew, then shows the demand in progress or leads on. */
@Component({
  selector: 'app-redemption-in-progress-demand-page',
  imports: [LoadState, PageLayout, RedemptionInProgressDemandContainerComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_ENCOURS">
      <app-load-state [load]="demand">
        <app-redemption-in-progress-demand-container-component
          (goToRedemptionHome)="goToRedemptionHome()"
          (openAskToDeleteFloorValuesDialog)="openAskToDeleteFloorValuesDialog()"
        />
      </app-load-state>
    </app-page-layout>
  `,
})
export class RedemptionInProgressDemandPage {
  private readonly facade = inject(RedemptionFacade);
  private readonly pages = inject(PageStack);

  /** One that awaits documents has a page of its own, which is about to open. */
  protected readonly demand = loadOnVisit(() =>
    this.facade.inProgressDemand$.pipe(filter((demand) => !!demand && !demand.isCompletable)),
  );

  constructor() {
    this.facade.loadInitialMobileData();
    inject(RedemptionMessageFacade).initMessages();

    const { refusal$, nextPage$ } = inject(EntryDecision);
    const notices = inject(PageNotificationHelper);
    onEachVisit(() => refusal$.pipe(this.pages.afterMove())).subscribe(({ message, title }) => {
      notices.pageUnavailable(message, title, false);
      this.leaveFeature();
    });
    // Left in the stack, this page would answer every move back by leading on again.
    onEachVisit(() => nextPage$.pipe(this.pages.afterMove())).subscribe(
      (address) => void this.pages.replace(address, { animated: false }),
    );
  }

  protected goToRedemptionHome(): void {
    void this.pages.forward(RedemptionRoute.REDEMPTION_HOME);
  }

  protected openAskToDeleteFloorValuesDialog(): void {
    this.facade.setShowMobileDeleteFloorValuesDialog(true);
  }

  /** A failure leads here from any step, and the steps below have lost their state to this page's reset. */
  private leaveFeature(): void {
    const outside = this.pages.pages.findLast((page) => !isRedemptionPage(page));
    void this.pages.backTo(outside?.url ?? SavingRoute.ROOT, { animated: false });
  }
}
