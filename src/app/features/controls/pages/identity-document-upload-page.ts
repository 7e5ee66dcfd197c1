import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { injectHostPage } from '@core/page/host-page';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { LaterButton } from '../components/later-button';
import { ControlsFacade } from '../data/controls-facade';
import { KycFacade } from '../data/kyc-facade';
import { UploadSupportingDocumentsComponent } from '../public-ui/upload-supporting-documents-component';

@Component({
  selector: 'app-identity-document-upload-page',
  imports: [
    Heading,
    LaterButton,
    PageLayout,
    TranslatePipe,
    UploadSupportingDocumentsComponent,
    ValidateButtonComponent,
  ],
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
        (validate)="send()"
      />
      <app-later-button (postpone)="postpone()" />
    </ng-template>
  `,
})
export class IdentityDocumentUploadPage {
  protected readonly kyc = inject(KycFacade);
  protected readonly document = toSignal(this.kyc.selectedIdentityDocument$);
  protected readonly files = toSignal(this.kyc.identityDocumentsToUpload$);

  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly host = injectHostPage();
  private readonly routeToRedirect = toSignal(inject(ControlsFacade).routeToRedirect$, {
    initialValue: SavingRoute.ROOT,
  });

  protected send(): void {
    // Before the result is known: an attempt is enough for the home page not to ask again.
    StorageHelper.setBooleanSessionStorage(StorageKey.KYC, true);
    this.kyc
      .uploadAndWaitForIdentityDocumentsAnalysis()
      .pipe(this.requests.reportFailure('notice'), filter(this.host.isInFront))
      .subscribe(
        (tryAgain) => void (tryAgain ? this.pages.back() : this.pages.forward(this.routeToRedirect())),
      );
  }

  protected postpone(): void {
    void this.pages.backTo(this.routeToRedirect());
  }

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }
}
