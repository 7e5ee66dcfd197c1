import {
  booleanAttribute,
  computed,
  Directive,
  effect,
  ElementRef,
  inject,
  input,
  model,
  signal,
} from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import type { MatFormFieldControl } from '@angular/material/form-field';
import type { Dayjs } from 'dayjs';
import { map } from 'rxjs';
import { DateRange, Granularity, isRangeComplete, isRangeInOrder, wholeRange } from './date-range';

let pickers = 0;

/**
 * Two fields for a period. Its value changes once both hold what makes a whole period. It may stand in a form field of
 * Material, which then names and describes it.
 */
@Directive({
  host: {
    class: 'app-date-range-picker block',
    role: 'group',
    '[id]': 'id',
    '[attr.aria-describedby]': 'describedBy()',
    '(focusin)': 'focused.set(true)',
    '(focusout)': 'focused.set(false)',
  },
})
export abstract class DateRangePickerBase implements MatFormFieldControl<DateRange> {
  readonly minDate = input<Dayjs>();
  readonly maxDate = input<Dayjs>();
  /** A null value clears both fields. */
  readonly value = model<DateRange | null>();
  /** These three are only for the form field around it. */
  readonly placeholder = input('');
  readonly required = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });

  readonly id = `date-range-picker-${pickers++}`;
  readonly controlType = 'date-range-picker';
  readonly ngControl = null;
  readonly shouldLabelFloat = true;
  /** What is wrong stands below the two fields. */
  readonly errorState = false;
  readonly focused = signal(false);
  /** The form field reads everything else by itself. */
  readonly stateChanges = toObservable(this.focused).pipe(map(() => undefined));
  readonly empty = computed(() => !this.value()?.startDate && !this.value()?.endDate);
  protected readonly describedBy = signal<string | null>(null);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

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

  setDescribedByIds(ids: string[]): void {
    this.describedBy.set(ids.join(' ') || null);
  }

  onContainerClick({ target }: MouseEvent): void {
    if (!(target as Element).closest('input, button')) this.host.querySelector('input')?.focus();
  }

  protected update(): void {
    const range = { startDate: this.startControl.value, endDate: this.endControl.value };
    this.isReversed.set(!isRangeInOrder(range, this.granularity));
    const isValid = this.startControl.valid && this.endControl.valid && !this.isReversed();
    if (isValid && isRangeComplete(range, this.bounds())) this.value.set(wholeRange(range, this.granularity));
  }
}
