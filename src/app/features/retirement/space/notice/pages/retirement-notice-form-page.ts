/*
 * Hosts the notice form and puts a continue button in the page layout. The button reads the form's
 * validity through a view query and, on click, has the form validated before moving to the
 * synthesis.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementNoticeFormComponent } from '../components/retirement-notice-form-component';

@Component({
  selector: 'app-retirement-notice-form-page',
  imports: [PageLayout, RetirementNoticeFormComponent],
  template: `
    <app-page-layout [primaryAction]="next"><app-retirement-notice-form-component /></app-page-layout>
  `,
})
export class RetirementNoticeFormPage {
  private readonly pages = inject(PageStack);
  private readonly form = viewChild(RetirementNoticeFormComponent);

  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    // The form is undefined until the view exists, and the button counts as disabled during that
    // time.
    disabled: () => !this.form()?.isFormValid(),
    onClick: () => this.onContinue(),
  });

  private onContinue(): void {
    const form = this.form();
    if (!form?.isFormValid()) return;
    // Must come before the move, because the synthesis route is guarded by a check on the stored
    // date and files.
    form.validateForm();
    void this.pages.forward(RetirementRoute.RETIREMENT_NOTICE_SYNTHESIS_FULL);
  }
}
