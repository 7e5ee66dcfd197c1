/*
 * Draws the history for the phone, or an icon in its place when there are no points. The base
 * class supplies the chart data; selecting a mark passes its movements to `showMovements`, which
 * opens the sheet.
 */
import { Component, inject, input } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { MatIcon } from '@angular/material/icon';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { EventBus } from '@core/events/event-bus';
import { AreaChart } from '@widgets/charts/area/area-chart';
import { SavingEvolutionBottomSheetViewModel } from '../builders/saving-evolution-bottom-sheet-view-model';
import type { SavingEvolutionMovement } from '../models/saving-evolution';
import { EvolutionGraphBase } from './evolution-graph-base';
import { SavingEvolutionBottomSheet } from './saving-evolution-bottom-sheet';

/** The history in the phone app: a marked day opens a sheet with its operations. */
@Component({
  selector: 'app-saving-evolution-graph-mobile-component',
  imports: [AreaChart, MatIcon],
  host: { class: 'block' },
  template: `
    @if (graphModel().length) {
      <app-area-chart
        label="component.common.your-evolution"
        [positions]="positions()"
        [series]="series()"
        [yRange]="yRange()"
        [marks]="marks()"
        [interactive]="!disableInteraction()"
        [zoomable]="!disableInteraction()"
        [showTable]="!disableInteraction()"
        [showTooltip]="showTooltip()"
        [height]="disableInteraction() ? 140 : 200"
        (markSelected)="showMovements($event.data)"
      />
    } @else {
      <mat-icon class="block! h-42! w-full!" svgIcon="tq5:ghost-app-chart" />
    }
  `,
})
export class SavingEvolutionGraphMobileComponent extends EvolutionGraphBase {
  readonly showTooltip = input(true);
  /**
   * Turns off selection, zoom and the table together, and lowers the chart from 200 to 140. The
   * tooltip has its own input, so a still picture must switch off both.
   */
  readonly disableInteraction = input(false);

  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly bus = inject(EventBus);
  private readonly sheets = inject(SavingEvolutionBottomSheetViewModel);

  /**
   * Either code is enough here, unlike in the other chart: for 'A', a movement shown as 'A' and
   * one shown as 'B' with product code 'A' are both kept.
   */
  protected override movementsOfPlan(
    movements: SavingEvolutionMovement[],
    code: string,
  ): SavingEvolutionMovement[] {
    return movements.filter((movement) =>
      [movement.displayableProductCode, movement.productCode].includes(code),
    );
  }

  /**
   * The movements come from the mark, so they are already limited to the chosen plan, and a mark
   * exists only for a day with at least one.
   */
  protected showMovements(movements: SavingEvolutionMovement[]): void {
    this.bus.publish(
      'VIEW',
      SavingTraceBuilder.createSavingMobileTrace(SavingTraceCode.SAVING_EVOLUTION_MOVEMENT),
    );
    // `SavingEvolutionBottomSheet` reads its model from this key, so the two must be renamed
    // together.
    this.bottomSheet.open(SavingEvolutionBottomSheet, {
      data: { savingEvolutionGraphBottomSheet: this.sheets.buildSavingEvolutionBottomSheet(movements) },
      panelClass: 'tq5-component-white-bottom-sheet',
    });
  }
}
