/*
 * Shows the identity check that a refused change of birth details leads to. Each visit hands the
 * controls feature the route of the birth details page, which ties the check to this update, and
 * the event of the embedded component then moves the employee on to the document upload.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { PageLayout } from '@design-system/page/page-layout';
import { ControlsFacade } from '@features/controls/public';
import { IdentityVerificationComponent } from '@features/controls/public-ui/identity-verification-component';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';

/** Asks for the identity document that certifies a change of birth details. */
@Component({
  selector: 'app-update-birth-details-certification-page',
  imports: [ExternalLinks, IdentityVerificationComponent, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <p
        class="mt-1 mb-6"
        data-testid="paragraph"
        [appExternalLinks]="'page.kyc.identity-verification.require-valid-id' | translate"
      ></p>
      <app-identity-verification-component
        data-testid="identity-verification-component"
        (goToIdentityDocumentUpload)="goToIdentityDocumentUpload()"
      />
    </app-page-layout>
  `,
})
export class UpdateBirthDetailsCertificationPage {
  private readonly pages = inject(PageStack);

  constructor() {
    const controls = inject(ControlsFacade);
    // `of` emits once for a visit and completes, so the route is set anew when the employee comes
    // back to the page, not just when the page is built.
    onEachVisit(() => of(ProfileRoute.UPDATE_BIRTH_DETAILS_LINK)).subscribe((route) =>
      controls.setControlsFromBirthDetailsUpdate(route),
    );
  }

  protected goToIdentityDocumentUpload(): void {
    // `void` marks that nothing waits for the navigation.
    void this.pages.forward(ControlsRoute.IDENTITY_VERIFICATION_DOCUMENT_UPLOAD);
  }
}
