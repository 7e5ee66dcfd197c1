/*
 * Formats a number and joins it with the text of its unit. The digits rule is settled first,
 * `ContextNumberPipe` then writes the number, and the unit comes from the dictionary or, for days,
 * from `DaysUnitPipe`. `joinUnit` puts the two together for the current language.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContextProvider } from '@core/context/context-provider';
import { joinUnit } from '@core/helpers/format-number';
import { ContextUnit } from '@core/models/context-unit';
import { ContextNumberPipe } from './context-number-pipe';
import { DaysUnitPipe } from './days-unit-pipe';

const DIGITS: Readonly<Partial<Record<ContextUnit, string>>> = {
  [ContextUnit.PART]: '1.5-5',
  [ContextUnit.INTEGER]: '1.',
  [ContextUnit.PERCENT]: '1.0-2',
};

/** A number with its unit. Euros when none is given; `null` for a number that has none. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'contextUnit' })
export class ContextUnitPipe implements PipeTransform {
  private readonly context = inject(ContextProvider);
  private readonly contextNumber = inject(ContextNumberPipe);
  private readonly daysUnit = inject(DaysUnitPipe);
  private readonly translate = inject(TranslateService);

  transform(
    value: number | string | null | undefined,
    unit: ContextUnit | null = ContextUnit.EUR,
    absent: string | null = '',
    digits?: string | null,
  ): string {
    // The caller's digits win over those of the unit, and two decimals are the last resort: 7.5
    // gives "7.5%" but 1234.5 euros give "1,234.50".
    const rule = digits ?? (unit && DIGITS[unit]) ?? '1.2-2';
    const number = this.contextNumber.transform(value, rule);
    // Null, an empty text or "twelve" give no number and so no unit either; 0 is written as "0.00"
    // and passes.
    if (!number) return absent ?? '';
    if (!unit) return number;
    // A dictionary's unit brings its blank along, the browser's own word for days doesn't.
    const text =
      unit === ContextUnit.DAY
        ? this.daysUnit.transform(value, unit).replace(/^(?=\S)/, '\u00a0')
        : String(this.translate.instant(unit));
    return joinUnit(number, unit, text, this.context.currentLanguage);
  }
}
