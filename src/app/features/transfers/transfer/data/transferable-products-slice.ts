/*
 * Holds the state of a transfer from first choice to demand, and changes it only through the
 * reducer at the end. The actions come from outside: some ask for server work and leave the state
 * as it is, others bring results back or record what the employee picked. Null in choice or
 * transfers means "not loaded", while an empty list is a loaded answer. The draft fields serve
 * twice: selecting an earlier demand overwrites them with that demand's options, products and
 * unit, so a choice that arrives while selectedTransfer is set must not renew them.
 */
import type { Dayjs } from 'dayjs';
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import type { InvestmentChangeDemandVM, TransferableProductsChoiceVM } from '../../models/transfer-demand';
import type { IssuingOption, ReceivingProductVM } from '../../models/transfer-options';
import { renewDraft, selectIssuingOptions, type TransferDraft, withValues } from '../builders/transfer-draft';

/** The transfer that the employee prepares, and those asked for before. */
export interface TransferableProductsState extends TransferDraft {
  /** Null: to be loaded, as after each write that has outdated it. */
  choice: TransferableProductsChoiceVM | null;
  /**
   * The demand made by the latest accepted save. It is null before the first save, but also after
   * one whose answer could not be read, so null alone does not prove that nothing was sent.
   */
  createdTransfer: InvestmentChangeDemandVM | null;
  /**
   * Stands apart from the draft: it is not in NO_SELECTION, so a save or an unselect leaves it as
   * it was.
   */
  selectedProductId: string | null;
  /** An earlier demand, opened to be read or given up. */
  selectedTransfer: InvestmentChangeDemandVM | null;
  /**
   * Raised by a successful deletion and lowered by whoever has shown the notice. The home
   * component does so as soon as it has copied the date, which lets the next deletion raise it
   * again.
   */
  showDeletionAlert: boolean;
  /** Of the last one. */
  deletionDate: Dayjs | null;
  /**
   * Set to null when a simulation is asked for, so that the steps of the former one do not stay in
   * view while the new one is worked out. Unselecting a demand empties it too.
   */
  timeline: readonly TimelineRafter[] | null;
  /** Newest first; null: to be loaded. */
  transfers: readonly InvestmentChangeDemandVM[] | null;
  /**
   * Independent of the trigger values held by the options: switching it does not erase them. Those
   * are replaced by the floor values update, where a selected option whose id is missing from the
   * map ends up with an undefined trigger.
   */
  floorValueEnabled: boolean;
}

/**
 * Choice and transfers start as null so that they count as still to be loaded. An empty transfers
 * array here would pass for a finished load, and the effect that fetches the list would skip its
 * request.
 */
const initialState: TransferableProductsState = {
  choice: null,
  createdTransfer: null,
  selectedIssuingOptions: [],
  selectedReceivingProducts: [],
  selectedProductId: null,
  selectedTransfer: null,
  selectedUnit: null,
  showDeletionAlert: false,
  deletionDate: null,
  timeline: null,
  transfers: null,
  floorValueEnabled: false,
};

/**
 * Takes one field with its type from the state, so that the payload of a plain setter action
 * cannot drift from the field it fills.
 */
type Field<K extends keyof TransferableProductsState> = Pick<TransferableProductsState, K>;

/**
 * Each event name becomes a camel-cased creator: 'Transfer save success' is called as
 * transferSaveSuccess. Events such as 'Transfer save' or 'Transfer Load' have no case in the
 * reducer and only start effects. In 'Product amounts update' both fields may be left out: without
 * a product the values go to all the selected receiving products, and without values an empty list
 * is applied.
 */
export const TransferableProductsActions = createActionGroup({
  source: 'Transferable products',
  events: {
    'Transferable Products Load': emptyProps(),
    'Transferable Products Load Fail': props<{ transferNotAvailable: boolean }>(),
    'Transferable Products Load Success': props<{ choice: TransferableProductsChoiceVM }>(),
    /** A write may have changed what can be moved, or where to. */
    'Choice forget': emptyProps(),
    'Transfers Load': props<{ silently: boolean }>(),
    'Transfers Load Success': props<{ transfers: readonly InvestmentChangeDemandVM[] }>(),
    'Transfer Load': props<{ transferUrl: string }>(),
    'Transfer Load Cancel': emptyProps(),
    'Transfer Load Fail': emptyProps(),
    'Transfer save': emptyProps(),
    /** Null: accepted, with an answer that could not be read. */
    'Transfer save success': props<{ transfer: InvestmentChangeDemandVM | null }>(),
    'Transfer save fail': emptyProps(),
    'Current transfer delete': emptyProps(),
    'Current transfer delete success': props<{ id: string; date: Dayjs }>(),
    'Current transfer delete fail': emptyProps(),
    'Transfer event simulation creation': emptyProps(),
    'Transfer event simulation creation success': props<Field<'timeline'>>(),
    'Transfer select': props<{ transfer: InvestmentChangeDemandVM }>(),
    'Transfer unselect': emptyProps(),
    'Issuing options update': props<{ issuingOptions: readonly IssuingOption[] }>(),
    'Issuing options remove': props<{ issuingOption: IssuingOption }>(),
    'Issuing options add': props<{ issuingOption: IssuingOption }>(),
    'Option floor values update': props<{ floorValues: ReadonlyMap<string, number> }>(),
    'Product amounts update': props<{ product?: ReceivingProductVM; values?: readonly number[] }>(),
    'Selected product amounts update': props<{ values: readonly number[] }>(),
    'Selected product id update': props<Field<'selectedProductId'>>(),
    'Selected unit update': props<Field<'selectedUnit'>>(),
    'Show deletion alert update': props<Field<'showDeletionAlert'>>(),
    'Timeline update': props<Field<'timeline'>>(),
    'Floor value enabled update': props<Field<'floorValueEnabled'>>(),
  },
});

