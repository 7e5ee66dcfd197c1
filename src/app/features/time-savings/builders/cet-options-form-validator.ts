/*
 * Compares the amount entered with its limit, for the whole split or for one product family, and
 * words any excess through the shared text service. Both checks expect totals that are already
 * summed and expressed in the given unit.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { ContextUnit } from '@core/models/context-unit';
import type { ProductFamily } from '@core/models/payment-values';
import type { CetFamilyDaysLimit } from '../models/cet';
import { CetHelper } from './cet-helper';
import { CetTexts } from './cet-texts';

/** Why a split is refused, as a finished text; nothing while it is within bounds. */
@Injectable({ providedIn: 'root' })
export class CetOptionsFormValidator {
  private readonly texts = inject(CetTexts);

  /**
   * Reaching the maximum exactly is accepted. With 12.5 entered and 10 allowed the text reports
   * 2.5; the decimal subtraction keeps floating-point residue out of that figure.
   */
  getAmountExceededTotalError(totalEntered: number, maximum: number, unit: ContextUnit): string | undefined {
    if (totalEntered <= maximum) return undefined;
    const amount = this.texts.amount(Decimal.sub(totalEntered, maximum).toNumber(), unit);
    return this.texts.get('option.error.exceeding', { amount });
  }

  /** A family without an entry in `limits` has no limit. */
  getAmountExceededForProductError(
    familyTotal: number,
    totalDays: number,
    family: ProductFamily,
    limits: readonly CetFamilyDaysLimit[],
    unit: ContextUnit,
  ): string | undefined {
    const limit = limits.find((one) => one.family === family);
    if (!limit) return undefined;
    const isInDays = unit === ContextUnit.DAY;
    // In days the remaining days of the family are the maximum as they stand; any other unit needs
    // them converted with the total days.
    const maximum = isInDays
      ? limit.remainingDaysToInvest
      : CetHelper.getFamilyLimit(limit, limits, totalDays, unit);
    if (familyTotal <= maximum) return undefined;
    return this.texts.get(
      isInDays ? 'option.error.exceeding-product' : 'option.error.exceeding-product-with-amount',
      {
        family,
        days: this.texts.amount(limit.remainingDaysToInvest, ContextUnit.DAY),
        amount: this.texts.amount(maximum, unit),
      },
    );
  }
}
