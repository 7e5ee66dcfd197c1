/*
 * Gives the buttons of Material's calendar translated names in place of its built-in English ones.
 * Each label is filled by a synchronous lookup while the instance is created, so the translations
 * have to be loaded by then.
 */
import { inject, Injectable } from '@angular/core';
import { MatDatepickerIntl } from '@angular/material/datepicker';
import { TranslateService } from '@ngx-translate/core';

/** The accessible names of the calendar's buttons. */
@Injectable()
export class DatePickerLabels extends MatDatepickerIntl {
  /**
   * Stays above the labels: fields are initialised from top to bottom, and the first label already
   * calls `read`, which needs this service.
   */
  private readonly translate = inject(TranslateService);

  override calendarLabel = this.read('calendar');
  override closeCalendarLabel = this.read('close');
  override prevMonthLabel = this.read('previous-month');
  override nextMonthLabel = this.read('next-month');
  override prevYearLabel = this.read('previous-year');
  override nextYearLabel = this.read('next-year');
  override prevMultiYearLabel = this.read('previous-years');
  override nextMultiYearLabel = this.read('next-years');

  private read(name: string): string {
    return String(this.translate.instant(`component.forms.date-picker.${name}`));
  }
}
