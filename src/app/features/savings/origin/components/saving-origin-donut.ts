import { Component, computed, inject, input } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { Donut } from '@widgets/charts/donut';
import type { DonutModel } from '@widgets/charts/donut-model';
import { type OriginEntry, originSlices } from '../builders/origin-entries';

export interface OriginDonutModel extends DonutModel {
  datas: readonly OriginEntry[];
}

/** The ring alone, with a slice for each origin or sub-origin. */
@Component({
  selector: 'app-saving-origin-donut',
  imports: [Donut],
  host: { class: 'block' },
  template: '<app-donut [donut]="ring()" />',
})
export class SavingOriginDonut {
  readonly donut = input.required<OriginDonutModel>();

  private readonly emptyColor = inject(StyleProvider).readAccentPaletteProperty(200, true) ?? undefined;

  protected readonly ring = computed((): DonutModel => ({
    ...this.donut(),
    showCaptions: false,
    datas: originSlices(this.donut().datas, this.emptyColor),
  }));
}
