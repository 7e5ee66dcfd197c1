/*
 * Shows documents in a table whose headers sort the rows and whose labels start a download. A
 * click on a header makes MatSort emit the column and direction, which go into a signal; the rows
 * are then computed again from that signal and the documents. The sort covers just the documents
 * passed in and stays in force when others replace them. The host gets the chosen row and does the
 * download.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { MatSort, MatSortHeader, type Sort } from '@angular/material/sort';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { sortDocuments } from '../builders/document-search';
import type { TransactionDocument } from '../models/transaction-document';

/**
 * An id from displayedColumns() does three jobs: it is the sort key that MatSort emits, the end of
 * the header's translation key, and the name by which sortDocuments() finds the field. The cells
 * are written out by hand, so they must follow the same order. Rows are tracked by position, so
 * equal rows cause no clash.
 */
@Component({
  selector: 'app-document-table',
  imports: [Icon, LocalDateFormatPipe, MatSort, MatSortHeader, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block overflow-x-auto px-2 py-1' },
  template: `
    <table
      class="w-full border-collapse text-left [&_td]:px-2 [&_th]:px-2"
      matSort
      [attr.aria-label]="'component.documents.accessibility.table-title' | translate"
      (matSortChange)="sort.set($event)"
    >
      <thead class="soft text-sm">
        <tr class="*:h-12 *:font-semibold">
          <th scope="col" mat-sort-header="label" [sortActionDescription]="sortHint | translate">
            {{ 'component.documents.fields.download-document' | translate }} ({{ documents().length }})
          </th>
          @for (column of displayedColumns(); track column) {
            <th scope="col" [mat-sort-header]="column" [sortActionDescription]="sortHint | translate">
              {{ 'component.documents.fields.' + column | translate }}
            </th>
          }
        </tr>
      </thead>
      <tbody>
        @for (row of rows(); track $index) {
          <tr class="border-t border-(--app-line) *:h-13">
            <td>
              @if (row.downloadLink) {
                <button
                  type="button"
                  class="flex min-h-12 items-center gap-2 py-1 text-left font-semibold text-primary-600 hover:underline"
                  [attr.aria-description]="
                    'component.documents.accessibility.downloadable-on-click' | translate
                  "
                  (click)="download.emit(row)"
                >
                  <app-icon class="flex-none rotate-180" name="tq5:download" size="sm" />
                  {{ row.label }}
                </button>
              } @else {
                <span class="block pl-7">{{ row.label }}</span>
              }
            </td>
            <td class="whitespace-nowrap">{{ row.date | localDateFormat }}</td>
            <td>{{ row.enterprise }}</td>
            <td>{{ row.emitter }}</td>
            @if (isPartnerContractIdDisplayable()) {
              <td class="whitespace-nowrap">{{ row.partnerContractId }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class DocumentTable {
  readonly documents = input.required<readonly TransactionDocument[]>();
  /**
   * Adds the header and the cell together; with only one of them the columns would be out of step.
   */
  readonly isPartnerContractIdDisplayable = input(false);
  readonly download = output<TransactionDocument>();

  protected readonly sortHint = 'component.documents.accessibility.sort';
  /**
   * No direction at first, so the documents keep the order they came in.
   */
  protected readonly sort = signal<Sort>({ active: '', direction: '' });
  protected readonly rows = computed(() => sortDocuments(this.documents(), this.sort()));
  /** Those after the label. */
  protected readonly displayedColumns = computed(() => [
    'date',
    'enterprise',
    'emitter',
    ...(this.isPartnerContractIdDisplayable() ? ['partner-contract-id'] : []),
  ]);
}
