/*
 * Shows a fund's performance for one period, with a toggle to ask for another. Data runs one way:
 * performances become `values`, those give `knownPeriods`, and these together with the host's wish
 * settle `period`, from which `figure` is read. A press only emits `dateUnitChange`. When no
 * period has a value, nothing is drawn.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { isNil } from 'es-toolkit';
import { ContextUnit } from '@core/models/context-unit';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { FundPerformances } from '../../models/fund-by-fcp';
import { InvestmentOptionFundDetailLabel } from '../../public-ui/option/investment-option-fund-detail-label';
import { PerformanceToggle } from '../components/performance-toggle';
import { PERFORMANCE_PERIODS, PerformancePeriod, performanceValuesOf } from '../models/performance-period';

/** A past performance. The figure follows a press only once the host gives the period back. */
@Component({
  selector: 'app-fund-assets-perf',
  imports: [ContextUnitPipe, GainOrLossClass, Icon, InvestmentOptionFundDetailLabel, PerformanceToggle],
  host: { class: 'block empty:hidden' },
  template: `
    @if (knownPeriods().length) {
      <div class="flex flex-wrap items-start gap-x-2">
        <app-investment-option-fund-detail-label label="component.fund.perf" />
        @if (figure(); as figure) {
          <p class="amount font-bold" [appGainOrLossClass]="figure">
            <app-icon size="xs" [name]="figure > 0 ? 'call_made' : 'south_east'" />
            {{ figure | contextUnit: percent }}
          </p>
        }
      </div>
      <app-performance-toggle
        [values]="values()"
        [period]="period()"
        (periodChange)="dateUnitChange.emit($event)"
      />
    }
  `,
})
export class FundAssetsPerf {
  readonly performances = input<FundPerformances>();
  readonly defaultDateUnit = input<PerformancePeriod>('one');
  readonly dateUnitChange = output<PerformancePeriod>();

  protected readonly percent = ContextUnit.PERCENT;
  protected readonly values = computed(() => performanceValuesOf(this.performances()));
  /**
   * Keeps the order of `PERFORMANCE_PERIODS`, on which the last fallback of `period` relies. A
   * value of 0 counts as known.
   */
  protected readonly knownPeriods = computed(() =>
    PERFORMANCE_PERIODS.filter((period) => !isNil(this.values()[period])),
  );
  /** The host's period if it has a value; else the one shown before; else the first that has one. */
  protected readonly period = linkedSignal({
    // Both signals are in the source, so a new wish or new performances settle the period again.
    // If three years are wanted but only one and five are known, the first run has no previous
    // value and gives one year. While nothing is known the result is undefined, so performances
    // that arrive later can still start at their first known period.
    source: () => ({ wanted: this.defaultDateUnit(), known: this.knownPeriods() }),
    computation: (
      { wanted, known },
      previous?: { value?: PerformancePeriod },
    ): PerformancePeriod | undefined => (known.includes(wanted) ? wanted : (previous?.value ?? known[0])),
  });
  protected readonly figure = computed(() => {
    const period = this.period();
    return period && this.values()[period];
  });
}
