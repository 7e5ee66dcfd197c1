/*
 * Shows how often a fund is valued, as a translated word under a caption, after checking the
 * periodicity against a fixed list.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/**
 * Compared exactly, so 'WEEKLY' would not match.
 */
const PERIODICITIES = ['daily', 'weekly', 'decadal', 'monthly', 'quarterly', 'twiceyearly'];

/** How often the fund is valued. */
@Component({
  selector: 'app-investment-option-fund-share-periodicity',
  imports: [InvestmentOptionFundDetailLabel, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-investment-option-fund-detail-label label="component.fund.periodicity" />
    <p class="tq5-theme-p2-bold">{{ key() | translate }}</p>
  `,
})
export class InvestmentOptionFundSharePeriodicity {
  /** In lower case. */
  readonly periodicity = input.required<string>();

  /**
   * The check comes before the change of case: 'weekly' passes and becomes
   * 'component.fund.valorization.WEEKLY'.
   */
  protected readonly key = computed(() => {
    const periodicity = this.periodicity();
    return PERIODICITIES.includes(periodicity)
      ? `component.fund.valorization.${periodicity.toUpperCase()}`
      : '';
  });
}
