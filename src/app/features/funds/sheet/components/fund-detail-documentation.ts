/*
 * Lists a fund's documents as a card of rows under a heading, and binds to each row the download
 * trace made for its document. The rows are derived from the two inputs and the media state, so a
 * document and its trace stay paired. Without documents, neither the heading nor the card is
 * rendered.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { MediaProvider } from '@core/context/media-provider';
import { DocumentRow } from '@design-system/links/document-row';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { tracedSheet } from '../builders/traced-sheet';
import type { FundDetailDocuments } from '../models/fund-detail';
import type { FundDialogData } from '../models/fund-dialog-data';

@Component({
  selector: 'app-fund-detail-documentation',
  imports: [DocumentRow, Heading, TraceAction, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (rows().length) {
      <app-heading variant="h3">{{ 'component.fund.documentation-title' | translate }}</app-heading>
      <ul class="tq5-component-card shadow-xs divide-y divide-grey-50 px-[16px] py-1">
        @for (row of rows(); track $index) {
          <li><app-document class="py-0.5" [document]="row.document" [appTraceAction]="row.trace" /></li>
        }
      </ul>
    }
  `,
})
export class FundDetailDocumentation {
  private readonly media = inject(MediaProvider);

  readonly fundDetailDocuments = input<FundDetailDocuments>();
  readonly dialogDatas = input<FundDialogData>();

  /**
   * Building the traces here rather than in the template keeps the same trace objects between
   * renders, until something this reads changes.
   */
  protected readonly rows = computed(() => {
    const documents = this.fundDetailDocuments();
    const sheet = tracedSheet(this.media.isAppMobile(), documents, this.dialogDatas()?.isBoMandatory);
    // A missing list counts as an empty one, and a document without a type is traced with an empty
    // type.
    return (documents?.listeDocuments ?? []).map((document) => ({
      document,
      trace: FundSheetTraceBuilder.createFundSheetDownloadTrace(sheet, document.typeDoc ?? ''),
    }));
  });
}
