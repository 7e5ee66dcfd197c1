/*
 * Lists the series of a chart as pressable entries and tells the parent which of them are hidden.
 * The hidden ones live in a two-way model, so the parent can start with some hidden and receives a
 * new array after an accepted click. Membership goes by object identity, so both lists have to
 * hold the same `ChartSeries` objects.
 */
import { Component, input, model } from '@angular/core';
import type { ChartSeries } from './chart-data';

/** Names the series of a chart. Each entry hides or shows its series, but the last visible one stays. */
@Component({
  selector: 'app-chart-legend',
  host: { class: 'block' },
  template: `
    <ul class="grid gap-x-4 md:grid-cols-2">
      @for (one of series(); track $index) {
        @let isShown = !hiddenSeries().includes(one);
        <li>
          <button
            type="button"
            class="caption min-h-12 w-full items-center py-1"
            [attr.aria-pressed]="isShown"
            (click)="toggle(one)"
          >
            <span
              class="tq5-donuts-caption-color"
              [style.--c]="isShown ? (one.color ?? 'var(--color-primary-600)') : 'var(--color-grey-50)'"
            ></span>
            <span class="min-w-0">
              <span class="block font-semibold" [class]="isShown ? '' : 'soft line-through'">{{
                one.name
              }}</span>
              <span class="soft block">{{ one.detail }}</span>
            </span>
          </button>
        </li>
      }
    </ul>
  `,
})
export class ChartLegend {
  readonly series = input.required<readonly ChartSeries[]>();
  readonly hiddenSeries = model.required<readonly ChartSeries[]>();

  protected toggle(series: ChartSeries): void {
    const hidden = this.hiddenSeries();
    // With three series a second one can still be hidden (1 < 2), but a third is refused (2 < 2
    // fails). A new array is set because the signal would not notice a change inside the old one.
    if (hidden.includes(series)) this.hiddenSeries.set(hidden.filter((one) => one !== series));
    else if (hidden.length < this.series().length - 1) this.hiddenSeries.set([...hidden, series]);
  }
}
