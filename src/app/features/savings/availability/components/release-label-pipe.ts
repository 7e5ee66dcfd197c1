import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { Texts } from '@design-system/formatters/texts';

/** "Available on 06/01/2028"; without a date, at retirement. An unreadable date gives no text. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'releaseLabel' })
export class ReleaseLabelPipe implements PipeTransform {
  private readonly texts = inject(Texts);

  transform(date: string | undefined): string {
    if (!date) return this.texts.get('component.availability-detail.available-when');
    const day = this.texts.day(date);
    return day && this.texts.get('component.common.available-at', { date: day });
  }
}
