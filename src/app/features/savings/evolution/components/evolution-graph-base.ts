/*
 * Turns the points, the chosen plan and the movement switch into what an area chart needs:
 * positions, one series, a vertical range and marks. All are computed from the inputs, so they
 * change together. Positions, values and mark indexes follow the order of `graphModel`, and a
 * subclass only decides which movements belong to a plan.
 */
import { computed, Directive, inject, input } from '@angular/core';
import { Texts } from '@design-system/formatters/texts';
import { isNotNil } from 'es-toolkit';
import type { ChartMark, ChartSeries, Interval } from '@widgets/charts/area/chart-data';
import { operationCountKey } from '../builders/saving-evolution-bottom-sheet-view-model';
import type { SavingEvolutionMovement, SavingEvolutionPoint } from '../models/saving-evolution';

/** What both charts of the savings' history draw. */
@Directive()
export abstract class EvolutionGraphBase {
  /** In date order. */
  readonly graphModel = input<readonly SavingEvolutionPoint[]>([]);
  readonly showMovement = input(true);
  /** A plan code; empty for the total. */
  readonly filterProductCode = input('');

  protected readonly texts = inject(Texts);

  protected readonly positions = computed(() => this.graphModel().map(({ date }) => +date));
  /** With one kind of plan, that plan is the total. */
  private readonly values = computed(() => {
    // A day on which the chosen plan has no amount gives `null`, not 0, and `yRange` leaves it
    // out.
    const code = this.filterProductCode();
    return this.graphModel().map(({ total, products }) =>
      code && products ? (products.get(code) ?? null) : total,
    );
  });
  protected readonly series = computed((): ChartSeries[] => [
    {
      name: this.filterProductCode() || this.texts.get('component.saving-evolution.filter.total'),
      values: this.values(),
    },
  ]);
  /** A flat history stands on an axis from 0. */
  protected readonly yRange = computed((): Interval | undefined => {
    // Amounts of 400 and 500 give [400, 500]; 500 on every day gives [0, 500], since equal bounds
    // would leave the axis no height.
    const values = this.values().filter(isNotNil);
    const [smallest, largest] = [Math.min(...values), Math.max(0, ...values)];
    // Also covers an empty list, for which `Math.min` gives Infinity, and amounts that are all 0
    // or below.
    if (largest === 0) return undefined;
    return [smallest === largest ? 0 : smallest, largest];
  });
  protected readonly marks = computed(() => {
    if (!this.showMovement()) return [];
    const code = this.filterProductCode();
    // `index` points into `positions`, so a day without movements is skipped only in the result
    // and must not be filtered out beforehand.
    return this.graphModel().flatMap(({ movements = [] }, index): ChartMark<SavingEvolutionMovement[]>[] => {
      const data = code ? this.movementsOfPlan(movements, code) : movements;
      const label = this.texts.get(operationCountKey(data.length), { count: data.length });
      return data.length ? [{ index, label, data }] : [];
    });
  });

  protected abstract movementsOfPlan(
    movements: SavingEvolutionMovement[],
    code: string,
  ): SavingEvolutionMovement[];
}
