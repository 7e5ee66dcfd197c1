import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { PlanNames, TransferShare } from '@core/models/transfer';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';

export const titleOf = ({ productCode, displayableCode, displayableLabel }: PlanNames): string =>
  ProductLabelHelper.formatProductTitle(productCode, displayableCode, displayableLabel);

export const isFilled = ({ value }: { value: number }): boolean => value > 0;

/** Euros for one of the unit in which `toPlace` is counted; null unless both totals are above 0. */
export const conversionRatioOf = (euros = 0, toPlace = 0): number | null =>
  euros > 0 && toPlace > 0 ? Decimal.div(euros, toPlace).toNumber() : null;

/** A record may hold the euros beside the figure that was typed. */
export function figureOf(share: TransferShare, unit?: ContextUnit): number {
  if (unit === ContextUnit.PERCENT) return share.rate ?? 0;
  return (unit === ContextUnit.PART ? share.unit : share.amount?.value) ?? 0;
}

export function shareOf(id: string, value: number, unit: ContextUnit): TransferShare {
  if (unit === ContextUnit.PERCENT) return { id, rate: value };
  return unit === ContextUnit.PART
    ? { id, unit: value }
    : { id, amount: AmountHelper.initAmount('EUR', value) };
}
