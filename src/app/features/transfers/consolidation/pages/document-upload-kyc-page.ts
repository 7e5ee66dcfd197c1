/*
 * Offers the identity verification step of a consolidation, under the heading that names the
 * receiving products. The page has no button of its own: the verification component decides when
 * to go on, through its output.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { PageLayout } from '@design-system/page/page-layout';
import { IdentityVerificationComponent } from '@features/controls/public-ui/identity-verification-component';
import { ConsolidationHeading } from '../components/consolidation-heading';

@Component({
  selector: 'app-account-consolidation-document-upload-kyc-page',
  imports: [ConsolidationHeading, IdentityVerificationComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-consolidation-heading />
      <app-identity-verification-component (goToIdentityDocumentUpload)="goToUpload()" />
    </app-page-layout>
  `,
})
export class AccountConsolidationDocumentUploadKycPage {
  private readonly pages = inject(PageStack);

  /**
   * The target route has a guard of its own for a chosen document, so the choice must be made
   * before the component emits.
   */
  protected goToUpload(): void {
    void this.pages.forward(AccountConsolidationRoute.DOCUMENT_UPLOAD_KYC_UPLOAD_FULL);
  }
}
