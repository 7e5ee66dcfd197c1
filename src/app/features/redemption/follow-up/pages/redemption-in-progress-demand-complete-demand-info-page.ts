/*
 * First step of completing a demand: it prepares the store, shows the container and moves on to
 * the documents step when the container asks. The preparation happens in the constructor, so each
 * new instance of the page begins without the case and files chosen before.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionInProgressDemandCompleteDemandInfoContainerComponent } from '../components/redemption-in-progress-demand-complete-demand-info-container-component';

@Component({
  selector: 'app-redemption-in-progress-demand-complete-demand-info-page',
  imports: [PageLayout, RedemptionInProgressDemandCompleteDemandInfoContainerComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_INCOMPLETE">
      <app-redemption-in-progress-demand-complete-demand-info-container-component
        (goToCompleteDemandPj)="goToCompleteDemandPj()"
      />
    </app-page-layout>
  `,
})
export class RedemptionInProgressDemandCompleteDemandInfoPage {
  private readonly pages = inject(PageStack);

  constructor() {
    const facade = inject(RedemptionFacade);
    // `takeUntilDestroyed()` without an argument needs an injection context, so this call must
    // stay in the constructor. The emitted value is not used here.
    facade.loadEarlyReleaseFamilies().pipe(takeUntilDestroyed()).subscribe();
    facade.updateRedemptionEarlyReleaseItem(null);
    // Files are kept per document group of a case, so they are dropped together with the case.
    facade.resetDocuments();
  }

  protected goToCompleteDemandPj(): void {
    // `forward` keeps this step behind the next one; `void` marks the promise as deliberately not
    // awaited.
    void this.pages.forward(RedemptionRoute.REDEMPTION_COMPLETE_DEMAND_PJ);
  }
}
