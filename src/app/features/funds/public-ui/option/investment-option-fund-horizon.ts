import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { periodUnitKey } from '../../lines/models/fund-figures';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/** How long the fund should be kept. */
@Component({
  selector: 'app-investment-option-fund-horizon',
  imports: [InvestmentOptionFundDetailLabel, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label
      label="component.fund.investment-horizon"
      tooltip="component.fund.tooltips.duration"
    />
    <span class="badge sm whitespace-normal text-grey-900"
      >{{ wording().count }}{{ wording().text | translate }}</span
    >
  `,
})
export class InvestmentOptionFundHorizon {
  /** A text, or a count of "year", "month" or "day". */
  readonly period = input.required<string | { amount: number; type: string }>();

  protected readonly wording = computed(() => {
    const period = this.period();
    return typeof period === 'string'
      ? { count: '', text: period }
      : { count: `${period.amount} `, text: periodUnitKey(period.amount, period.type) };
  });
}
