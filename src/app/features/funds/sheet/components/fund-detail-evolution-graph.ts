/*
 * Adapts a fund's dated values to the area chart, as one named series. Positions and values are
 * mapped from the same points in the same order, so an index stands for the same point in both.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AreaChart } from '@widgets/charts/area/area-chart';
import { FundTexts } from '../../builders/fund-texts';
import type { FundEvolutionPoint } from '../models/fund-detail';

@Component({
  selector: 'app-fund-detail-evolution-graph',
  imports: [AreaChart],
  host: { class: 'block' },
  template: `
    <app-area-chart
      label="component.fund.evolution-title"
      [positions]="positions()"
      [series]="series()"
      [height]="205"
      [zoomable]="true"
    />
  `,
})
export class FundDetailEvolutionGraph {
  readonly graphModel = input.required<readonly FundEvolutionPoint[]>();

  /**
   * Read once, when the component is created.
   */
  private readonly name = inject(FundTexts).get('component.fund.part-value');
  /**
   * The horizontal axis takes timestamps in milliseconds.
   */
  protected readonly positions = computed(() => this.graphModel().map(({ date }) => date.valueOf()));
  protected readonly series = computed(() => [
    { name: this.name, values: this.graphModel().map(({ value }) => value) },
  ]);
}
