/*
 * Collects the files of the selected identity document through the upload component and keeps them
 * in the KYC facade. The host page reads isComplete() to enable its own button, then calls send(),
 * which uploads the files and waits for their analysis. The result is a boolean that either takes
 * the employee back or emits goToNext for the host page to handle.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { injectHostPage } from '@core/page/host-page';
import { Heading } from '@design-system/text/heading';
import { KycFacade } from '../data/kyc-facade';
import { UploadSupportingDocumentsComponent } from './upload-supporting-documents-component';

/** The files of the chosen identity document. The page's own button sends them. */
@Component({
  selector: 'app-identity-upload',
  imports: [Heading, TranslatePipe, UploadSupportingDocumentsComponent],
  template: `
    @if (hasTitle() && document(); as document) {
      <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">
        {{ 'component.kyc.upload-supporting-documents.' + document.type + '.mobile-label' | translate }}
      </app-heading>
    }
    <app-upload-supporting-documents-component
      [uploadOptions]="document()?.uploadOptions"
      (filesToUpload)="kyc.updateFilesToUpload($event)"
      (goToSupportingDocumentHelp)="goToHelp()"
    />
  `,
})
export class IdentityUpload {
  readonly hasTitle = input(true);
  /** The document was accepted, or the employee goes on without. */
  readonly goToNext = output();

  protected readonly kyc = inject(KycFacade);
  /**
   * Undefined until a document is selected; the template then shows no heading and passes no
   * upload options.
   */
  protected readonly document = toSignal(this.kyc.selectedIdentityDocument$);

  private readonly host = injectHostPage();
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly files = toSignal(this.kyc.identityDocumentsToUpload$);

  /**
   * One file is enough here, because the upload component reports an empty list until the document
   * is complete. A missing list and an empty one both give false.
   */
  readonly isComplete = computed(() => !!this.files()?.length);

  /** Who wants to try again goes back, to choose the document anew. */
  send(): void {
    // The analysis may end after the employee has left. The filter then drops the result, which
    // would otherwise navigate away from whichever page is in front. It comes after reportFailure,
    // so it doesn't hold back the report of an error.
    this.kyc
      .uploadAndWaitForIdentityDocumentsAnalysis()
      .pipe(this.requests.reportFailure('notice'), filter(this.host.isInFront))
      .subscribe((tryAgain) => {
        if (tryAgain) void this.pages.back();
        else this.goToNext.emit();
      });
  }

  protected goToHelp(): void {
    void this.pages.forward(PictureHelpRoute.HELP);
  }
}
