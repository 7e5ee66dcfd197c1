/*
 * Replaces the template of Material's calendar header and keeps its logic: the period text, the
 * labels, the enabled checks and the click handlers used here are inherited. The arrows are marked
 * with aria-disabled instead of being disabled, so they keep the keyboard focus when the last
 * allowed period is reached.
 */
import { Component, inject } from '@angular/core';
import { MAT_DATE_FORMATS } from '@angular/material/core';
import { MatCalendarHeader } from '@angular/material/datepicker';
import { YearDateFormats } from '@design-system/formatters/date-formats';
import { Icon } from '@design-system/text/icon';
import type { Dayjs } from 'dayjs';

/** What the calendar shows, with the way to another month or year. */
@Component({
  selector: 'app-calendar-header',
  imports: [Icon],
  host: { class: 'flex flex-wrap items-center justify-end px-2 pt-2 text-primary-600' },
  template: `
    <button
      type="button"
      class="flex min-h-12 min-w-0 flex-[1_1_7rem] items-center gap-1 px-2 font-semibold disabled:cursor-default"
      [disabled]="hasOnlyYears"
      (click)="currentPeriodClicked()"
    >
      <span class="min-w-0" aria-live="polite">{{ periodButtonText }}</span>
      @if (!hasOnlyYears) {
        <app-icon name="expand_more" size="sm" [class.rotate-180]="calendar.currentView !== 'month'" />
      }
    </button>
    <button
      type="button"
      class="grid size-12 flex-none place-items-center aria-disabled:text-grey-50"
      [attr.aria-label]="prevButtonLabel"
      [attr.aria-disabled]="!previousEnabled() || null"
      (click)="previousClicked()"
    >
      <app-icon name="keyboard_arrow_left" />
    </button>
    <button
      type="button"
      class="grid size-12 flex-none place-items-center aria-disabled:text-grey-50"
      [attr.aria-label]="nextButtonLabel"
      [attr.aria-disabled]="!nextEnabled() || null"
      (click)="nextClicked()"
    >
      <app-icon name="keyboard_arrow_right" />
    </button>
  `,
})
export class CalendarHeader extends MatCalendarHeader<Dayjs> {
  /**
   * Compares by identity, so the provider has to hand over the YearDateFormats object itself; a
   * copy with equal contents would not count. When it matches, the period button is disabled and
   * loses its arrow, because switching the view would lead from the years to the months or days.
   */
  protected readonly hasOnlyYears = inject(MAT_DATE_FORMATS) === YearDateFormats;
}
