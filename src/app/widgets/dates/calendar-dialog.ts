/*
 * Turns Material's touch datepicker into a one-time question for a day, a month or a year. The
 * hidden input feeds it the value and the limits, and every kind of selection passes through one
 * method that lets a single unit count.
 */
import { afterNextRender, Component, input, output, viewChild } from '@angular/core';
import { MatDatepicker, MatDatepickerInput, MatDatepickerIntl } from '@angular/material/datepicker';
import type { Dayjs } from 'dayjs';
import { CalendarHeader } from './calendar-header';
import { DatePickerLabels } from './date-picker-labels';
import type { Granularity } from './date-range';

/** The calendar of an `app-date-field`, which loads it lazily. Opens once it is rendered. */
@Component({
  selector: 'app-calendar-dialog',
  imports: [MatDatepicker, MatDatepickerInput],
  providers: [{ provide: MatDatepickerIntl, useClass: DatePickerLabels }],
  template: `
    <!-- Material's calendar takes its value and limits from an input. -->
    <input
      hidden
      [matDatepicker]="calendar"
      [value]="value()"
      [min]="min() ?? null"
      [max]="max() ?? null"
      (dateChange)="choose('day', $event.value)"
    />
    <mat-datepicker
      #calendar
      touchUi
      [calendarHeaderComponent]="header"
      [startView]="granularity() === 'day' ? 'month' : 'multi-year'"
      (yearSelected)="choose('year', $event)"
      (monthSelected)="choose('month', $event)"
    />
  `,
})
export class CalendarDialog {
  readonly value = input<Dayjs | null>(null);
  readonly granularity = input.required<Granularity | 'year'>();
  readonly min = input<Dayjs>();
  readonly max = input<Dayjs>();
  readonly chosen = output<Dayjs>();

  protected readonly header = CalendarHeader;
  private readonly picker = viewChild.required<MatDatepicker<Dayjs>>(MatDatepicker);

  constructor() {
    // The picker is a required view child and cannot be read in the constructor, before the view
    // exists.
    afterNextRender(() => this.picker().open());
  }

  /**
   * Material also reports the steps on the way to a date. With granularity "month", picking a year
   * is ignored and the calendar moves on to the months; picking a month emits it and closes. A
   * null date, as from an emptied input, emits nothing.
   */
  protected choose(unit: Granularity | 'year', date: Dayjs | null): void {
    if (!date || this.granularity() !== unit) return;
    this.chosen.emit(date);
    // After a year or a month the calendar would go on to the months or the days.
    this.picker().close();
  }
}
