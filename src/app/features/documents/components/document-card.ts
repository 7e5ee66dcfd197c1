/*
 * Shows one document as a card: its label, its date, the details it has and a download button. The
 * card only reports the tap; the parent knows which document it passed in and starts the download.
 */
import { Component, input, output } from '@angular/core';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { TransactionDocument } from '../models/transaction-document';

/**
 * The button is left out when there is no link. Its hidden text adds the label and date, so that a
 * screen reader can tell the buttons of several cards apart.
 */
@Component({
  selector: 'app-document-card',
  imports: [Icon, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block px-4 pt-3.5' },
  template: `
    @let row = document();
    <h2 class="text-base font-bold">{{ row.label }}</h2>
    <hr class="divider" />
    <dl class="rows m-0 pb-3">
      <div>
        <dt>{{ 'component.documents.fields.date' | translate }}</dt>
        <dd>{{ row.date | localDateFormat }}</dd>
      </div>
      @for (line of lines; track line.field) {
        @if (row[line.field]; as value) {
          <div>
            <dt>{{ line.label | translate }}</dt>
            <dd>{{ value }}</dd>
          </div>
        }
      }
    </dl>
    @if (row.downloadLink) {
      <button
        type="button"
        class="flex min-h-12 w-full flex-wrap items-center justify-center gap-x-2 border-t border-(--app-line) font-semibold text-primary-600"
        [attr.aria-description]="'component.documents.accessibility.downloadable-on-click' | translate"
        (click)="download.emit()"
      >
        <app-icon class="rotate-180" name="tq5:download" size="sm" />
        {{ 'component.documents.fields.download' | translate }}
        <span class="sr-only">{{ row.label }}, {{ row.date | localDateFormat }}</span>
      </button>
    }
  `,
})
export class DocumentCard {
  readonly document = input.required<TransactionDocument>();
  readonly download = output();

  /**
   * Drawn in this order, and a line with no value is skipped with its heading. The const assertion
   * keeps the field names as literals, which lets the template index the row with them.
   */
  protected readonly lines = [
    { field: 'enterprise', label: 'component.documents.fields.enterprise' },
    { field: 'emitter', label: 'component.documents.fields.emitter' },
    { field: 'partnerContractId', label: 'component.documents.fields.partner-contract-id' },
  ] as const;
}
