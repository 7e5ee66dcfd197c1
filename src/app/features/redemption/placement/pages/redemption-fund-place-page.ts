/*
 * Puts the entry of one origin's funds into a page with a button and a header. The child supplies
 * the button's label, its validity and the action behind it, and its outputs say where to go next.
 * The page turns these into moves on the stack: `backTo` for the earlier steps, `forward` for the
 * explanation of floor values.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionFundPlaceComponent } from '../components/redemption-fund-place-component';

@Component({
  selector: 'app-redemption-fund-place-page',
  imports: [PageLayout, RedemptionFundPlaceComponent],
  template: `
    <app-page-layout [primaryAction]="primaryAction">
      <app-redemption-fund-place-component
        (goToOriginPlace)="pages.backTo(steps.addressOf('ORIGIN_PLACE'))"
        (goToProductPlace)="pages.backTo(steps.addressOf('PRODUCT_PLACE'))"
        (goToFloorValueAbout)="pages.forward(floorValueAbout)"
      />
    </app-page-layout>
  `,
})
export class RedemptionFundPlacePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);
  protected readonly floorValueAbout = RedemptionRoute.REDEMPTION_AVAILABLE_FLOOR_VALUE_ABOUT;
  private readonly place = viewChild.required(RedemptionFundPlaceComponent);

  /**
   * The callbacks put off reading `place()`: a required view child throws when it is read before
   * the view exists, as it would be here.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: () => this.place().submitLabel(),
    icon: 'done',
    disabled: () => !this.place().isPlacementValid(),
    onClick: () => this.place().updateCompartmentAndGoToPreviousStep(),
  });

  constructor() {
    const facade = inject(RedemptionFacade);
    showCourseHeader(() => {
      // Read inside the callback, so each visit shows the plan chosen by then. Without a plan, the
      // title is the course's and the way back is the product step.
      const plan = facade.getStateSnapshot().selectedRedeemableSaving;
      return {
        title: plan?.title ?? this.steps.getTitle(),
        back: this.steps.addressOf(plan?.requireOriginSelectionStep ? 'ORIGIN_PLACE' : 'PRODUCT_PLACE'),
      };
    });
  }
}
