/*
 * Adapts a fund to the general investment card by passing on its title, amount, shares and the
 * chosen unit. A gain of 0 becomes undefined on the way, while a loss such as -3 is truthy and
 * passes unchanged.
 */
import { Component, input } from '@angular/core';
import type { ContextUnit } from '@core/models/context-unit';
import type { FundByFcp } from '@features/funds/public';
import { InvestmentCardComponent } from '../composition/components/investment-card-component';

/** One outside fund. The provider reports 0 for a gain that it does not know. */
@Component({
  selector: 'app-investment-summary-card-component',
  imports: [InvestmentCardComponent],
  host: { class: 'block' },
  template: `
    @let fund = investment();
    <app-investment-card-component
      class="h-full"
      [title]="fund.title"
      [total]="fund.amount"
      [gainsOrLosses]="fund.gainOrLoss || undefined"
      [shares]="fund.shares"
      [unit]="unit()"
    />
  `,
})
export class InvestmentSummaryCardComponent {
  readonly investment = input.required<FundByFcp>();
  /**
   * Required, so the parent that owns the unit switch decides it and the cards can't differ among
   * themselves.
   */
  readonly unit = input.required<ContextUnit>();
}
