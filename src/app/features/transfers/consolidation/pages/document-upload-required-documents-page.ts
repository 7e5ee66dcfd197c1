/*
 * Asks for the supporting documents of the selected contact and situation, one upload zone for
 * each type, and sends the demand with them. The list is read from the facade when the page is
 * created. Each zone keeps its files in a signal, which the button watches; a click collects them
 * into a map, and the ending page opens after the demand is posted.
 */
import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { Requests } from '@core/api/requests';
import { ConsolidationDocumentType } from '@core/models/transfer-values';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import type { UploadOptions } from '@features/controls/public';
import { UploadSupportingDocumentsComponent } from '@features/controls/public-ui/upload-supporting-documents-component';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { ConsolidationHeading } from '../components/consolidation-heading';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';
import { IDENTITY_DOCUMENT } from '../models/account-consolidation';

/**
 * Written into the template string when the module loads, so the template needs no field for it.
 */
const TEXTS = 'page.account-consolidation-document-upload';
const UPLOAD_TEXTS = 'component.kyc.upload-supporting-documents';

/**
 * A type that the value set does not know takes the label key ending in OTHER, so it still gets a
 * text.
 */
const uploadOptionsOf = (type: ConsolidationDocumentType): UploadOptions => ({
  fileLimit: 10,
  rectoLabel: `${TEXTS}.required-documents.labels.${type in ConsolidationDocumentType ? type : 'OTHER'}`,
  disablePhotoRulesInformation: true,
});

/** Gathers the supporting documents, and sends the demand with them. */
@Component({
  selector: 'app-account-consolidation-document-upload-required-documents-page',
  imports: [ConsolidationHeading, PageLayout, TranslatePipe, UploadSupportingDocumentsComponent],
  template: `
    <app-page-layout [primaryAction]="sendAction">
      <app-consolidation-heading />
      @if (zones.length) {
        <p>{{ '${TEXTS}.required-documents.max-supporting-documents' | translate }}</p>
        <div class="soft tq5-theme-p2 mt-2 mb-5">
          <p>{{ '${UPLOAD_TEXTS}.accepted-format' | translate }}</p>
          <p>{{ '${UPLOAD_TEXTS}.max-file-size' | translate: { maxSize: 2 } }}</p>
        </div>
        @for (zone of zones; track zone.type) {
          <app-upload-supporting-documents-component
            class="mb-3"
            [uploadOptions]="zone.options"
            (filesToUpload)="zone.files.set($event)"
          />
        }
      } @else {
        <p>{{ '${TEXTS}.required-documents.' + (hasList ? 'nothing-more' : 'no-list') | translate }}</p>
      }
    </app-page-layout>
  `,
})
export class AccountConsolidationDocumentUploadRequiredDocumentsPage {
  private readonly facade = inject(AccountConsolidationFacade);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  /**
   * Read once, so the zones stay the same for as long as the page lives, even if the selection
   * changes.
   */
  private readonly documents = this.facade.getRequiredDocuments();

  /**
   * Counts the identity document too, unlike the zones. A list holding nothing else gives true
   * with no zones: the page says that nothing more is needed, and the demand can be sent.
   */
  protected readonly hasList = this.documents.length > 0;
  /**
   * The identity document has its own step and gets no zone here, which also keeps it out of the
   * demand.
   */
  protected readonly zones = this.documents
    .filter((type) => type !== IDENTITY_DOCUMENT)
    .map((type) => ({ type, options: uploadOptionsOf(type), files: signal<UploadFileItem[]>([]) }));

  protected readonly sendAction = new ButtonConfig({
    label: `${TEXTS}.send-demand`,
    // Without a list nothing can be sent. Otherwise each zone needs at least one file: with two
    // zones and one still empty, the button stays disabled. With no zones, some() gives false and
    // the button is enabled.
    disabled: () => !this.hasList || this.zones.some(({ files }) => files().length === 0),
    // Reaches the field at the click, as it is only assigned further down in the class.
    onClick: () => this.demand.run(),
  });

  /**
   * The map is built inside the function, so it takes the files present when that runs. The change
   * of page follows a value from the sending, so a failed upload or demand does not lead to the
   * ending.
   */
  private readonly demand = createWrite(() =>
    this.facade.sendRequiredDocuments(new Map(this.zones.map(({ type, files }) => [type, files()]))).pipe(
      this.requests.underOverlay(),
      switchMap(() => this.pages.root(AccountConsolidationRoute.DOCUMENT_UPLOAD_ENDING_FULL)),
    ),
  );
}
