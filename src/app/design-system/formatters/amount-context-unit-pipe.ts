import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from './context-unit-pipe';

const ROUND = '1.0-2';

/** An amount whose cents show only when there are any. `absent` is a number too, written as text. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'amountContextUnit' })
export class AmountContextUnitPipe implements PipeTransform {
  private readonly contextUnit = inject(ContextUnitPipe);

  transform(
    value: number | null | undefined,
    unit: ContextUnit | null = ContextUnit.EUR,
    absent = '0',
    digits = ROUND,
  ): string {
    const hasCents = typeof value === 'number' && !Number.isInteger(value);
    const rule = digits === ROUND && hasCents ? '1.2-2' : digits;
    return this.contextUnit.transform(value ?? absent, unit, '', rule);
  }
}
