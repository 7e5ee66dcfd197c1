import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { DateHelper, DateInput } from '@core/helpers/date-helper';

/** A date in the employee's language: "L" as numbers, "LL" with the month's name. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'localDateFormat' })
export class LocalDateFormatPipe implements PipeTransform {
  transform(value: DateInput, absent: string | null = '', format: string | null = 'L'): string {
    const date = value ? DateHelper.createDate(value) : undefined;
    return date?.isValid() ? DateHelper.keepWhole(date.format(format ?? 'L')) : (absent ?? '');
  }
}
