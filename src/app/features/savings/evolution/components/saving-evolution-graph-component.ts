/*
 * Draws the history as a zoomable area chart with formatted axes and a tooltip for marked days.
 * The base class derives the positions, values, range and marks; this class adds the axes and its
 * own way of picking a plan's movements. The `operations` template receives a mark and lists the
 * movements in its data, with an investment date only where a requesting date is set.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { AreaChart } from '@widgets/charts/area/area-chart';
import { numberAxis, timeAxis } from '@widgets/charts/area/chart-axis';
import type { SavingEvolutionMovement } from '../models/saving-evolution';
import { EvolutionGraphBase } from './evolution-graph-base';

/** The history outside the phone app: the operations of a day show above its point. */
@Component({
  selector: 'app-saving-evolution-graph-component',
  imports: [AmountGainOrLossContextUnitPipe, AreaChart, ColonPipe, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-area-chart
      label="component.common.your-evolution"
      [positions]="positions()"
      [series]="series()"
      [xAxis]="xAxis"
      [yAxis]="yAxis"
      [yRange]="yRange()"
      [marks]="marks()"
      [markTooltip]="operations"
      [zoomable]="true"
      [height]="200"
    />
    <ng-template #operations let-mark>
      <p class="font-bold">
        @if (mark.data.length > 1) {
          {{ 'component.saving-evolution.movement.operations' | translate }} ({{ mark.data.length }})
        } @else {
          {{ 'component.saving-evolution.movement.operation' | translate }}
        }
      </p>
      @for (movement of mark.data; track $index) {
        @if (!$first) {
          <hr class="divider" />
        }
        <p>
          {{ movement.label | translate }}
          <span class="amount">{{ movement.value | amountGainOrLossContextUnit }}</span>
        </p>
        @if (movement.requestingDate | localDateFormat; as date) {
          <p class="text-xs">
            {{ 'component.saving-evolution.movement.investment-date' | translate | colon }} {{ date }}
          </p>
        }
        <p class="text-xs">{{ movement.date | localDateFormat }}</p>
      }
    </ng-template>
  `,
})
export class SavingEvolutionGraphComponent extends EvolutionGraphBase {
  /**
   * Injected as an object because the axis formats its numbers through callbacks, outside the
   * template.
   */
  private readonly unit = inject(ContextUnitPipe);

  protected readonly xAxis = timeAxis({ withYear: true });
  /**
   * `texts` is a field of the base class, which is set before the fields here. The title is read
   * once, when the component is created.
   */
  protected readonly yAxis = numberAxis({
    title: this.texts.get('component.common.euros'),
    format: (value) => this.unit.transform(value),
    // Ticks ask for the integer unit, while `format` keeps the pipe's own default.
    formatTick: (value) => this.unit.transform(value, ContextUnit.INTEGER),
  });

  protected override movementsOfPlan(
    movements: SavingEvolutionMovement[],
    code: string,
  ): SavingEvolutionMovement[] {
    // The displayed code takes precedence, and the product code counts only if no movement of the
    // day is shown under `code`. For 'A', a movement shown as 'A' hides another shown as 'B' whose
    // product code is 'A'.
    const shownAs = movements.filter(({ displayableProductCode }) => displayableProductCode === code);
    return shownAs.length ? shownAs : movements.filter(({ productCode }) => productCode === code);
  }
}
