/*
 * Shows the value of one fund unit under a caption that carries its date. The date has to be
 * filled into the caption, so the text is translated here and the label component gets a finished
 * sentence, not a key.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/** The value of one unit at a date. */
@Component({
  selector: 'app-investment-option-fund-share-value',
  imports: [ContextUnitPipe, InvestmentOptionFundDetailLabel, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label
      [label]="'component.fund.part-value-at' | translate: { date: date() | localDateFormat }"
    />
    <p class="tq5-theme-p2-bold whitespace-nowrap">{{ amount() | contextUnit: undefined : '' : '1.5-5' }}</p>
  `,
})
export class InvestmentOptionFundShareValue {
  readonly date = input<DateInput>();
  /**
   * Formatted with '1.5-5', which in Angular's digits notation means exactly five decimals.
   */
  readonly amount = input<number | null>();
}
