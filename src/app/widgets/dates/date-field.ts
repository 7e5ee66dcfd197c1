import { Component, computed, inject, input, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { DateAdapter, MAT_DATE_FORMATS } from '@angular/material/core';
import { MatDatepicker, MatDatepickerInput, MatDatepickerIntl } from '@angular/material/datepicker';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl, isToCorrect } from '@design-system/inputs/from-control';
import { Icon } from '@design-system/text/icon';
import dayjs, { type Dayjs } from 'dayjs';
import { CalendarHeader } from './calendar-header';
import { DatePickerLabels } from './date-picker-labels';
import type { Granularity } from './date-range';

const TEXTS = 'component.forms.date-picker';

let fields = 0;

/**
 * A date that is chosen in a calendar, or typed as the field shows it. The component that holds it says how that is:
 * `provideDatePicker(DayDateFormats)`.
 */
@Component({
  selector: 'app-date-field',
  imports: [FieldError, Icon, MatDatepicker, MatDatepickerInput, ReactiveFormsModule, TranslatePipe],
  providers: [{ provide: MatDatepickerIntl, useClass: DatePickerLabels }],
  host: { class: 'block' },
  template: `
    <div class="field tq5-theme-date-picker-field" [class.has-error]="isInvalid()">
      <label class="label" [for]="id" [id]="id + '-label'">{{ label() | translate }}</label>
      <div class="box">
        <input
          inputmode="none"
          autocomplete="off"
          [id]="id"
          [placeholder]="'component.forms.date-picker.select' | translate"
          [matDatepicker]="calendar"
          [formControl]="control()"
          [min]="min() ?? null"
          [max]="max() ?? null"
          [attr.data-testid]="dataTestId()"
          [attr.aria-labelledby]="id + '-label'"
          [attr.aria-invalid]="isInvalid()"
          [attr.aria-describedby]="id + '-notes'"
          (click)="calendar.open()"
          (dateChange)="dateChange.emit()"
        />
        <button
          type="button"
          class="-mr-3 grid size-12 flex-none place-items-center text-primary-600"
          aria-haspopup="dialog"
          [attr.aria-label]="'component.forms.date-picker.open' | translate"
          (click)="calendar.open()"
        >
          <app-icon name="event" />
        </button>
      </div>
      <mat-datepicker
        #calendar
        touchUi
        [calendarHeaderComponent]="header"
        [startView]="granularity() === 'day' ? 'month' : 'multi-year'"
        (yearSelected)="choose('year', $event, calendar)"
        (monthSelected)="choose('month', $event, calendar)"
      />
      <div aria-live="polite" [id]="id + '-notes'">
        @if (isInvalid() && fault(); as fault) {
          <app-field-error>{{ fault.text | translate: { date: fault.date } }}</app-field-error>
        }
        <ng-content />
      </div>
    </div>
  `,
})
export class DateField {
  readonly control = input.required<FormControl<Dayjs | null>>();
  readonly label = input.required<string>();
  readonly granularity = input<Granularity | 'year'>('day');
  readonly min = input<Dayjs>();
  readonly max = input<Dayjs>();
  /** Replaces the sentences that name the limits. */
  readonly outOfRangeText = input<string>();
  readonly dataTestId = input<string>();
  /** The employee has chosen or typed another date, or emptied the field. */
  readonly dateChange = output();

  private readonly adapter = inject<DateAdapter<Dayjs>>(DateAdapter);
  private readonly formats = inject(MAT_DATE_FORMATS);

  protected readonly header = CalendarHeader;
  protected readonly id = `app-date-field-${fields++}`;
  protected readonly isInvalid = fromControl(this.control, isToCorrect);
  private readonly errors = fromControl(this.control, ({ errors }) => errors ?? {});
  /** What to write instead, with a date that shows how. */
  protected readonly fault = computed(() => {
    const errors = this.errors();
    const outOfRange = this.outOfRangeText();
    if (errors.matDatepickerParse) return { text: `${TEXTS}.unreadable`, date: this.write(dayjs()) };
    if (errors.matDatepickerMin)
      return { text: outOfRange ?? `${TEXTS}.too-early`, date: this.write(this.min()) };
    if (errors.matDatepickerMax)
      return { text: outOfRange ?? `${TEXTS}.too-late`, date: this.write(this.max()) };
    return undefined;
  });

  /** The calendar would go on to the months or the days. */
  protected choose(unit: 'year' | 'month', date: Dayjs, calendar: MatDatepicker<Dayjs>): void {
    if (this.granularity() !== unit) return;
    const control = this.control();
    control.setValue(date);
    control.markAsDirty();
    calendar.close();
    this.dateChange.emit();
  }

  private write(date?: Dayjs): string {
    return date ? this.adapter.format(date, this.formats.display.dateInput) : '';
  }
}
