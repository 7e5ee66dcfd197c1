/*
 * Sets up the period picker for months: month formats for the two fields, and the unit that the
 * base class uses for order, bounds and rounding. `forwardRef` is needed because the decorator
 * names the class before it exists.
 */
import { Component, forwardRef } from '@angular/core';
import { MatFormFieldControl } from '@angular/material/form-field';
import { TranslatePipe } from '@ngx-translate/core';
import { MonthDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { FieldError } from '@design-system/inputs/field-error';
import { DateField } from './date-field';
import { DateRangePickerBase } from './date-range-picker-base';

/** A period of whole months. */
@Component({
  selector: 'app-date-range-picker',
  imports: [DateField, FieldError, TranslatePipe],
  providers: [
    provideDatePicker(MonthDateFormats),
    { provide: MatFormFieldControl, useExisting: forwardRef(() => DateRangePicker) },
  ],
  templateUrl: './date-range-picker.html',
})
export class DateRangePicker extends DateRangePickerBase {
  /**
   * With 'month', March 2021 to June 2022 becomes 1 March 00:00:00 to 30 June 23:59:59.
   */
  protected override readonly granularity = 'month';
}
