import { computed, Directive, effect, input, model, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { Dayjs } from 'dayjs';
import { DateRange, Granularity, isRangeComplete, isRangeInOrder, wholeRange } from './date-range';

let pickers = 0;

/** Two fields for a period. Its value changes once both hold what makes a whole period. */
@Directive({ host: { class: 'app-date-range-picker block', '[id]': 'id' } })
export abstract class DateRangePickerBase {
  readonly minDate = input<Dayjs>();
  readonly maxDate = input<Dayjs>();
  /** Nothing empties both fields. */
  readonly value = model<DateRange | null>();

  readonly id = `date-range-picker-${pickers++}`;
  readonly startControl = new FormControl<Dayjs | null>(null);
  readonly endControl = new FormControl<Dayjs | null>(null);

  protected abstract readonly granularity: Granularity;
  /** A month belongs to the choice as soon as one of its days does. */
  protected readonly bounds = computed(() => ({
    min: this.minDate()?.startOf(this.granularity),
    max: this.maxDate()?.endOf(this.granularity),
  }));
  protected readonly isReversed = signal(false);

  constructor() {
    effect(() => {
      const { startDate, endDate } = this.value() ?? {};
      this.startControl.setValue(startDate ?? null);
      this.endControl.setValue(endDate ?? null);
      this.isReversed.set(false);
    });
  }

  protected update(): void {
    const range = { startDate: this.startControl.value, endDate: this.endControl.value };
    this.isReversed.set(!isRangeInOrder(range, this.granularity));
    const isValid = this.startControl.valid && this.endControl.valid && !this.isReversed();
    if (isValid && isRangeComplete(range, this.bounds())) this.value.set(wholeRange(range, this.granularity));
  }
}
