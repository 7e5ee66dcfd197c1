/*
 * Takes an amount as a number or as an object, has `ContextUnitPipe` write it and puts the plus in
 * front; a loss already has its minus from the number.
 */
import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import type { Amount } from '@core/models/common';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from './context-unit-pipe';

/** An amount that a gain precedes with "+ ". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'amountGainOrLossContextUnit' })
export class AmountGainOrLossContextUnitPipe implements PipeTransform {
  private readonly contextUnit = inject(ContextUnitPipe);

  transform(
    amount: number | Amount | null | undefined,
    unit: ContextUnit | null = ContextUnit.EUR,
    absent: string | null = '',
    digits?: string | null,
    showSign = true,
  ): string {
    // Null counts as 0 and gives "0.00 EUR", whereas an object without a value stays undefined and
    // gives `absent`.
    const value = typeof amount === 'object' && amount ? amount.value : (amount ?? 0);
    const text = this.contextUnit.transform(value, unit, absent, digits);
    return showSign && (value ?? 0) > 0 ? `+ ${text}` : text;
  }
}
