import { Component, computed, input, output } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { provideDatePicker, YearDateFormats } from '@design-system/formatters/date-formats';
import type { Dayjs } from 'dayjs';
import { DateField } from './date-field';

/** A date field that reads and writes the year alone. The control holds the first day of that year. */
@Component({
  selector: 'app-year-picker',
  imports: [DateField],
  providers: provideDatePicker(YearDateFormats),
  host: { class: 'block' },
  template: `
    <app-date-field
      granularity="year"
      [label]="label()"
      [control]="control()"
      [min]="min()"
      [max]="max()"
      (dateChange)="report()"
    />
  `,
})
export class YearPicker {
  readonly control = input.required<FormControl<Dayjs | null>>();
  readonly label = input.required<string>();
  /** A year can be chosen as soon as one of its days lies between these two. */
  readonly minDate = input<Dayjs>();
  readonly maxDate = input<Dayjs>();
  /** The employee has picked or typed a year within the bounds. */
  readonly yearSelected = output<Dayjs>();

  protected readonly min = computed(() => this.minDate()?.startOf('year'));
  protected readonly max = computed(() => this.maxDate()?.endOf('year'));

  protected report(): void {
    const { value, valid } = this.control();
    if (value && valid) this.yearSelected.emit(value);
  }
}
