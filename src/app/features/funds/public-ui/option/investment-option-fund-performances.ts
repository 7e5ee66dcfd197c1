/*
 * Shows a fund's performance over one chosen period, with a toggle to change it. The toggle writes
 * `period`, `current` then picks the matching figure from `values`, and the template redraws the
 * amount. Without a figure only the caption and the toggle remain.
 */
import { Component, computed, input, model } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { PerformanceToggle } from '../../lines/components/performance-toggle';
import type { PerformancePeriod, PerformanceValues } from '../../lines/models/performance-period';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

@Component({
  selector: 'app-investment-option-fund-performances',
  imports: [ContextUnitPipe, GainOrLossClass, Icon, InvestmentOptionFundDetailLabel, PerformanceToggle],
  host: { class: 'block' },
  template: `
    @let value = current();
    <div class="flex flex-wrap items-start gap-x-2">
      <app-investment-option-fund-detail-label label="component.fund.perf" />
      @if (value !== null) {
        <p class="amount font-bold" [appGainOrLossClass]="value">
          <app-icon size="xs" [name]="value > 0 ? 'north_east' : 'south_east'" />
          {{ value | contextUnit: percent }}
        </p>
      }
    </div>
    <app-performance-toggle [values]="values()" [(period)]="period" />
  `,
})
export class InvestmentOptionFundPerformances {
  /**
   * A model, so that the toggle's choice also reaches a host that binds it.
   */
  readonly period = model<PerformancePeriod>('one');
  readonly values = input<PerformanceValues | null>();

  protected readonly percent = ContextUnit.PERCENT;
  /**
   * Null stands for both a missing set of values and a missing period. A performance of 0 is kept,
   * as the template compares with null.
   */
  protected readonly current = computed(() => this.values()?.[this.period()] ?? null);
}
