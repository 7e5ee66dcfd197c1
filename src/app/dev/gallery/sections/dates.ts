/*
 * Shows the date fields, range pickers, year picker and suffix with fixed dates. Form controls
 * carry the single dates, while signals bound two ways carry the ranges, whose current bounds are
 * written into the block titles. One control is made invalid on purpose and marked as touched
 * after the first render. The date picker set-up is provided on this component, so it reaches the
 * pickers inside it.
 */
import { afterNextRender, Component, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { DateField } from '@widgets/dates/date-field';
import type { DateRange } from '@widgets/dates/date-range';
import { DateRangeAllowDaysPicker } from '@widgets/dates/date-range-allow-days-picker';
import { DateRangePicker } from '@widgets/dates/date-range-picker';
import { Suffix } from '@widgets/dates/suffix';
import { YearPicker } from '@widgets/dates/year-picker';
import dayjs, { type Dayjs } from 'dayjs';
import { GalleryState } from '../state';

@Component({
  imports: [DateField, DateRangeAllowDaysPicker, DateRangePicker, GalleryState, Suffix, YearPicker],
  providers: provideDatePicker(DayDateFormats),
  template: `
    <app-gallery-state name="app-date-field: empty, filled, with an error">
      <div class="grid gap-4">
        <app-date-field label="Date de l’événement" [control]="empty" [max]="today" />
        <app-date-field label="Départ à la retraite" [control]="retirement" />
        <app-date-field label="Date de l’événement" [control]="late" [max]="today" />
      </div>
    </app-gallery-state>
    <app-gallery-state [name]="'app-date-range-picker: ' + write(months())">
      <app-date-range-picker [minDate]="first" [maxDate]="today" [(value)]="months" />
    </app-gallery-state>
    <app-gallery-state [name]="'app-date-range-allow-days-picker: ' + write(days())">
      <app-date-range-allow-days-picker [maxDate]="today" [(value)]="days" />
    </app-gallery-state>
    <app-gallery-state [name]="'app-year-picker: empty, filled; selected: ' + selectedYear()">
      <div class="grid gap-4">
        <app-year-picker
          label="Année"
          [control]="noYear"
          [minDate]="first"
          [maxDate]="today"
          (yearSelected)="selectedYear.set($event.format('YYYY'))"
        />
        <app-year-picker label="Année" [control]="year" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-suffix: a unit, with a cross" surface="white">
      <div class="flex flex-wrap gap-6">
        <app-suffix unitLabel="component.common.devise" />
        <app-suffix unitLabel="component.common.part" [clearable]="true" [control]="retirement" />
      </div>
    </app-gallery-state>
  `,
})
export default class DatesSection {
  /**
   * A fixed day instead of the current one keeps the limits and the error example the same
   * whenever the page is opened.
   */
  protected readonly today = dayjs('2026-03-27');
  /**
   * Sixty-one months back is 2021-02-27. Dayjs objects are immutable, so today itself does not
   * change.
   */
  protected readonly first = this.today.subtract(61, 'month');
  protected readonly empty = new FormControl<Dayjs | null>(null);
  /**
   * Shared by the second date field and the clearable suffix; a change made through one shows in
   * the other.
   */
  protected readonly retirement = new FormControl<Dayjs | null>(dayjs('2047-09-01'));
  /**
   * Five days after today, which is the max of its field.
   */
  protected readonly late = new FormControl<Dayjs | null>(dayjs('2026-04-01'));
  protected readonly noYear = new FormControl<Dayjs | null>(null);
  /**
   * Lies before first, but the picker that uses it gets no limits.
   */
  protected readonly year = new FormControl<Dayjs | null>(dayjs('2010-01-01'));
  protected readonly selectedYear = signal('none');
  /**
   * Both bounds lie between first and today, the limits given to the picker.
   */
  protected readonly months = signal<DateRange | null | undefined>({
    startDate: dayjs('2024-03-01'),
    endDate: dayjs('2025-12-31'),
  });
  /**
   * No range yet, which the title shows as '… – …'.
   */
  protected readonly days = signal<DateRange | null | undefined>(undefined);

  constructor() {
    // Angular forms usually hold back an error until the control is touched; this does it without
    // a visitor.
    afterNextRender(() => this.late.markAsTouched());
  }

  /**
   * Accepts a missing range as well as a missing bound. The time is included to show which hour a
   * picker puts on its bounds: the starting months read '2024-03-01 00:00 – 2025-12-31 00:00'. The
   * inner function hides the method of the same name, so this is not recursion.
   */
  protected write(range?: DateRange | null): string {
    const write = (date?: Dayjs | null): string => date?.format('YYYY-MM-DD HH:mm') ?? '…';
    return `${write(range?.startDate)} – ${write(range?.endDate)}`;
  }
}
