/*
 * Wraps the choice component in the page layout and turns its three outputs into forward
 * navigation. The addresses come from the course's steps and are worked out when the output fires,
 * so they reflect the choice just made. The facade's savings data is restored on creation and
 * again on visits.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionChoiceComponent } from '../components/redemption-choice-component';

@Component({
  selector: 'app-redemption-choice-page',
  imports: [PageLayout, RedemptionChoiceComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_DSP_RMB">
      <app-redemption-choice-component
        (goToRedemptionMode)="pages.forward(steps.addressOf('MODE_CHOICE'))"
        (goToPlace)="pages.forward(steps.addressOf('PRODUCT_PLACE'))"
        (goToRecap)="pages.forward(steps.afterPlacement())"
      />
    </app-page-layout>
  `,
})
export class RedemptionChoicePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);

  constructor() {
    showCourseHeader();
    const facade = inject(RedemptionFacade);
    // "Everything but the deductible payments" leaves only that selection in the state.
    facade.restoreRedeemableSavingData();
    // The constructor runs once per instance, so a return to an existing page needs this second
    // call. The value of of(null) is irrelevant; it only gives each visit one emission to react
    // to.
    onEachVisit(() => of(null)).subscribe(() => facade.restoreRedeemableSavingData());
  }
}
