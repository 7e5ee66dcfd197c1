/*
 * Lets the customer send identity documents during a voluntary payment, then moves on to the
 * payment step. The footer button lies outside the upload component, so it reaches it through the
 * template reference: it stays disabled until the upload is complete and then calls send. The page
 * navigates when the component emits goToNext, not on the click.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { ControlsFacade } from '@features/controls/public';
import { IdentityUpload } from '@features/controls/public-ui/identity-upload';

@Component({
  selector: 'app-voluntary-payment-identity-verification-upload-page',
  imports: [IdentityUpload, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-identity-upload #upload (goToNext)="goToNext()" />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.kyc.identity-verification.send-documents"
        [disabled]="!upload.isComplete()"
        (validate)="upload.send()"
      />
    </ng-template>
  `,
})
export class IdentityUploadPage {
  private readonly pages = inject(PageStack);
  /**
   * Until the facade emits a route, the product choice is the destination.
   */
  private readonly paymentStep = toSignal(inject(ControlsFacade).routeToRedirect$, {
    initialValue: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
  });

  protected goToNext(): void {
    void this.pages.forward(this.paymentStep());
  }
}
