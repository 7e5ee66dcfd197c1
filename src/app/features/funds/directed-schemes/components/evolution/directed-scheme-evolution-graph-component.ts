/*
 * Turns a breakdown board into the inputs of a stacked area chart. The builder derives positions,
 * rates, duration and tick spacing from the board; one series per support then joins its rates
 * with a colour and a legend. Supports, colours and rates are matched by index, so the three must
 * keep the same order. Curves, series and horizontal axis are computed signals and follow a new
 * board, while the vertical axis is fixed.
 */
import { Component, computed, inject, input } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { ContextUnit } from '@core/models/context-unit';
import type { AssetClass } from '@core/models/fund-values';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { AreaChart } from '@widgets/charts/area/area-chart';
import { numberAxis } from '@widgets/charts/area/chart-axis';
import type { ChartSeries } from '@widgets/charts/area/chart-data';
import { FundTexts } from '../../../builders/fund-texts';
import { buildEvolutionCurves } from '../../builders/evolution-curves';
import type { BreakdownBoardVm, DirectedSchemeSupport } from '../../models/breakdown-board';

const GRAPH = 'component.directed-scheme-evolution.graph';
/**
 * The values are segments of translation keys, not texts. An asset class left out here falls back
 * to a plain name in legendOf.
 */
const LEGENDS: Readonly<Partial<Record<AssetClass, string>>> = {
  ACTION: 'action',
  OBLIGATIONS: 'bond',
  MONETAIRE: 'money-market',
  MIXTE: 'mixed',
};

/** The share of each support, stacked, over the years left until the retirement date. */
@Component({
  selector: 'app-directed-scheme-evolution-graph-component',
  imports: [AreaChart, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-area-chart
      label="component.directed-scheme-evolution.graph.label"
      [positions]="curves().positions"
      [series]="series()"
      [stacked]="true"
      [xAxis]="xAxis()"
      [yAxis]="yAxis"
      [yRange]="yRange"
      [height]="220"
      [interactive]="false"
    >
      <p class="mt-2 text-sm font-semibold">
        {{
          'component.directed-scheme-evolution.graph.investment-duration-label'
            | translate: { duration: curves().duration }
        }}
      </p>
    </app-area-chart>
  `,
})
export class DirectedSchemeEvolutionGraphComponent {
  readonly breakdownBoard = input.required<BreakdownBoardVm>();

  private readonly styles = inject(StyleProvider);
  private readonly texts = inject(FundTexts);
  private readonly unit = inject(ContextUnitPipe);

  /**
   * Shared by the template, the series and the horizontal axis, so the builder runs once per
   * board.
   */
  protected readonly curves = computed(() => buildEvolutionCurves(this.breakdownBoard()));
  protected readonly series = computed(() => {
    const { supports } = this.breakdownBoard();
    // The palette is requested for the exact number of supports, so a board with another count may
    // be coloured differently.
    const colors = this.styles.getAreaColors(supports.length);
    // A support for which the builder gives no rates gets an empty series instead of undefined
    // values, and keeps its legend.
    return supports.map((support, index): ChartSeries => ({
      ...this.legendOf(support),
      color: colors[index],
      values: this.curves().rates[index] ?? [],
    }));
  });
  protected readonly xAxis = computed(() => {
    const { periodsPerYear, tickInterval } = this.curves();
    return numberAxis({
      title: this.texts.get(`${GRAPH}.x-axis-caption-unit`),
      // Positions count periods, labels count years. With 4 periods per year, position 8 is 2
      // years and uses the integer unit; position 6 leaves a remainder of 2, so 1.5 is formatted
      // without that unit and can keep its fraction.
      format: (position) =>
        this.unit.transform(
          position / periodsPerYear,
          position % periodsPerYear ? null : ContextUnit.INTEGER,
        ),
      step: tickInterval,
      reversed: true,
      arrow: true,
    });
  });
  /**
   * Fixed rather than fitted to the data, because the stacked shares are percentages of one whole.
   */
  protected readonly yRange = [0, 100] as const;
  /**
   * Built once with the component, so its title is read from the texts at that moment.
   */
  protected readonly yAxis = numberAxis({
    title: this.texts.get(`${GRAPH}.y-axis-caption-unit`),
    // Values go through the percent unit, while the ticks stay bare numbers such as 10 or 20, the
    // unit being left to the axis title.
    format: (rate) => this.unit.transform(rate, ContextUnit.PERCENT),
    formatTick: String,
    step: 10,
  });

  /**
   * Three cases: a class with an entry in LEGENDS gets a title and a subtitle; a class without one
   * is looked up under its own name; a support without a class is looked up under its label.
   * MONETAIRE, for instance, reads the keys ending in "legend.money-market.title" and
   * "legend.money-market.subtitle".
   */
  private legendOf({ investmentSupport }: DirectedSchemeSupport): Pick<ChartSeries, 'name' | 'detail'> {
    const { assetClass, label } = investmentSupport;
    const legend = assetClass && LEGENDS[assetClass];
    if (!legend) return { name: this.texts.get(assetClass ?? label) };
    return {
      name: this.texts.get(`${GRAPH}.legend.${legend}.title`),
      detail: this.texts.get(`${GRAPH}.legend.${legend}.subtitle`),
    };
  }
}
