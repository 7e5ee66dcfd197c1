import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';

const UNITS = ['year', 'month', 'day'];

/** "years" as it stands after the number: Polish says "1 rok", "3 lata" and "5 lat". Empty for an unknown unit. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'periodUnit' })
export class PeriodUnitPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);

  transform(count: number, code: string): string {
    const unit = code.toLowerCase();
    if (!UNITS.includes(unit)) return '';
    const format = new Intl.NumberFormat(this.context.currentLanguage, {
      style: 'unit',
      unit,
      unitDisplay: 'long',
    });
    return format.formatToParts(count).find(({ type }) => type === 'unit')?.value ?? '';
  }
}
