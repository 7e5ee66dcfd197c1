/*
 * Finds the chosen option among the loaded products, works out the most that can be placed from
 * it, and carries the choice over to a newly loaded list. The last step uses the first two and
 * returns only the changes, for the store to merge.
 */
import { ContextUnit } from '@core/models/context-unit';
import { totalOf, withValues } from '../builders/reblocking-products';
import type { LegacyStoreState } from './legacy-store-state';

type Selection = LegacyStoreState['issuingSelection'];

export const findIssuingSelection = (
  products: LegacyStoreState['issuingProducts'],
  fullId: string,
): Selection =>
  (products ?? [])
    .flatMap((product) => product.options.map((option) => ({ product, option })))
    .find(({ option }) => option.fullId === fullId) ?? null;

/** All there is to place, in the selected unit. */
export function maximumOf({
  issuingSelection,
  selectedUnit,
}: Pick<LegacyStoreState, 'issuingSelection' | 'selectedUnit'>): number | undefined {
  if (!issuingSelection || !selectedUnit) return undefined;
  const { transferableSavingAmount, transferableUnits } = issuingSelection.option;
  if (selectedUnit.unit === ContextUnit.EUR) return transferableSavingAmount;
  // A unit that is neither EUR nor PART counts as a percentage, so its maximum is 100.
  return selectedUnit.unit === ContextUnit.PART ? transferableUnits : 100;
}

/** What was chosen, as it is offered after a new load; null when it no longer is. Figures stay as long as they fit. */
export function renewSelection(state: LegacyStoreState): Partial<LegacyStoreState> {
  const { issuingProducts, issuingSelection: former, selectedUnit, receivingProducts } = state;
  const hasFailed = !issuingProducts && !state.additionalInformation?.transferNotAvailable;
  if (!former || state.modifyInvestmentId || hasFailed) return {};
  const issuingSelection = findIssuingSelection(issuingProducts, former.option.fullId);
  // A vanished option has no maximum and counts as 0 here. With 10 placed, a renewed amount of 900
  // keeps the figures, while 9 clears them.
  const fits = totalOf(receivingProducts.flat()) <= (maximumOf({ issuingSelection, selectedUnit }) ?? 0);
  return {
    issuingSelection,
    receivingProducts: fits
      ? receivingProducts
      : receivingProducts.map((group) => group.map((product) => withValues(product, []))),
  };
}
