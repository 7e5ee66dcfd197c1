import { Component, computed, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import {
  PERFORMANCE_PERIODS,
  PerformancePeriod,
  PerformanceValues,
} from '../../lines/models/performance-period';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

@Component({
  selector: 'app-investment-option-fund-performances',
  imports: [
    ContextUnitPipe,
    GainOrLossClass,
    Icon,
    InvestmentOptionFundDetailLabel,
    ToggleButton,
    ToggleButtonGroup,
    TranslatePipe,
  ],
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
    <app-toggle-button-group
      size="sm"
      [attr.aria-label]="'component.fund.perf' | translate"
      [value]="period()"
      (valueChange)="period.set($event ?? period())"
    >
      @for (period of periods; track period) {
        <app-toggle-button [value]="period" [disabled]="valueOver(period) === null">
          {{ 'component.common.date-range.' + period | translate }}
        </app-toggle-button>
      }
    </app-toggle-button-group>
  `,
})
export class InvestmentOptionFundPerformances {
  readonly period = model<PerformancePeriod>('one');
  readonly values = input<PerformanceValues | null>();

  protected readonly periods = PERFORMANCE_PERIODS;
  protected readonly percent = ContextUnit.PERCENT;
  protected readonly current = computed(() => this.valueOver(this.period()));

  protected valueOver(period: PerformancePeriod): number | null {
    return this.values()?.[period] ?? null;
  }
}
