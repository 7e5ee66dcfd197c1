/*
 * Turns an interval of chart positions into table rows, with a button in the rows that carry a
 * mark. The indexes come from the interval and the marks, and the parent's `reader` turns each
 * into finished text, so nothing is formatted here. A click on a mark's button goes back to the
 * parent through `markSelected`.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { union } from 'es-toolkit';
import { sampleIndexes } from './area-geometry';
import type { ChartMark, Interval } from './chart-data';

/** What a chart shows at one position, in words. */
export interface ChartReading<T> {
  position: string;
  /**
   * Same names in the same order for each position: the column headings are taken from the first
   * row alone.
   */
  values: readonly { name: string; text: string }[];
  mark?: ChartMark<T>;
}

/** Ten years of days would be thousands of rows that nobody reads. */
const MOST_ROWS = 25;

/** The figures of a chart as text. Of a long series: evenly spaced positions, and every marked one. */
@Component({
  selector: 'app-chart-table',
  imports: [TranslatePipe],
  host: {
    class: 'block overflow-x-auto text-sm',
    role: 'group',
    tabindex: '0',
    '[attr.aria-label]': 'label()',
  },
  template: `
    @if (isExtract()) {
      <p class="soft mb-2">{{ 'component.chart.extract' | translate }}</p>
    }
    <table class="w-full border-collapse">
      <thead>
        <tr class="soft">
          <th scope="col" class="py-2 text-left font-normal">
            {{ positionTitle() ?? ('component.chart.date' | translate) }}
          </th>
          @for (value of rows()[0]?.values; track $index) {
            <th scope="col" class="py-2 pl-3 text-right font-normal">{{ value.name }}</th>
          }
        </tr>
      </thead>
      <tbody>
        @for (row of rows(); track $index) {
          <tr class="border-t border-grey-50">
            <th scope="row" class="py-2 text-left font-normal">
              {{ row.position }}
              @if (row.mark; as mark) {
                <button
                  type="button"
                  class="tq5-component-link-native easy-target block"
                  (click)="markSelected.emit(mark)"
                >
                  {{ mark.label }}
                </button>
              }
            </th>
            @for (value of row.values; track $index) {
              <td class="amount py-2 pl-3 text-right">{{ value.text }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class ChartTable<T> {
  readonly label = input.required<string>();
  readonly positionTitle = input<string>();
  readonly indexes = input.required<Interval>();
  readonly marks = input.required<readonly ChartMark<T>[]>();
  readonly reader = input.required<(index: number) => ChartReading<T>>();
  readonly markSelected = output<ChartMark<T>>();

  protected readonly rows = computed(() => {
    const marked = this.marks().map(({ index }) => index);
    // The union drops an index that is both sampled and marked, so it gets one row. Descending
    // order puts the last position on top, and sorting is needed anyway because marks are appended
    // after the samples.
    return union(sampleIndexes(this.indexes(), MOST_ROWS), marked)
      .sort((a, b) => b - a)
      .map(this.reader());
  });
  protected readonly isExtract = computed(() => {
    const [first, last] = this.indexes();
    // A complete interval has `last - first + 1` rows. From 0 to 24 all 25 are listed and 25 <= 24
    // fails; from 0 to 25 there are 26 positions but 25 samples, so without further marks the note
    // appears.
    return this.rows().length <= last - first;
  });
}
