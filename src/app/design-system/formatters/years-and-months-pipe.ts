import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PeriodUnitPipe } from './period-unit-pipe';

/** 62.25 gives "62 years and 3 months". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'yearsAndMonths' })
export class YearsAndMonthsPipe implements PipeTransform {
  private readonly translate = inject(TranslateService);
  private readonly periodUnit = inject(PeriodUnitPipe);

  transform(value: number | null | undefined): string {
    if (value === null || value === undefined) return '';
    // Rounded as a whole, so that twelve months are a year.
    const total = Math.round(value * 12);
    const months = total % 12;
    const years = this.count((total - months) / 12, 'YEAR');
    if (!months) return years;
    return `${years} ${this.translate.instant('component.common.and')} ${this.count(months, 'MONTH')}`;
  }

  private count(count: number, unit: 'YEAR' | 'MONTH'): string {
    return `${count} ${this.periodUnit.transform(count, unit)}`;
  }
}
