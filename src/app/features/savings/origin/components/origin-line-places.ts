/*
 * Shows where an origin line is held: the given label alone, or one paragraph for each transfer
 * with its amount and date. The transfers are derived from the line and the switch, and an empty
 * result makes the template fall back to the label.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import type { SavingOriginLine } from '../models/saving-origin';

/** The plan or fund below an origin line: once, or once for each day from which a part of it can be transferred. */
@Component({
  selector: 'app-origin-line-places',
  imports: [ContextUnitPipe, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'soft block text-sm' },
  template: `
    @for (transfer of transfers(); track $index) {
      <p>
        {{ label() }} - <span class="whitespace-nowrap">{{ transfer.amount?.value | contextUnit }}</span> -
        {{ 'component.saving-origin-detail.transfer-available-at' | translate }}
        {{ transfer.availabilityDate | localDateFormat }}
      </p>
    } @empty {
      <p>{{ label() }}</p>
    }
  `,
})
export class OriginLinePlaces {
  readonly label = input<string>();
  readonly line = input.required<SavingOriginLine>();
  readonly showTransfers = input.required<boolean>();

  /**
   * With the switch off, the line's transfers are ignored. Entries whose date isn't valid are
   * dropped, so the template never has to format one; if none is left, the label is still shown
   * once.
   */
  protected readonly transfers = computed(() =>
    (this.showTransfers() ? this.line().transferAvailabilities : []).filter(({ availabilityDate }) =>
      DateHelper.createDate(availabilityDate).isValid(),
    ),
  );
}
