/*
 * Holds what is known about the current share offer and defines the actions that change it. The
 * effects answer load actions with success or failure actions, and the reducer merges each into
 * its own part of the state, so partial results can arrive separately.
 */
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type {
  ShareholdingContribution,
  ShareholdingOperation,
  ShareholdingProfitSharing,
} from '../models/shareholding';

export interface ShareholdingState {
  /**
   * Null until an operation visible to employees has been loaded.
   */
  currentOperation: ShareholdingOperation | null;
  profitSharings: readonly ShareholdingProfitSharing[];
  /**
   * Null until a complete contribution has been read.
   */
  contribution: ShareholdingContribution | null;
  /** The latest subscription or the allocations could not be loaded: nobody knows how much is invested. */
  isDetailMissing: boolean;
}

const initialState: ShareholdingState = {
  currentOperation: null,
  profitSharings: [],
  contribution: null,
  isDetailMissing: false,
};

/**
 * NgRx derives the creators from these names in camel case: `Detail load failure` becomes
 * `detailLoadFailure`. The two events without a reducer case, the operation load and the document
 * load, only start effects.
 */
export const ShareholdingActions = createActionGroup({
  source: 'Shareholding',
  events: {
    'Current operation load': props<{ withDetail: boolean }>(),
    'Current operation load success': props<{ operation: ShareholdingOperation; withDetail: boolean }>(),
    'Latest subscription load success': props<{ amount: number }>(),
    'Profit sharings load success': props<{ profitSharings: ShareholdingProfitSharing[] }>(),
    'Detail load failure': emptyProps(),
    'Contribution load success': props<{ contribution: ShareholdingContribution }>(),
    'Current operation document url load': props<{ fileName: string; operationId: string }>(),
  },
});

/**
 * A new operation clears the missing-detail mark but leaves the allocations and contribution in
 * place. It also replaces the operation that carried the subscribed amount, so the amount must be
 * stored after it. With no operation held, an amount changes nothing.
 */
export const shareholdingFeature = createFeature({
  name: StoreFeatureKey.SHAREHOLDING,
  reducer: createReducer(
    initialState,
    on(ShareholdingActions.currentOperationLoadSuccess, (state, { operation }) => ({
      ...state,
      currentOperation: operation,
      isDetailMissing: false,
    })),
    on(ShareholdingActions.latestSubscriptionLoadSuccess, (state, { amount }) => ({
      ...state,
      currentOperation: state.currentOperation?.withSubscribed(amount) ?? null,
    })),
    on(ShareholdingActions.profitSharingsLoadSuccess, (state, { profitSharings }) => ({
      ...state,
      profitSharings,
    })),
    on(ShareholdingActions.detailLoadFailure, (state) => ({ ...state, isDetailMissing: true })),
    on(ShareholdingActions.contributionLoadSuccess, (state, { contribution }) => ({
      ...state,
      contribution,
    })),
  ),
});
