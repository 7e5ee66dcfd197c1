/*
 * Turns the state of the transfers slice into the values that the facade exposes as streams. Plain
 * fields are passed through, while the others are memoized and recomputed only when their inputs
 * change. The totals start from the selected issuing options, whose amounts are in euros, and the
 * selected unit decides how they are presented.
 */
import { createSelector } from '@ngrx/store';
import type { PageLoadStatus } from '@core/page/load-on-visit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { TransferableUnitVM } from '../../models/transfer-options';
import { totalEnteredIn, totalToPlaceOf } from '../builders/transfer-draft';
import { transferableProductsFeature as slice } from './transferable-products-slice';

/**
 * One shared array, so that a changed selection without units yields the same reference and
 * subscribers are not notified again.
 */
const NO_UNITS: readonly TransferableUnitVM[] = [];
const { selectChoice, selectSelectedIssuingOptions, selectSelectedReceivingProducts, selectSelectedUnit } =
  slice;

/**
 * Declared outside the exported object because `totalToPlaceConverted` takes it as an input, and
 * an object literal cannot refer to its own members while it is being built.
 */
const totalAmountToTransfer = createSelector(selectSelectedIssuingOptions, (options) =>
  AmountHelper.sum(options.map(({ amount }) => amount)),
);
const totalShares = createSelector(selectSelectedIssuingOptions, (options) =>
  AmountHelper.sum(options.map(({ shares }) => shares)),
);

export const TransferableProductsSelectors = {
  choice: selectChoice,
  createdTransfer: slice.selectCreatedTransfer,
  deletionDate: slice.selectDeletionDate,
  floorValueEnabled: slice.selectFloorValueEnabled,
  selectedIssuingOptions: selectSelectedIssuingOptions,
  selectedReceivingProducts: selectSelectedReceivingProducts,
  selectedTransfer: slice.selectSelectedTransfer,
  selectedUnit: selectSelectedUnit,
  showDeletionAlert: slice.selectShowDeletionAlert,
  timeline: slice.selectTimeline,
  transfers: slice.selectTransfers,

  selectedProduct: createSelector(
    selectSelectedReceivingProducts,
    slice.selectSelectedProductId,
    (products, id) => products.find((product) => product.id === id),
  ),
  choiceStatus: createSelector(selectChoice, (choice): PageLoadStatus => {
    // A failed load also stores a choice, so a missing one means that an answer is still awaited.
    // Having nothing to transfer is not a failure and gives "ready".
    if (!choice) return 'loading';
    return choice.transferFetchError ? 'failed' : 'ready';
  }),
  disvestmentType: createSelector(selectChoice, (choice) => choice?.disvestmentType ?? false),
  hasNoRemainingTransfer: createSelector(selectChoice, (choice) => !!choice?.transferNotAvailable),
  hasTransferFetchError: createSelector(selectChoice, (choice) => !!choice?.transferFetchError),
  hasSelectedTransfer: createSelector(slice.selectSelectedTransfer, (transfer) => !!transfer),
  authorizedAllocationUnits: createSelector(
    selectSelectedIssuingOptions,
    ([option]) => option?.authorizedAllocationUnits ?? NO_UNITS,
  ),
  hasTriggerFloorValue: createSelector(selectSelectedIssuingOptions, (options) =>
    options.some(({ triggerFloorValue }) => triggerFloorValue !== undefined),
  ),

  /** In euros. */
  totalAmountToTransfer,
  /** In the selected unit, as the next one. */
  totalEntered: createSelector(selectSelectedReceivingProducts, totalEnteredIn),
  totalToPlace: createSelector(selectSelectedIssuingOptions, selectSelectedUnit, totalToPlaceOf),
  /** In fund units while euros are typed, else in euros. */
  totalToPlaceConverted: createSelector(
    selectSelectedUnit,
    totalAmountToTransfer,
    totalShares,
    (selected, euros, shares) => {
      // Without a unit there is nothing to convert. For options worth 300 € or 3 fund units,
      // typing in euros shows 3, and typing in fund units or percent shows 300.
      if (!selected) return 0;
      return selected.unit === ContextUnit.EUR ? shares : euros;
    },
  ),
};
