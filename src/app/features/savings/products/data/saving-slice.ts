/*
 * Holds the savings state together with the actions that ask for it and fill it. Load actions are
 * picked up by the effects, whose success actions carry finished models that the reducer only
 * stores. The products answer and the investments answer fill separate fields, so the two loads
 * may finish in either order.
 */
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type {
  AggregatedProductInvestments,
  SavingDonutEntry,
  SavingProductsDetail,
} from '../models/outside-savings';

/** Savings held elsewhere, beside those at the keeper. */
export interface SavingSliceState {
  /**
   * Null until a products load has succeeded.
   */
  savingDetail: SavingProductsDetail | null;
  /**
   * Null also when the answer names no outside total; a total of 0 stays 0.
   */
  externalTotalAmount: number | null;
  externalTotalGainOrLossAmount: number | null;
  externalSavingByProductDonut: readonly SavingDonutEntry[] | null;
  externalSavingByAccountManagerDonut: readonly SavingDonutEntry[] | null;
  /**
   * Empty before the first load as well as when nothing is held elsewhere, so the list alone does
   * not tell the two apart.
   */
  externalProductsInvestments: readonly AggregatedProductInvestments[];
}

const initialState: SavingSliceState = {
  savingDetail: null,
  externalTotalAmount: null,
  externalTotalGainOrLossAmount: null,
  externalSavingByProductDonut: null,
  externalSavingByAccountManagerDonut: null,
  externalProductsInvestments: [],
};

export const SavingActions = createActionGroup({
  source: 'Saving',
  events: { 'Display external savings': emptyProps() },
});

export const SavingProductsActions = createActionGroup({
  source: 'Saving - Products',
  events: {
    load: props<{ includeGainsOrLosses: boolean; includeExternalAccounts: boolean }>(),
    'Display product investments': props<{ productId: string }>(),
  },
});

export const SavingInvestmentsActions = createActionGroup({
  source: 'Saving - Investments',
  events: {
    load: props<{ includeExternalAccounts: boolean }>(),
    'Display availability dates': emptyProps(),
  },
});

export const SavingApiActions = createActionGroup({
  source: 'Saving / API',
  events: {
    'Products load success': props<{
      savingDetail: SavingProductsDetail;
      /**
       * Optional, because the answer may come without its additional information.
       */
      externalTotalAmount?: number | null;
      externalTotalGainOrLossAmount?: number | null;
      externalSavingByProductDonut?: SavingDonutEntry[];
      externalSavingByAccountManagerDonut?: SavingDonutEntry[];
    }>(),
    'Investments Load success': props<{ externalProductsInvestments: AggregatedProductInvestments[] }>(),
    'Investments Load fails': emptyProps(),
  },
});

/**
 * A products answer replaces all five of its fields, and what it lacks becomes null, so no figure
 * of an earlier answer lingers. A failed investments load has no case here: the list of the last
 * success stays.
 */
export const savingFeature = createFeature({
  name: 'Saving',
  reducer: createReducer(
    initialState,
    on(SavingApiActions.productsLoadSuccess, (state, products) => ({
      ...state,
      savingDetail: products.savingDetail,
      externalTotalAmount: products.externalTotalAmount ?? null,
      externalTotalGainOrLossAmount: products.externalTotalGainOrLossAmount ?? null,
      externalSavingByProductDonut: products.externalSavingByProductDonut ?? null,
      externalSavingByAccountManagerDonut: products.externalSavingByAccountManagerDonut ?? null,
    })),
    on(SavingApiActions.investmentsLoadSuccess, (state, { externalProductsInvestments }) => ({
      ...state,
      externalProductsInvestments,
    })),
  ),
});
