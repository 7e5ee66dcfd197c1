/*
 * Hosts the choice of country and identity document, and decides how the employee gets out of it.
 * Choosing a document leads forward to the upload page, while the footer's button and the skip
 * event from the bus both end in leave(). The facade's canBeSkipped governs two things here:
 * whether the footer is shown, and whether leaving is remembered for the session.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { EventBus } from '@core/events/event-bus';
import { KycSkipEvent } from '@core/events/shell-events';
import { PageStack } from '@core/navigation/page-stack';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { ExternalLinks } from '@design-system/directives/external-links';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { LaterButton } from '../components/later-button';
import { ControlsFacade } from '../data/controls-facade';
import { IdentityVerificationComponent } from '../public-ui/identity-verification-component';

@Component({
  selector: 'app-identity-verification-page',
  imports: [ExternalLinks, Icon, IdentityVerificationComponent, LaterButton, PageLayout, TranslatePipe],
  template: `
    <app-page-layout [stickyFooterContent]="canBeSkipped() ? footer : undefined">
      <p class="mt-1 mb-6" [appExternalLinks]="'page.kyc.identity-verification.explanation' | translate"></p>
      <app-identity-verification-component (goToIdentityDocumentUpload)="goToUpload()" />
      <p class="soft tq5-theme-p2 mt-5 flex gap-2 px-1">
        <app-icon name="lock" size="sm" />
        <span class="min-w-0">{{ 'component.kyc.upload-supporting-documents.upload-info' | translate }}</span>
      </p>
    </app-page-layout>
    <ng-template #footer><app-later-button (postpone)="leave()" /></ng-template>
  `,
})
export class IdentityVerificationPage {
  private readonly pages = inject(PageStack);
  /**
   * Read once from the route's data. The cast checks nothing, so a route that shows this page has
   * to supply previousPage.
   */
  private readonly previousPage = inject(ActivatedRoute).snapshot.data.previousPage as string;

  /**
   * Undefined until the facade emits, which counts as not skippable: no footer, and no flag on
   * leaving.
   */
  protected readonly canBeSkipped = toSignal(inject(ControlsFacade).canBeSkipped$);

  constructor() {
    const bus = inject(EventBus);
    // The event can arrive while the footer is hidden, so leave() has to test canBeSkipped itself.
    onEachVisit(() => bus.of(KycSkipEvent.SKIP_KYC_PAGE)).subscribe(() => this.leave());
  }

  protected goToUpload(): void {
    void this.pages.forward(ControlsRoute.IDENTITY_VERIFICATION_DOCUMENT_UPLOAD);
  }

  protected leave(): void {
    // Navigation happens in both cases; the condition guards just the session flag.
    if (this.canBeSkipped()) StorageHelper.setBooleanSessionStorage(StorageKey.KYC, true);
    void this.pages.backTo(this.previousPage);
  }
}