/**
 * Spread after the old state to clear options, receiving products and unit together, since a unit
 * or a product kept from an earlier draft would mix with the next one. It must come after
 * ...state, or the old values would win.
 */
const NO_SELECTION = { selectedIssuingOptions: [], selectedReceivingProducts: [], selectedUnit: null };

/** A failure leaves the draft alone: the next load may offer it again. */
const withChoice = (
  state: TransferableProductsState,
  choice: TransferableProductsChoiceVM,
): TransferableProductsState => ({
  ...state,
  choice,
  ...(!state.selectedTransfer && !choice.transferFetchError && renewDraft(choice, state)),
});

/**
 * Loading clears the choice only if it holds a fetch error, so a good one stays in place. A save
 * puts its demand first: with [a, b] loaded, c gives [c, a, b]. If the demand or the list is null
 * the result is null, which asks for a reload rather than showing an incomplete list. A failed
 * save or deletion also drops the list, as its outcome is unknown. Adding or removing an option
 * goes through selectIssuingOptions, then puts the unit back; a full update takes what that
 * function returns.
 */
export const transferableProductsFeature = createFeature({
  name: StoreFeatureKey.TRANSFERABLE_PRODUCTS,
  reducer: createReducer(
    initialState,

    on(TransferableProductsActions.transferableProductsLoad, (state) =>
      state.choice?.transferFetchError ? { ...state, choice: null } : state,
    ),
    on(TransferableProductsActions.transferableProductsLoadSuccess, (state, { choice }) =>
      withChoice(state, choice),
    ),
    on(TransferableProductsActions.transferableProductsLoadFail, (state, { transferNotAvailable }) =>
      withChoice(state, { products: [], transferNotAvailable, transferFetchError: !transferNotAvailable }),
    ),

    on(TransferableProductsActions.transfersLoadSuccess, (state, { transfers }) => ({ ...state, transfers })),
    on(TransferableProductsActions.transferSaveSuccess, (state, { transfer }) => ({
      ...state,
      ...NO_SELECTION,
      createdTransfer: transfer,
      transfers: transfer && state.transfers && [transfer, ...state.transfers],
    })),
    on(TransferableProductsActions.currentTransferDeleteSuccess, (state, { id, date }) => ({
      ...state,
      // Another one may have been opened since.
      selectedTransfer: state.selectedTransfer?.id === id ? null : state.selectedTransfer,
      showDeletionAlert: true,
      deletionDate: date,
      transfers: state.transfers?.filter((transfer) => transfer.id !== id) ?? null,
    })),
    // The keeper may have taken it all the same.
    on(
      TransferableProductsActions.transferSaveFail,
      TransferableProductsActions.currentTransferDeleteFail,
      (state) => ({ ...state, transfers: null }),
    ),
    on(TransferableProductsActions.choiceForget, (state) => ({ ...state, choice: null })),
    on(TransferableProductsActions.transferSelect, (state, { transfer }) => ({
      ...state,
      selectedTransfer: transfer,
      selectedIssuingOptions: transfer.issuingProducts.flatMap(({ options }) => options),
      selectedReceivingProducts: transfer.receivingProducts,
      selectedUnit: transfer.unit ?? null,
    })),
    on(TransferableProductsActions.transferUnselect, (state) => ({
      ...state,
      ...NO_SELECTION,
      selectedTransfer: null,
      timeline: null,
    })),

    on(TransferableProductsActions.issuingOptionsUpdate, (state, { issuingOptions }) => ({
      ...state,
      ...selectIssuingOptions(issuingOptions),
    })),
    on(TransferableProductsActions.issuingOptionsRemove, (state, { issuingOption }) => ({
      ...state,
      ...selectIssuingOptions(
        state.selectedIssuingOptions.filter(({ selectionId }) => selectionId !== issuingOption.selectionId),
      ),
      selectedUnit: state.selectedUnit,
    })),
    on(TransferableProductsActions.issuingOptionsAdd, (state, { issuingOption }) => ({
      ...state,
      ...selectIssuingOptions([...state.selectedIssuingOptions, issuingOption]),
      selectedUnit: state.selectedUnit,
    })),
    on(TransferableProductsActions.optionFloorValuesUpdate, (state, { floorValues }) => ({
      ...state,
      selectedIssuingOptions: state.selectedIssuingOptions.map((option) => ({
        ...option,
        triggerFloorValue: floorValues.get(option.id),
      })),
    })),
    on(TransferableProductsActions.floorValueEnabledUpdate, (state, { floorValueEnabled }) => ({
      ...state,
      floorValueEnabled,
    })),

    on(TransferableProductsActions.selectedProductIdUpdate, (state, { selectedProductId }) => ({
      ...state,
      selectedProductId,
    })),
    on(TransferableProductsActions.selectedUnitUpdate, (state, { selectedUnit }) => ({
      ...state,
      selectedUnit,
    })),
    on(TransferableProductsActions.productAmountsUpdate, (state, { product, values = [] }) => ({
      ...state,
      selectedReceivingProducts: state.selectedReceivingProducts.map((selected) =>
        product && product.id !== selected.id ? selected : withValues(selected, values),
      ),
    })),

    on(TransferableProductsActions.showDeletionAlertUpdate, (state, { showDeletionAlert }) => ({
      ...state,
      showDeletionAlert,
    })),
    on(TransferableProductsActions.transferEventSimulationCreation, (state) => ({
      ...state,
      timeline: null,
    })),
    on(
      TransferableProductsActions.transferEventSimulationCreationSuccess,
      TransferableProductsActions.timelineUpdate,
      (state, { timeline }) => ({ ...state, timeline }),
    ),
  ),
});
