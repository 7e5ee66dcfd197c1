/*
 * Formats one value twice through the date pipe, once as a day and once as a time, and lets a
 * translated text put the two together.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { LocalDateFormatPipe } from './local-date-format-pipe';

/** A day and its time, such as "31/03/2026 at 23:59". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'localDateTimeFormat' })
export class LocalDateTimeFormatPipe implements PipeTransform {
  private readonly localDateFormat = inject(LocalDateFormatPipe);
  private readonly translate = inject(TranslateService);

  transform(value: DateInput, absent = '', dateFormat = 'L', timeFormat = 'LT'): string {
    const date = this.localDateFormat.transform(value, '', dateFormat);
    const time = this.localDateFormat.transform(value, '', timeFormat);
    return date && time
      ? String(this.translate.instant('component.common.date-time', { date, time }))
      : absent;
  }
}
