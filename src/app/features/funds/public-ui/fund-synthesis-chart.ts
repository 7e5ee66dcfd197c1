/*
 * Turns the chart data into a plot and gives the template positions in percent, so the drawing
 * scales with its box. The template hands back titles, which are looked up among the plotted funds
 * before an event goes out.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { buildSynthesisPlot, MONTHS_PER_YEAR } from '../builders/synthesis-plot';
import { HIGHEST_RISK_LEVEL, RISK_LEVELS } from '../lines/models/fund-figures';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundSynthesisChartData } from '../models/fund-synthesis';

/** Places funds by recommended period and level of risk. Each name is a button. */
@Component({
  selector: 'app-fund-synthesis-chart',
  imports: [Tooltip, TranslatePipe],
  host: { class: 'tq5-theme-p3 grid grid-cols-1 gap-2' },
  templateUrl: './fund-synthesis-chart.html',
})
export class FundSynthesisChart {
  readonly fundSynthesisChartDatas = input<readonly FundSynthesisChartData[]>([]);

  /** The funds under the pointer; none once it has left. */
  readonly fundsHover = output<FundByFcp[]>();
  readonly fundClick = output<FundByFcp>();

  private readonly periodUnit = inject(PeriodUnitPipe);

  /**
   * Zero is added as the base line below the lowest risk level.
   */
  protected readonly levels = [0, ...RISK_LEVELS];
  protected readonly plot = computed(() => buildSynthesisPlot(this.fundSynthesisChartDatas()));
  private readonly funds = computed(() => this.plot().points.flatMap(({ funds }) => funds));

  /**
   * Measured against the highest tick: if that is 8, 2 years lie at 25 percent.
   */
  protected left(years: number): number {
    return (100 * years) / Math.max(...this.plot().ticks);
  }

  /**
   * A level above the highest is held at 100 percent, so it stays inside the chart.
   */
  protected height(level: number): number {
    return (100 * Math.min(level, HIGHEST_RISK_LEVEL)) / HIGHEST_RISK_LEVEL;
  }

  /**
   * Exactly one year is already counted in years.
   */
  protected formatDuration(years: number): string {
    const [count, unit] = years < 1 ? [years * MONTHS_PER_YEAR, 'MONTH'] : [years, 'YEAR'];
    return `${count} ${this.periodUnit.transform(count, unit)}`;
  }

  /**
   * Among funds with the same title, the first is chosen.
   */
  protected select(title: string): void {
    const fund = this.funds().find((fund) => fund.title === title);
    if (fund) this.fundClick.emit(fund);
  }

  /**
   * An empty list of titles emits an empty list, which clears the hover.
   */
  protected emitFunds(titles: readonly string[]): void {
    this.fundsHover.emit(this.funds().filter(({ title }) => titles.includes(title)));
  }
}
