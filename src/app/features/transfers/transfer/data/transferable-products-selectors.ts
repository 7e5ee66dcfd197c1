import { createSelector } from '@ngrx/store';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { TransferableUnitVM } from '../../models/transfer-options';
import { transferableProductsFeature as slice } from './transferable-products-slice';

const NO_UNITS: readonly TransferableUnitVM[] = [];
const { selectChoice, selectSelectedIssuingOptions, selectSelectedReceivingProducts, selectSelectedUnit } =
  slice;

const totalAmountToTransfer = createSelector(selectSelectedIssuingOptions, (options) =>
  AmountHelper.sum(options.map(({ amount }) => amount)),
);
const totalShares = createSelector(selectSelectedIssuingOptions, (options) =>
  AmountHelper.sum(options.map(({ shares }) => shares)),
);

export const TransferableProductsSelectors = {
  choice: selectChoice,
  createdTransfer: slice.selectCreatedTransfer,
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
  totalEntered: createSelector(selectSelectedReceivingProducts, (products) =>
    AmountHelper.sum(products.map(({ value }) => value)),
  ),
  totalToPlace: createSelector(
    selectSelectedUnit,
    totalAmountToTransfer,
    totalShares,
    (selected, euros, shares) => {
      if (!selected) return 0;
      if (selected.unit === ContextUnit.EUR) return euros;
      return selected.unit === ContextUnit.PART ? shares : 100;
    },
  ),
  /** In fund units while euros are typed, else in euros. */
  totalToPlaceConverted: createSelector(
    selectSelectedUnit,
    totalAmountToTransfer,
    totalShares,
    (selected, euros, shares) => {
      if (!selected) return 0;
      return selected.unit === ContextUnit.EUR ? shares : euros;
    },
  ),
};
