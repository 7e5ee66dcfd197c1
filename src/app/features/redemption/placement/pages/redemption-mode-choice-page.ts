/*
 * Offers two ways of placing and sends each of the child's outputs to its step. The page names
 * steps and leaves their addresses to `RedemptionSteps`, as the same page is registered for
 * available and for blocked savings.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionModeChoiceComponent } from '../components/redemption-mode-choice-component';

@Component({
  selector: 'app-redemption-mode-choice-page',
  imports: [PageLayout, RedemptionModeChoiceComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_DSP_RMB">
      <app-redemption-mode-choice-component
        (goToSimplePlace)="pages.forward(steps.addressOf('SIMPLE_PLACE'))"
        (goToProductPlace)="pages.forward(steps.addressOf('PRODUCT_PLACE'))"
      />
    </app-page-layout>
  `,
})
export class RedemptionModeChoicePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);

  constructor() {
    // Replaces the default way back, the previous page, so that the header leads to `CHOICE`
    // wherever the visit came from.
    showCourseHeader(() => ({ back: this.steps.addressOf('CHOICE') }));
  }
}
