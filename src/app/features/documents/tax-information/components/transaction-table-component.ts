/*
 * Lays out the transactions of one document, passing each to a row component. On a tablet it draws
 * the header and takes the table role, which the rows complete with their own row and cell roles.
 * On a phone the header and the role go, and each card names its own figures. The header and the
 * rows repeat the same column template, so a change of widths must be made in both.
 */
import { Component, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { TranslatePipe } from '@ngx-translate/core';
import type { TaxInformationTransaction } from '../models/tax-information';
import { codesHeading, TransactionTableRowComponent } from './transaction-table-row-component';

/** The amounts of a tax document: a table on a tablet, cards on a phone. */
@Component({
  selector: 'app-transaction-table-component',
  imports: [TransactionTableRowComponent, TranslatePipe],
  host: { class: 'block', '[attr.role]': 'media.isTablet() ? "table" : null' },
  template: `
    @if (media.isTablet()) {
      <div class="soft grid grid-cols-[2fr_1fr_1fr] items-end gap-4 px-4 pb-2 text-sm" role="row">
        <span role="columnheader">{{ 'component.tax-information.transaction-label' | translate }}</span>
        <span class="text-right" role="columnheader">
          {{ 'component.tax-information.transaction-amount' | translate }}
          <sup>{{ 'component.tax-information.transaction-amount-superscript' | translate }}</sup>
        </span>
        <span class="text-right" role="columnheader">
          {{ codesHeading(isIfu()) | translate }}
          <sup>{{
            'component.tax-information.transaction-correspondence-codes-superscript' | translate
          }}</sup>
        </span>
      </div>
    }
    <div
      [class]="media.isTablet() ? 'tq5-theme-layer-xs divide-y divide-(--app-line) px-4 py-0' : 'space-y-3'"
    >
      @for (transaction of transactions(); track $index) {
        <app-transaction-table-row-component
          [label]="transaction.label"
          [amount]="transaction.amount"
          [correspondenceCodes]="transaction.correspondenceCodes"
          [isIfu]="isIfu()"
        />
      }
    </div>
  `,
})
export class TransactionTableComponent {
  /**
   * Shown in the order given. Rows are tracked by position, so two transactions with the same
   * label cause no clash.
   */
  readonly transactions = input.required<readonly TaxInformationTransaction[]>();
  readonly isIfu = input(false);

  protected readonly media = inject(MediaProvider);
  /**
   * A template reaches only members of its class, so the imported function is exposed as a field.
   */
  protected readonly codesHeading = codesHeading;
}
