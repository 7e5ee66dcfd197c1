/*
 * Hosts the step between the products and the funds. One output of the child moves forward to the
 * funds, the other returns to the products, and the button hands over to the child's own update
 * method.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionOriginPlaceComponent } from '../components/redemption-origin-place-component';

@Component({
  selector: 'app-redemption-origin-place-page',
  imports: [PageLayout, RedemptionOriginPlaceComponent],
  template: `
    <app-page-layout [primaryAction]="primaryAction">
      <app-redemption-origin-place-component
        (goToFundPlace)="pages.forward(steps.addressOf('FUND_PLACE'))"
        (goToProductPlace)="pages.backTo(steps.addressOf('PRODUCT_PLACE'))"
      />
    </app-page-layout>
  `,
})
export class RedemptionOriginPlacePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);
  private readonly place = viewChild.required(RedemptionOriginPlaceComponent);

  /**
   * There is no `disabled` rule here, so the child's method has to cope with whatever state the
   * entries are in.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-valid',
    icon: 'done',
    onClick: () => this.place().updateRedeemAbleSavingAndGoToProductPlace(),
  });

  constructor() {
    // Both options are given, so neither the course's title nor the previous page from
    // `showCourseHeader` is used.
    showCourseHeader(() => ({
      title: 'component.redemption.breadcrumb.product-place',
      back: this.steps.addressOf('PRODUCT_PLACE'),
    }));
  }
}
