/*
 * Prints finished rows as a table with a start, an end and a rate column. The period fills the two
 * date columns whatever its length: two texts span 2 / 2 = 1 column each, a single text spans 2 /
 * 1 = 2. A period must therefore hold one or two texts. Rows and texts are tracked by index
 * because they carry no id and may repeat.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ArchiveTaxRow } from '../builders/archive-tax-rows';

/** One tax, period by period. The last row, the rate in force, is bold. */
@Component({
  selector: 'app-archive-tax-table',
  imports: [TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block overflow-hidden' },
  template: `
    <table class="w-full border-collapse text-left text-sm" [attr.aria-label]="label() | translate">
      <thead>
        <tr class="border-b border-(--app-line)">
          <th class="w-[36%]" scope="col">{{ 'component.archive-taxes-dialog.start-date' | translate }}</th>
          <th class="w-[36%]" scope="col">{{ 'component.archive-taxes-dialog.end-date' | translate }}</th>
          <th class="w-[28%] text-right" scope="col">
            {{ 'component.archive-taxes-dialog.total' | translate }}
          </th>
        </tr>
      </thead>
      <tbody>
        @for (row of rows(); track $index) {
          <tr class="last:font-bold even:bg-(--app-surface-sunken)">
            @for (text of row.period; track $index) {
              <td class="wrap-anywhere" [colSpan]="2 / row.period.length">{{ text }}</td>
            }
            <td class="text-right whitespace-nowrap tabular-nums">{{ row.rate }}</td>
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    th,
    td {
      padding: 0.75rem 4px;

      &:first-child {
        padding-left: 16px;
      }

      &:last-child {
        padding-right: 16px;
      }
    }

    th {
      color: var(--app-ink-soft);
      font-weight: 600;
    }
  `,
})
export class ArchiveTaxTable {
  /**
   * A translation key, not a text: the template translates it into the accessible name of the
   * table.
   */
  readonly label = input.required<string>();
  /**
   * Shown in the order given, so the caller must put the rate in force last for the bold style to
   * fall on it.
   */
  readonly rows = input.required<readonly ArchiveTaxRow[]>();
}
