import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContextProvider } from '@core/context/context-provider';
import { CountKeyPipe } from './count-key-pipe';
import { PeriodUnitPipe } from './period-unit-pipe';

/** Languages with more words for days than the two of a dictionary: "2 dny", "5 dní" and "6,5 dne". */
const MANY_WORDS = ['cs', 'pl', 'ro'];

/** "days" as it stands after the number: the text of the key, in the singular or the plural. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'daysUnit' })
export class DaysUnitPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);
  private readonly countKey = inject(CountKeyPipe);
  private readonly periodUnit = inject(PeriodUnitPipe);
  private readonly translate = inject(TranslateService);

  transform(count: number | string | null | undefined, key: string): string {
    if (MANY_WORDS.includes(this.context.currentLanguage))
      return this.periodUnit.transform(Number(count), 'DAY');
    return String(this.translate.instant(this.countKey.transform(key, count)));
  }
}
