/*
 * Hosts the mandate form and keeps the mandate in progress in the facade between this page and the
 * recap. The footer appears once the form is valid, and blocking messages disable its button. The
 * page also sets its own header, whose way back depends on the mandate and on the payment modes on
 * offer. On destruction it clears the mandate, provided the state still holds the one this page
 * knows.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { take } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import { MandateForm } from './mandate-form';

@Component({
  selector: 'app-voluntary-payment-mandate-selection-page',
  imports: [MandateForm, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="form.isFormValid() ? footer : undefined">
      <app-mandate-form #form />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.next"
        [disabled]="!!form.messages()?.isBlocking"
        (validate)="saveMandateAndGoToRecap(form)"
      />
    </ng-template>
  `,
})
export class MandateSelectionPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly pages = inject(PageStack);
  /**
   * Not readonly: it follows what the page saves, because the cleanup compares it with the state
   * by reference.
   */
  private mandate = this.facade.getStateSnapshot().mandateWip;

  constructor() {
    inject(StepTracer).view('INVESTMENT_MANDATE_SELECTION_PUNCTUAL', 'INVESTMENT_MANDATE_SELECTION_RECURING');

    const breadcrumbs = inject(BreadcrumbStore);
    // One value is taken per visit, so the header is worked out again when the customer returns
    // but not while the page is open.
    onEachVisit(() => this.facade.paymentModeOptions$.pipe(take(1))).subscribe((options) => {
      const step = options.hasPaymentModeMoreThanOneOption
        ? VoluntaryPaymentRoute.PAYMENT_MODE_FULL
        : VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL;
      // A mandate with an id goes back to the investment's detail, whatever the payment options.
      const back = this.mandate?.mandateId ? InvestmentsRoute.DETAIL_FULL : step;
      breadcrumbs.setBreadcrumb(
        header({ title: 'component.investment.payment-option.mandate-form.breadcrumb', back }),
      );
    });

    // A page is destroyed after its transition, when another mandate may already be in progress.
    inject(DestroyRef).onDestroy(() => {
      if (this.facade.getStateSnapshot().mandateWip === this.mandate) this.facade.saveMandate(null);
    });
  }

  protected saveMandateAndGoToRecap(form: MandateForm): void {
    // False without consent and undefined for an invalid form; either one stops here with nothing
    // saved.
    const mandate = form.checkUserAccepted() && form.getFormValues();
    if (!mandate) return;
    // Without this, the cleanup would still hold the earlier mandate, would not recognise the
    // saved one and would leave it in the state.
    this.mandate = mandate;
    this.facade.saveMandate(mandate);
    void this.pages.forward(VoluntaryPaymentRoute.MANDATE_RECAP_FULL);
  }
}
