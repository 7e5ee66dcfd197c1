import { Component, input } from '@angular/core';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/** How long the fund should be kept. */
@Component({
  selector: 'app-investment-option-fund-horizon',
  imports: [InvestmentOptionFundDetailLabel, PeriodUnitPipe],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label
      label="component.fund.investment-horizon"
      tooltip="component.fund.tooltips.duration"
    />
    <span class="badge sm whitespace-normal text-grey-900">
      {{ period().amount }} {{ period().amount | periodUnit: period().type }}
    </span>
  `,
})
export class InvestmentOptionFundHorizon {
  /** The type is "year", "month" or "day". */
  readonly period = input.required<{ amount: number; type: string }>();
}
