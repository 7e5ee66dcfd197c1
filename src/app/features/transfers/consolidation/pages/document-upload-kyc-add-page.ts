/*
 * Lets the employee add an identity document during a consolidation, then leads on to the required
 * documents. The button does not navigate: it starts the upload, and the page moves on when the
 * upload component emits goToNext.
 */
import { Component, inject, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { KycFacade } from '@features/controls/public';
import { IdentityUpload } from '@features/controls/public-ui/identity-upload';
import { ConsolidationHeading } from '../components/consolidation-heading';

@Component({
  selector: 'app-account-consolidation-document-upload-kyc-add-page',
  imports: [ConsolidationHeading, Heading, IdentityUpload, PageLayout, TranslatePipe],
  template: `
    <app-page-layout [primaryAction]="goOn">
      <app-consolidation-heading />
      <app-heading class="[&>*]:mb-3" variant="h3">
        {{ 'page.account-consolidation-document-upload.identity-verification.title' | translate }}
      </app-heading>
      <app-identity-upload [hasTitle]="false" (goToNext)="goToNext()" />
    </app-page-layout>
  `,
})
export class AccountConsolidationDocumentUploadKycAddPage {
  private readonly kyc = inject(KycFacade);
  private readonly pages = inject(PageStack);
  /**
   * Undefined until the view has been rendered, hence the optional calls on it.
   */
  private readonly upload = viewChild(IdentityUpload);

  protected readonly goOn = new ButtonConfig({
    label: 'component.common.i-continue',
    // Disabled while the component is not there yet, as well as while its upload is incomplete.
    disabled: () => !this.upload()?.isComplete(),
    onClick: () => this.send(),
  });

  /**
   * Answers the output of the upload component, so moving on is left to that component and not to
   * the click.
   */
  protected goToNext(): void {
    void this.pages.forward(AccountConsolidationRoute.DOCUMENT_UPLOAD_REQUIRED_DOCUMENTS_FULL);
  }

  private send(): void {
    // Comes before the upload is sent, so that sending starts with the certification already
    // dropped.
    this.kyc.dropCertification();
    this.upload()?.send();
  }
}
