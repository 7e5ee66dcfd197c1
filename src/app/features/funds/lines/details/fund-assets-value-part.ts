/*
 * Shows the amount of one fund unit below a label that carries its date. The label is translated
 * here, before it is handed on, because the date has to be joined to it. The digits format
 * `1.0-100` allows from no decimals up to 100, which keeps the amount from being cut to a
 * currency's usual two.
 */
import { Component, input } from '@angular/core';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { FundValuePart } from '../../models/fund-by-fcp';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';

/** The value of one unit, with every decimal that it has. */
@Component({
  selector: 'app-fund-assets-value-part',
  imports: [ContextUnitPipe, InvestmentOptionFundDetailLabel, InSentencePipe, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (valuePart(); as value) {
      @let atDate = 'component.common.at-date' | translate: { date: value.date ?? '' } | inSentence;
      <app-investment-option-fund-detail-label
        [label]="('component.fund.part-value' | translate) + ' ' + atDate"
      />
      <p class="amount tq5-theme-p2-bold">{{ value.amount | contextUnit: undefined : '' : '1.0-100' }}</p>
    }
  `,
})
export class FundAssetsValuePart {
  /**
   * Its presence decides, not its amount: an amount of 0 is still shown.
   */
  readonly valuePart = input<FundValuePart>();
}
