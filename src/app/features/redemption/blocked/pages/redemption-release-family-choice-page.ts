/*
 * Wraps the family choice in a page layout with its message feature code and moves on to the
 * choice of case when a family has been picked. The family is not passed along: the component has
 * stored it in the facade by then.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { PageLayout } from '@design-system/page/page-layout';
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

  protected goToNextStep(): void {
    void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_ITEM_CHOICE);
  }
}
