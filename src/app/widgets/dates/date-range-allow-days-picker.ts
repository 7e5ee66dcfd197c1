import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { FieldError } from '@design-system/inputs/field-error';
import { DateField } from './date-field';
import { DateRangePickerBase } from './date-range-picker-base';

/** A period from one day to another. */
@Component({
  selector: 'app-date-range-allow-days-picker',
  imports: [DateField, FieldError, TranslatePipe],
  providers: provideDatePicker(DayDateFormats),
  templateUrl: './date-range-picker.html',
})
export class DateRangeAllowDaysPicker extends DateRangePickerBase {
  protected override readonly granularity = 'day';
}
