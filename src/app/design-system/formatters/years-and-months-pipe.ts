import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { TranslateService } from '@ngx-translate/core';
import { PeriodUnitPipe } from './period-unit-pipe';

/** Languages whose years of an age are not those of a duration. */
const YEARS_OF_AGE: Readonly<Record<string, string>> = { tr: 'yaş', zh: '岁' };

/** 62.25 gives "62 years and 3 months", without the "and" in Chinese. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'yearsAndMonths' })
export class YearsAndMonthsPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);
  private readonly translate = inject(TranslateService);
  private readonly periodUnit = inject(PeriodUnitPipe);

  transform(value: number | null | undefined, isAge = true): string {
    if (value === null || value === undefined) return '';
    // Rounded as a whole, so that twelve months are a year.
    const total = Math.round(value * 12);
    const months = total % 12;
    const language = this.context.currentLanguage;
    const count = (total - months) / 12;
    const unit = (isAge && YEARS_OF_AGE[language]) || this.periodUnit.transform(count, 'YEAR');
    const years = `${count} ${unit}`;
    if (!months) return years;
    const and = language === 'zh' ? ' ' : ` ${this.translate.instant('component.common.and')} `;
    return `${years}${and}${months} ${this.periodUnit.transform(months, 'MONTH')}`;
  }
}
