import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { injectHostPage } from '@core/page/host-page';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { ControlsFacade, KycFacade } from '@features/controls/public';
import { UploadSupportingDocumentsComponent } from '@features/controls/public-ui/upload-supporting-documents-component';

@Component({
  selector: 'app-voluntary-payment-identity-verification-upload-page',
  imports: [Heading, PageLayout, TranslatePipe, UploadSupportingDocumentsComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      @if (document(); as document) {
        <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">
          {{ 'component.kyc.upload-supporting-documents.' + document.type + '.mobile-label' | translate }}
        </app-heading>
      }
      <app-upload-supporting-documents-component
        [uploadOptions]="document()?.uploadOptions"
        (filesToUpload)="kyc.updateFilesToUpload($event)"
        (goToSupportingDocumentHelp)="goToHelp()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.kyc.identity-verification.send-documents"
        [disabled]="!files()?.length"
        (validate)="onSendDocumentsBtnClick()"
      />
    </ng-template>
  `,
})
export class IdentityUploadPage {
  protected readonly kyc = inject(KycFacade);
  protected readonly document = toSignal(this.kyc.selectedIdentityDocument$);
  protected readonly files = toSignal(this.kyc.identityDocumentsToUpload$);

  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly host = injectHostPage();
  private readonly paymentStep = toSignal(inject(ControlsFacade).routeToRedirect$, {
    initialValue: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
  });

  protected onSendDocumentsBtnClick(): void {
    this.kyc
      .uploadAndWaitForIdentityDocumentsAnalysis()
      .pipe(this.requests.reportFailure('notice'), filter(this.host.isInFront))
      .subscribe((tryAgain) => void (tryAgain ? this.pages.back() : this.pages.forward(this.paymentStep())));
  }

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }
}
