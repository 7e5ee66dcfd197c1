/*
 * Puts a translated unit behind a value that is already formatted.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';

const UNITS: Readonly<Partial<Record<string, string>>> = { YEARLY: 'YEAR', MONTHLY: 'MONTH' };

/** What is paid "/ month" or "/ year". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'periodic' })
export class PeriodicPipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  transform(value: string | null | undefined, periodicity?: string | null): string {
    const unit = UNITS[periodicity ?? ''];
    // Without a value no unit stands alone, and a periodicity missing from `UNITS` leaves the
    // value as it came.
    if (!value || !unit) return value ?? '';
    return `${value} / ${this.translate.instant(`component.common.period-unit.${unit}`)}`;
  }
}
