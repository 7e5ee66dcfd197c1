/*
 * Shows the holding period in one of two forms, each with its own label but the same tooltip. The
 * computed `period` decides: when it is defined the wording is ignored, and when both are missing
 * the host element stays empty and is hidden.
 */
import { Component, computed, input } from '@angular/core';
import { isNil } from 'es-toolkit';
import type { InvestmentPeriodUnit } from '@core/models/fund-values';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';

/** The recommended holding period: a count with its unit or, failing that, free wording. */
@Component({
  selector: 'app-fund-assets-duration',
  imports: [InvestmentOptionFundDetailLabel, PeriodUnitPipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (period(); as period) {
      <app-investment-option-fund-detail-label
        label="component.fund.duration"
        tooltip="component.fund.tooltips.duration"
      />
      <p class="caps tq5-theme-p2-bold">{{ period.count }} {{ period.count | periodUnit: period.unit }}</p>
    } @else if (minimumInvestmentPeriodLabel(); as wording) {
      <app-investment-option-fund-detail-label
        label="component.fund.recommended-duration"
        tooltip="component.fund.tooltips.duration"
      />
      <p class="tq5-theme-p2-bold">{{ wording }}</p>
    }
  `,
})
export class FundAssetsDuration {
  readonly minimumInvestmentPeriod = input<number | null>();
  readonly periodUnit = input<InvestmentPeriodUnit | null>();
  readonly minimumInvestmentPeriodLabel = input<string>();

  /**
   * Count and unit are useful only as a pair. A count of 5 without a unit gives undefined, so the
   * wording is used. A count of 0 with a unit gives an object, which is truthy, so "0" is still
   * shown.
   */
  protected readonly period = computed(() => {
    const [count, unit] = [this.minimumInvestmentPeriod(), this.periodUnit()];
    return isNil(count) || !unit ? undefined : { count, unit };
  });
}
