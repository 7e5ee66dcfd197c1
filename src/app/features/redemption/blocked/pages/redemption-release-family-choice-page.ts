import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionReleaseFamilyChoiceComponent } from '../components/redemption-release-family-choice-component';

@Component({
  selector: 'app-redemption-release-family-choice-page',
  imports: [PageLayout, RedemptionReleaseFamilyChoiceComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_DEBLO_RMB">
      <app-redemption-release-family-choice-component (goToNextStep)="goToNextStep()" />
    </app-page-layout>
  `,
})
export class RedemptionReleaseFamilyChoicePage {
  private readonly pages = inject(PageStack);

  constructor() {
    const facade = inject(RedemptionFacade);
    facade.updateRedemptionEarlyReleaseItem(null);
    onEachVisit(() => of(null)).subscribe(() => facade.setAccountManagerCompany(null));
  }

  protected goToNextStep(): void {
    void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_ITEM_CHOICE);
  }
}
