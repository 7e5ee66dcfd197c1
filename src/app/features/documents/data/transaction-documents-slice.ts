/*
 * Holds the state of the documents list, with the actions that change it and the selectors that
 * read it. A load result replaces the rows shown and may also bring a new page map and page
 * details. Resetting empties the map only, so the rows and the page details stay in place until
 * another result arrives. The load and download actions have no case in the reducer and leave the
 * state as it is.
 */
import {
  createActionGroup,
  createFeature,
  createFeatureSelector,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { DocumentsPage } from '@core/models/transaction';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type { TransactionDocument } from '../models/transaction-document';

export interface TransactionDocumentsState {
  currentDocuments: readonly TransactionDocument[];
  /** What has been loaded, by page number. */
  availableDocuments: ReadonlyMap<number, readonly TransactionDocument[]>;
  /** Of the documents shown. */
  page: DocumentsPage | null;
  /** In years back from today. */
  currentPeriod: number;
}

const initialState: TransactionDocumentsState = {
  currentDocuments: [],
  availableDocuments: new Map(),
  page: null,
  currentPeriod: 1,
};

/**
 * The creators take their names from the event texts in camel case, so 'Load documents' becomes
 * `loadDocuments`, and rewording an event renames its creator.
 */
export const TransactionDocumentsActions = createActionGroup({
  // Its types carry the brackets of the key within their own.
  source: StoreFeatureKey.DOCUMENTS,
  events: {
    'Load documents': props<{ pageNumber: number; startDate: string; needToBeReset: boolean }>(),
    'Add documents from current page loaded': props<
      Pick<TransactionDocumentsState, 'currentDocuments'> &
        Partial<Pick<TransactionDocumentsState, 'availableDocuments' | 'page'>>
    >(),
    'Download document': props<{ url: string; name: string }>(),
    'Update current period': props<{ currentPeriod: number }>(),
    'Reset available documents': emptyProps(),
  },
});

/**
 * A field left out of a load result falls back to the current state. The fallback applies to
 * undefined only: an explicit null for `page` is stored. The reset puts in a new map and does not
 * clear the old one, so earlier states stay unchanged and selectors see a different reference.
 */
export const transactionDocumentsFeature = createFeature({
  name: StoreFeatureKey.DOCUMENTS,
  reducer: createReducer(
    initialState,
    on(
      TransactionDocumentsActions.addDocumentsFromCurrentPageLoaded,
      (state, { currentDocuments, availableDocuments = state.availableDocuments, page = state.page }) => ({
        ...state,
        currentDocuments,
        availableDocuments,
        page,
      }),
    ),
    on(TransactionDocumentsActions.resetAvailableDocuments, (state) => ({
      ...state,
      availableDocuments: new Map(),
    })),
    on(TransactionDocumentsActions.updateCurrentPeriod, (state, { currentPeriod }) => ({
      ...state,
      currentPeriod,
    })),
  ),
});

/**
 * `state` picks the whole slice by its key, for callers that need several fields from one moment.
 */
export const TransactionDocumentsSelectors = {
  state: createFeatureSelector<TransactionDocumentsState>(StoreFeatureKey.DOCUMENTS),
  currentDocuments: transactionDocumentsFeature.selectCurrentDocuments,
  availableDocuments: transactionDocumentsFeature.selectAvailableDocuments,
  page: transactionDocumentsFeature.selectPage,
  currentPeriod: transactionDocumentsFeature.selectCurrentPeriod,
};
