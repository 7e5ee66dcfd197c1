import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { TranslateService } from '@ngx-translate/core';
import { PeriodUnitPipe } from './period-unit-pipe';

/** 62.25 gives "62 years and 3 months". Chinese has no "and" there, and a word of its own for the years of an age. */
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
    const count = this.count((total - months) / 12, 'YEAR');
    const isChinese = this.context.currentLanguage === 'zh';
    const years = isAge && isChinese ? count.replace('年', '岁') : count;
    if (!months) return years;
    const and = isChinese ? ' ' : ` ${this.translate.instant('component.common.and')} `;
    return years + and + this.count(months, 'MONTH');
  }

  private count(count: number, unit: 'YEAR' | 'MONTH'): string {
    return `${count} ${this.periodUnit.transform(count, unit)}`;
  }
}
