/*
 * Shows the investor questionnaire within a voluntary payment and decides which step follows it.
 * The footer button submits the questionnaire through its template reference and is enabled only
 * while the form is valid. Navigation waits for the questionnaire's goToNext event, and then leads
 * to the identity check or straight to the payment step.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { ControlsFacade } from '@features/controls/public';
import { InvestmentProvideInformationComponent } from '@features/controls/public-ui/investment-provide-information-component';

@Component({
  selector: 'app-voluntary-payment-provide-information-page',
  imports: [InvestmentProvideInformationComponent, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-investment-provide-information-component
        #questionnaire
        previousButtonLabel="page.common.back"
        (goToNext)="goToNext()"
        (goToSupportingDocumentHelp)="goToHelp()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.investment.investment-provide-information.confirm-button-mobile"
        [disabled]="!questionnaire.isFormValid()"
        (validate)="questionnaire.submit()"
      />
    </ng-template>
  `,
})
export class ProvideInformationPage {
  private readonly controls = inject(ControlsFacade);
  private readonly pages = inject(PageStack);
  /**
   * Has no initial value, so it is undefined until the facade emits, and goToNext then treats the
   * identity check as not required.
   */
  private readonly isKYCRequired = toSignal(this.controls.isKYCRequired$);
  private readonly paymentStep = toSignal(this.controls.routeToRedirect$, {
    initialValue: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
  });

  protected goToNext(): void {
    // Both signals are read at this moment, so the latest values the facade has emitted decide the
    // route.
    void this.pages.forward(
      this.isKYCRequired() ? VoluntaryPaymentRoute.IDENTITY_VERIFICATION_FULL : this.paymentStep(),
    );
  }

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }
}
