import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { TransferableProductsChoiceVM } from '../../models/transfer-demand';
import {
  type IssuingOption,
  type ReceivingProductVM,
  type TransferableUnitVM,
  TransferOptions,
} from '../../models/transfer-options';

/** A transfer that is not sent yet. */
export interface TransferDraft {
  selectedIssuingOptions: readonly IssuingOption[];
  /** With the figures typed so far. */
  selectedReceivingProducts: readonly ReceivingProductVM[];
  /** Of the figures. */
  selectedUnit: TransferableUnitVM | null;
}

/** The values stand in the order of the options; an option without one gets nothing. */
export const withValues = (product: ReceivingProductVM, values: readonly number[]): ReceivingProductVM =>
  TransferOptions.receivingProduct({
    ...product,
    options: product.options.map((option, i) => ({ ...option, value: values[i] ?? 0 })),
  });

/** A transfer leaves exactly one option. */
export const buildReceivingProductList = (selection: readonly IssuingOption[]): ReceivingProductVM[] =>
  (selection.length === 1 ? selection[0]?.receivingProducts : undefined) ?? [];

/** Where savings can go depends on where they come from, so both change together. */
export const selectIssuingOptions = (options: readonly IssuingOption[]): TransferDraft => ({
  selectedIssuingOptions: options,
  selectedReceivingProducts: buildReceivingProductList(options),
  selectedUnit: options[0]?.authorizedAllocationUnits[0] ?? null,
});

export const totalEnteredIn = (products: readonly ReceivingProductVM[]): number =>
  AmountHelper.sum(products.map(({ value }) => value));

/** What can leave the options, in the unit of the figures. */
export function totalToPlaceOf(
  options: readonly IssuingOption[],
  selected: TransferableUnitVM | null,
): number {
  if (!selected) return 0;
  if (selected.unit === ContextUnit.PERCENT) return 100;
  return AmountHelper.sum(
    options.map(({ amount, shares }) => (selected.unit === ContextUnit.EUR ? amount : shares)),
  );
}

/** The draft in a choice that was loaded again: what is still offered stays, and the figures as long as they fit. */
export function renewDraft({ products }: TransferableProductsChoiceVM, draft: TransferDraft): TransferDraft {
  const offered = products
    .flatMap(({ options = [], optionsByDetails = [] }): IssuingOption[] => [
      ...options,
      ...optionsByDetails.flatMap((group): IssuingOption[] => group.options),
    ])
    .filter(({ isTransferable }) => isTransferable);
  const options = draft.selectedIssuingOptions.flatMap(({ productId, selectionId, triggerFloorValue }) => {
    const option = offered.find((one) => one.productId === productId && one.selectionId === selectionId);
    return option ? [{ ...option, triggerFloorValue }] : [];
  });
  const selection = selectIssuingOptions(options);

  const { selectedUnit: former, selectedReceivingProducts: placed } = draft;
  const unit = options[0]?.authorizedAllocationUnits.find((one) => one.unit === former?.unit);
  const filled = selection.selectedReceivingProducts.map((product) => {
    const typed = placed.find(({ id }) => id === product.id)?.options ?? [];
    return withValues(
      product,
      product.options.map((option) =>
        product.disabled || option.directedSchemeSubscribed === false
          ? 0
          : (typed.find(({ id }) => id === option.id)?.value ?? 0),
      ),
    );
  });
  const fits = !!unit && totalEnteredIn(filled) <= totalToPlaceOf(options, unit);
  return fits ? { ...selection, selectedUnit: unit, selectedReceivingProducts: filled } : selection;
}
