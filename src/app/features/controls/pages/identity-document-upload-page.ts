/*
 * Lets the employee add the files of the identity document chosen earlier and send them from a
 * sticky footer. The footer's button is enabled by the upload component's completeness; a press
 * first records the attempt for the session, then starts the sending. When the upload emits
 * goToNext the page moves forward to the route given by the controls, and postponing leads to that
 * same route through backTo.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { LaterButton } from '../components/later-button';
import { ControlsFacade } from '../data/controls-facade';
import { IdentityUpload } from '../public-ui/identity-upload';

@Component({
  selector: 'app-identity-document-upload-page',
  imports: [IdentityUpload, LaterButton, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-identity-upload #upload (goToNext)="goToNext()" />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.kyc.identity-verification.send-documents"
        [disabled]="!upload.isComplete()"
        (validate)="markAsSeen(); upload.send()"
      />
      <app-later-button (postpone)="postpone()" />
    </ng-template>
  `,
})
export class IdentityDocumentUploadPage {
  private readonly pages = inject(PageStack);
  /**
   * The initial value gives both ways out a destination even before the facade has emitted a
   * route.
   */
  private readonly routeToRedirect = toSignal(inject(ControlsFacade).routeToRedirect$, {
    initialValue: SavingRoute.ROOT,
  });

  /** Before the result is known: an attempt is enough for the home page not to ask again. */
  protected markAsSeen(): void {
    StorageHelper.setBooleanSessionStorage(StorageKey.KYC, true);
  }

  protected goToNext(): void {
    void this.pages.forward(this.routeToRedirect());
  }

  protected postpone(): void {
    void this.pages.backTo(this.routeToRedirect());
  }
}
