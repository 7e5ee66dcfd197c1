import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, take } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { injectHostPage } from '@core/page/host-page';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { KycFacade } from '@features/controls/public';
import { UploadSupportingDocumentsComponent } from '@features/controls/public-ui/upload-supporting-documents-component';
import { ConsolidationHeading } from '../components/consolidation-heading';

@Component({
  selector: 'app-account-consolidation-document-upload-kyc-add-page',
  imports: [ConsolidationHeading, Heading, PageLayout, TranslatePipe, UploadSupportingDocumentsComponent],
  template: `
    <app-page-layout [primaryAction]="goOn">
      <app-consolidation-heading />
      <app-heading class="[&>*]:mb-3" variant="h3">
        {{ 'page.account-consolidation-document-upload.identity-verification.title' | translate }}
      </app-heading>
      <app-upload-supporting-documents-component
        [uploadOptions]="document()?.uploadOptions"
        (filesToUpload)="kyc.updateFilesToUpload($event)"
        (goToSupportingDocumentHelp)="goToHelp()"
      />
    </app-page-layout>
  `,
})
export class AccountConsolidationDocumentUploadKycAddPage {
  protected readonly kyc = inject(KycFacade);
  private readonly host = injectHostPage();
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly files = toSignal(this.kyc.identityDocumentsToUpload$);

  protected readonly document = toSignal(this.kyc.selectedIdentityDocument$);
  protected readonly goOn = new ButtonConfig({
    label: 'component.common.i-continue',
    disabled: () => !this.files()?.length,
    onClick: () => this.send(),
  });

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }

  private send(): void {
    this.kyc
      .uploadAndWaitForIdentityDocumentsAnalysis()
      .pipe(take(1), this.requests.reportFailure('notice'), filter(this.host.isInFront))
      .subscribe((tryAgain) => {
        if (tryAgain) void this.pages.back();
        else void this.pages.forward(AccountConsolidationRoute.DOCUMENT_UPLOAD_REQUIRED_DOCUMENTS_FULL);
      });
  }
}
