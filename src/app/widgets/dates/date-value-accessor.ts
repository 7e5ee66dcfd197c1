/*
 * Links a plain text input to a form control that holds a date. Typed text is parsed and held
 * first, then reported, because the control validates at once and the validator reads what was
 * held. In the other direction, a value from the control is held and then formatted into the
 * input. Changed limits make the control validate again.
 */
import { Directive, effect, ElementRef, forwardRef, inject, input, untracked } from '@angular/core';
import {
  type AbstractControl,
  type ControlValueAccessor,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { DateAdapter, MAT_DATE_FORMATS } from '@angular/material/core';
import type { Dayjs } from 'dayjs';

/**
 * Parses, formats and validates a typed date, with the error keys of `MatDatepickerInput`. That directive would bring
 * the whole calendar into the bundle of every page with a date.
 */
@Directive({
  selector: 'input[appDateValueAccessor]',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DateValueAccessor), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => DateValueAccessor), multi: true },
  ],
  host: { '(input)': 'read()', '(blur)': 'leave()' },
})
export class DateValueAccessor implements ControlValueAccessor, Validator {
  readonly earliest = input<Dayjs>();
  readonly latest = input<Dayjs>();

  private readonly adapter = inject<DateAdapter<Dayjs>>(DateAdapter);
  private readonly formats = inject(MAT_DATE_FORMATS);
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private date: Dayjs | null = null;
  /**
   * Tells text that is no date from an empty field; in both cases `date` is null.
   */
  private isUnreadable = false;
  private onChange?: (date: Dayjs | null) => void;
  private onTouched?: () => void;
  /**
   * Like the two callbacks above, handed over by Angular's forms, and skipped as long as it is
   * missing.
   */
  private revalidate?: () => void;

  constructor() {
    // The limits of the effect's previous run. They are undefined on the first run, which
    // therefore doesn't revalidate.
    let limits: Record<'earliest' | 'latest', Dayjs | null> | undefined;
    effect(() => {
      const before = limits;
      const { earliest, latest } = (limits = {
        earliest: this.earliest() ?? null,
        latest: this.latest() ?? null,
      });
      // Revalidating emits on the control, so only another day counts as a change.
      if (
        before &&
        !(this.adapter.sameDate(before.earliest, earliest) && this.adapter.sameDate(before.latest, latest))
      )
        untracked(() => this.revalidate?.());
    });
  }

  /**
   * Reformats the text as well, so a null value empties the input.
   */
  writeValue(value: unknown): void {
    this.hold(this.adapter.deserialize(value));
    this.show();
  }

  registerOnChange(onChange: (date: Dayjs | null) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  registerOnValidatorChange(revalidate: () => void): void {
    this.revalidate = revalidate;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  validate({ value }: AbstractControl): ValidationErrors | null {
    // Comes first, because unreadable text leaves the control with null, which would pass the
    // checks below.
    if (this.isUnreadable) return { matDatepickerParse: { text: this.field.value } };
    const actual = this.adapter.getValidDateOrNull(this.adapter.deserialize(value));
    const [min, max] = [this.earliest(), this.latest()];
    // The limits are inclusive and compared by day: a date on the earliest or the latest day
    // passes. A null value passes too, so a required date needs a validator of its own.
    if (actual && min && this.adapter.compareDate(actual, min) < 0)
      return { matDatepickerMin: { min, actual } };
    if (actual && max && this.adapter.compareDate(actual, max) > 0)
      return { matDatepickerMax: { max, actual } };
    return null;
  }

  protected read(): void {
    const before = this.date;
    this.hold(this.adapter.parse(this.field.value, this.formats.parse.dateInput));
    // Null is reported even if it was null before: going from empty to unreadable text changes the
    // error but not the value, and the control has to validate again. A date is reported when its
    // day differs, so writing the same day another way emits nothing.
    if (!this.date || !this.adapter.sameDate(this.date, before)) this.onChange?.(this.date);
  }

  protected leave(): void {
    // The text is put in the display format on leaving, not while typing. Unreadable text stays,
    // so that it can be corrected.
    if (this.date) this.show();
    this.onTouched?.();
  }

  private hold(date: Dayjs | null): void {
    this.date = this.adapter.getValidDateOrNull(date);
    // The adapter gives null for no date and an invalid date for text it can't read; just the
    // second sets this flag.
    this.isUnreadable = !!date && !this.date;
  }

  private show(): void {
    this.field.value = this.date ? this.adapter.format(this.date, this.formats.display.dateInput) : '';
  }
}
