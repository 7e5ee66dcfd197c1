import { inject, Pipe, type PipeTransform } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** In the unit that the amount's code names; " EUR", with its blank, names none and reads as euros. */
@Pipe({ name: 'estimateAmount' })
export class EstimateAmountPipe implements PipeTransform {
  private readonly unit = inject(ContextUnitPipe);

  transform(amount: Amount | undefined): string {
    return this.unit.transform(amount?.value, AmountHelper.getAmountCurrency(amount));
  }
}
