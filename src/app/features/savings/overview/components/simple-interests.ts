/*
 * Writes one sentence from two translated texts, an amount and a cutoff date. The amount and its
 * unit stay on one line through the no-wrap span, and the template breaks its lines inside tags
 * and braces so that no extra blank slips in around the amount.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';

/** The interest of the blocked accounts, which no total includes. The texts bring their own blanks. */
@Component({
  selector: 'app-simple-interests',
  imports: [ContextUnitPipe, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'soft tq5-theme-p2 block text-balance' },
  template: `
    {{ 'component.saving-detail.no-simple-interest' | translate
    }}<span class="whitespace-nowrap">{{ total() | contextUnit }}</span
    >{{ 'component.saving-detail.stop-at' | translate }}{{ cutoffDate() | localDateFormat }}
  `,
})
export class SimpleInterests {
  readonly total = input<number>();
  readonly cutoffDate = input.required<DateInput>();
}
