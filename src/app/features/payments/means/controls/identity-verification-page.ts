/*
 * Introduces the identity check of a voluntary payment, with an explanation above the verification
 * component and a note on uploads below it. The choice itself is made inside that component; the
 * page only reacts to its goToIdentityDocumentUpload event by opening the upload page.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { ExternalLinks } from '@design-system/directives/external-links';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { IdentityVerificationComponent } from '@features/controls/public-ui/identity-verification-component';

@Component({
  selector: 'app-voluntary-payment-identity-verification-page',
  imports: [ExternalLinks, Icon, IdentityVerificationComponent, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <p class="mt-1 mb-6" [appExternalLinks]="'page.kyc.identity-verification.explanation' | translate"></p>
      <app-identity-verification-component (goToIdentityDocumentUpload)="goToUpload()" />
      <p class="soft tq5-theme-p2 mt-5 flex gap-2 px-1">
        <app-icon name="lock" size="sm" />
        <span class="min-w-0">{{ 'component.kyc.upload-supporting-documents.upload-info' | translate }}</span>
      </p>
    </app-page-layout>
  `,
})
export class IdentityVerificationPage {
  private readonly pages = inject(PageStack);

  /**
   * The target route carries the requireChosenDocument guard, which is given this page's route, so
   * navigation has to wait for the component's event.
   */
  protected goToUpload(): void {
    void this.pages.forward(VoluntaryPaymentRoute.IDENTITY_VERIFICATION_UPLOAD_FULL);
  }
}
