import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';

const TEXTS = 'component.availability-detail';

/** "Available on 06/01/2028"; without a date, at retirement. An unreadable date gives no text. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'releaseLabel' })
export class ReleaseLabelPipe implements PipeTransform {
  private readonly dates = inject(LocalDateFormatPipe);
  private readonly texts = inject(Texts);

  transform(date: string | undefined): string {
    const text = (key: string): string => this.texts.get(key).trim();
    if (date) {
      const day = this.dates.transform(date);
      return day && `${text(`${TEXTS}.available`)} ${text('component.common.at')} ${day}`;
    }
    return `${text(`${TEXTS}.available-when`)} ${text(`${TEXTS}.retirement`)}`;
  }
}
