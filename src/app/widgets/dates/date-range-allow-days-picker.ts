/*
 * Sets up the period picker for single days: date formats that suit days, and the unit by which
 * the base class compares and widens the two dates. The alias for `MatFormFieldControl` lets a
 * surrounding form field find this very instance.
 */
import { Component, forwardRef } from '@angular/core';
import { MatFormFieldControl } from '@angular/material/form-field';
import { TranslatePipe } from '@ngx-translate/core';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { FieldError } from '@design-system/inputs/field-error';
import { DateField } from './date-field';
import { DateRangePickerBase } from './date-range-picker-base';

/** A period from one day to another. */
@Component({
  selector: 'app-date-range-allow-days-picker',
  imports: [DateField, FieldError, TranslatePipe],
  providers: [
    provideDatePicker(DayDateFormats),
    { provide: MatFormFieldControl, useExisting: forwardRef(() => DateRangeAllowDaysPicker) },
  ],
  templateUrl: './date-range-picker.html',
})
export class DateRangeAllowDaysPicker extends DateRangePickerBase {
  /**
   * With 'day', 4 March to 4 March is in order and runs from 00:00:00 to 23:59:59.
   */
  protected override readonly granularity = 'day';
}
