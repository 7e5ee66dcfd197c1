/*
 * Passes a value on to the amount pipe only when it reads as a number above zero.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from './context-unit-pipe';

/** An amount that shows only when there is something. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'positiveContextUnit' })
export class PositiveContextUnitPipe implements PipeTransform {
  private readonly contextUnit = inject(ContextUnitPipe);

  transform(
    value: number | string | null | undefined,
    unit: ContextUnit | null = ContextUnit.EUR,
    absent: string | null = '',
    digits?: string | null,
  ): string {
    // Null counts as 0 and "abc" as NaN; neither is above zero, so both give `absent`.
    return Number(value) > 0 ? this.contextUnit.transform(value, unit, absent, digits) : (absent ?? '');
  }
}
