/*
 * Hosts the step where the products are placed. The child's outputs lead forward to the origins or
 * straight to the funds, while the button leaves for the step after the placement and is disabled
 * as long as the child finds the placement invalid.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionProductPlaceComponent } from '../components/redemption-product-place-component';
import { ASK_LABEL } from '../data/ask-label';

@Component({
  selector: 'app-redemption-product-place-page',
  imports: [PageLayout, RedemptionProductPlaceComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_MOD" [primaryAction]="primaryAction">
      <app-redemption-product-place-component
        (goToOriginPlace)="pages.forward(steps.addressOf('ORIGIN_PLACE'))"
        (goToFundPlace)="pages.forward(steps.addressOf('FUND_PLACE'))"
      />
    </app-page-layout>
  `,
})
export class RedemptionProductPlacePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);
  private readonly layout = viewChild.required(PageLayout);
  private readonly place = viewChild.required(RedemptionProductPlaceComponent);

  protected readonly primaryAction = new ButtonConfig({
    label: ASK_LABEL,
    icon: 'done',
    disabled: () => !this.place().isPlacementValid(),
    // The next step is looked up at the press, not when the page is built. `void` drops the result
    // of `forward`, so nothing here waits for the navigation.
    onClick: () => void this.pages.forward(this.steps.afterPlacement()),
  });

  constructor() {
    showCourseHeader();
  }

  /** Back from a plan far down the list, the reason for the disabled button would be out of sight. */
  ionViewDidEnter(): void {
    // Ionic calls this hook at each entry, also when a page kept on the stack is shown again,
    // where `ngOnInit` would not run a second time.
    if (this.place().isRefused()) this.layout().scrollToTop();
  }
}
