/*
 * Wraps the introduction to the notice in the page layout and gives it a continue button, which
 * moves forward to the form. The button has no disabled condition, as there is nothing to fill in
 * here, and the page itself holds no state beyond that button.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementNoticeHomeComponent } from '../components/retirement-notice-home-component';

@Component({
  selector: 'app-retirement-notice-home-page',
  imports: [PageLayout, RetirementNoticeHomeComponent],
  template: `
    <app-page-layout [primaryAction]="next"><app-retirement-notice-home-component /></app-page-layout>
  `,
})
export class RetirementNoticeHomePage {
  private readonly pages = inject(PageStack);

  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    onClick: () => this.onNavigateToNextStep(),
  });

  private onNavigateToNextStep(): void {
    void this.pages.forward(RetirementRoute.RETIREMENT_NOTICE_FORM_FULL);
  }
}
