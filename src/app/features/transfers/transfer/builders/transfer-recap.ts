/*
 * Reduces a selection to what a summary needs. Receiving plans and options without a positive
 * value drop out, the remaining plans get an availability, and a conversion ratio is worked out
 * only while the demand is not saved. Without a unit the figures count as euros.
 */
import { ContextUnit } from '@core/models/context-unit';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { conversionRatioOf } from '../../builders/transfer-shares';
import type { IssuingOption, ReceivingProductVM, TransferableUnitVM } from '../../models/transfer-options';

export interface TransferSelection {
  isSaved: boolean;
  options: readonly IssuingOption[];
  products: readonly ReceivingProductVM[];
  unit: TransferableUnitVM | null;
  totalEntered: number;
  totalToPlace: number;
  totalAmountToTransfer: number;
  hasTriggerFloorValue: boolean;
}

export type TransferRecap = ReturnType<typeof buildTransferRecap>;

/** A saved demand knows neither what its option held nor the blocking periods: it converts and compares nothing. */
export function buildTransferRecap(selection: TransferSelection) {
  const { isSaved, options, products, unit, totalEntered, hasTriggerFloorValue } = selection;
  // Retirement wins before anything is compared, even in a saved demand. Otherwise the years must
  // match for every issuing option: 5 and 5 against 5 give 'same', 5 and 3 give undefined. An
  // empty list of options also matches.
  const availabilityOf = ({ blockingPeriodRetirement, blockingPeriodYears }: ReceivingProductVM) => {
    if (blockingPeriodRetirement) return 'retirement';
    const hasSameAvailability = options.every(({ blockingPeriod }) => blockingPeriod === blockingPeriodYears);
    return !isSaved && hasSameAvailability ? 'same' : undefined;
  };
  return {
    options,
    totalEntered,
    hasTriggerFloorValue,
    unit: unit?.unit ?? ContextUnit.EUR,
    conversionRatio: isSaved
      ? null
      : conversionRatioOf(selection.totalAmountToTransfer, selection.totalToPlace),
    hasUniqueFundIssuingOption:
      !hasTriggerFloorValue && options.length === 1 && options[0]?.type === InvestmentOptionType.FUND,
    products: products
      .filter(({ value }) => value > 0)
      .map((product) => ({
        title: product.title,
        options: product.options.filter(({ value }) => value > 0),
        availability: availabilityOf(product),
      })),
  };
}
