/*
 * Holds the aggregator's state, the actions that change it and the selectors that read it. Callers
 * dispatch from the first three action groups; the effects answer with `AggregatorApiActions`,
 * which cause almost every change here, the exception being the status that a load sets. The
 * reducer makes no requests and keeps what it has when a load fails, apart from the account
 * managers, which a failure empties.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { PageLoadStatus } from '@core/page/load-on-visit';
import { AdditionalProductId, AdviceStatus } from '@core/models/aggregation-values';
import type { AccountAlert, AccountManagerGroup, ExternalAccount } from '../models/aggregation';

/**
 * In the nullable lists, `null` means not loaded yet, which an empty list does not.
 */
export interface AggregatorState {
  /** Stays `ready` when a later load fails: the last answer still holds. */
  aggregatorsStatus: PageLoadStatus;
  /** The employee may show savings held elsewhere. */
  isAggregationAuthorized: boolean;
  /** What could be added, and has not been: an insurer's contracts, the accounts that the provider reaches, either. */
  showBrqEnrollment: boolean;
  showAggregationPartnerEnrollment: boolean;
  needsAggregatorEnrollment: boolean;
  /**
   * `null` also when the loaded sources give no address.
   */
  aggregationPartnerUrl: string | null;
  /**
   * Empty after a failed load. Like `null`, that makes the next load ask the API again.
   */
  accountManagersByType: readonly AccountManagerGroup[] | null;
  /** By company id. */
  accountManagersUrls: ReadonlyMap<string, string | undefined> | null;
  externalAccounts: readonly ExternalAccount[] | null;
  /**
   * Empty both before the first load and when there are no alerts.
   */
  accountsAlerts: readonly AccountAlert[];
}

const initialState: AggregatorState = {
  aggregatorsStatus: 'loading',
  isAggregationAuthorized: false,
  showBrqEnrollment: false,
  showAggregationPartnerEnrollment: false,
  needsAggregatorEnrollment: false,
  aggregationPartnerUrl: null,
  accountManagersByType: null,
  accountManagersUrls: null,
  externalAccounts: null,
  accountsAlerts: [],
};

/**
 * Shared by success and failure, so that one reducer case stores either; a failure brings an empty
 * list and an empty map.
 */
type AccountManagers = Pick<AggregatorState, 'accountManagersByType' | 'accountManagersUrls'>;

/**
 * NgRx derives the creators' names from the event names, so `Send aggregation partner temporary
 * token` becomes `sendAggregationPartnerTemporaryToken`. Three groups have a `load`; their
 * different `source` keeps the action types apart, and so must stay unique.
 */
export const AggregatorActions = createActionGroup({
  source: 'Aggregator',
  events: {
    load: emptyProps(),
    'Send aggregation partner temporary token': props<{ temporaryToken: string }>(),
  },
});

export const AdditionalProductsActions = createActionGroup({
  source: 'Aggregator - Additional Products',
  events: {
    load: emptyProps(),
    'Update status': props<{ aggregatorId: AdditionalProductId; status: AdviceStatus }>(),
  },
});

/**
 * The events for adding, managing and opening an address have no case in the reducer and no effect
 * beside it. They reach their listeners through the facade.
 */
export const AccountManagersActions = createActionGroup({
  source: 'Aggregator - Account Managers',
  events: {
    load: emptyProps(),
    'Load Aggregated Accounts': emptyProps(),
    'Load Aggregated Accounts Alerts': emptyProps(),
    'Add Aggregated Account': emptyProps(),
    'Delete Aggregated Account': props<{ externalAccount: ExternalAccount }>(),
    'Manage accounts': emptyProps(),
    'Open url': props<{ url: string; target: string }>(),
  },
});

export const AggregatorApiActions = createActionGroup({
  source: 'Aggregator / API',
  events: {
    'Account managers load success': props<AccountManagers>(),
    'Account managers load fail': props<AccountManagers>(),
    'Aggregators load success': props<{
      showBrqEnrollment: boolean;
      showAggregationPartnerEnrollment: boolean;
      needsAggregatorEnrollment: boolean;
      /**
       * May be missing; the reducer then stores `null`, which clears an address from an earlier
       * load.
       */
      aggregationPartnerUrl?: string;
    }>(),
    'Aggregators load fail': emptyProps(),
    'Aggregation partner enrollment success': emptyProps(),
    'Aggregation partner enrollment fail': emptyProps(),
    'Additional products load success': props<{ isAggregationAuthorized: boolean }>(),
    'Additional product update success': props<{ updatedAggregatorId: AdditionalProductId }>(),
    'Load Aggregated Accounts Success': props<{ externalAccounts: ExternalAccount[] }>(),
    'Load Aggregated Accounts Alerts Success': props<{ accountsAlerts: AccountAlert[] }>(),
    'Delete Aggregated Account Success': props<{
      externalAccount: ExternalAccount;
      /**
       * Not used by the reducer. It is for listeners, which could not tell it from the state once
       * the account is removed.
       */
      isLastAccount: boolean;
    }>(),
  },
});

/**
 * Makes `ready` final: a load that fails, then one that succeeds, then one that fails gives
 * `loading`, `failed`, `loading`, `ready` and no more. Once ready, it returns the same object, so
 * a reload alone notifies no selector.
 */
const withStatus = (state: AggregatorState, aggregatorsStatus: PageLoadStatus): AggregatorState =>
  state.aggregatorsStatus === 'ready' ? state : { ...state, aggregatorsStatus };

/**
 * `createFeature` also makes a selector for the slice and one for each field, such as
 * `selectExternalAccounts`; renaming a field renames its selector. In the case for an updated
 * product, the flag can go from `true` to `false` but not back: a new load of the sources has to
 * raise it.
 */
export const aggregatorFeature = createFeature({
  name: 'Aggregator',
  reducer: createReducer(
    initialState,
    on(AggregatorActions.load, (state) => withStatus(state, 'loading')),
    on(AggregatorApiActions.aggregatorsLoadFail, (state) => withStatus(state, 'failed')),
    on(AggregatorApiActions.additionalProductsLoadSuccess, (state, { isAggregationAuthorized }) => ({
      ...state,
      isAggregationAuthorized,
    })),
    on(
      AggregatorApiActions.aggregatorsLoadSuccess,
      (
        state,
        {
          showBrqEnrollment,
          showAggregationPartnerEnrollment,
          needsAggregatorEnrollment,
          aggregationPartnerUrl = null,
        },
      ) => ({
        ...withStatus(state, 'ready'),
        showBrqEnrollment,
        showAggregationPartnerEnrollment,
        needsAggregatorEnrollment,
        aggregationPartnerUrl,
      }),
    ),
    on(AggregatorApiActions.additionalProductUpdateSuccess, (state, { updatedAggregatorId }) => ({
      ...state,
      showBrqEnrollment:
        state.showBrqEnrollment && updatedAggregatorId !== AdditionalProductId.BRQAGGREGATION,
    })),
    on(
      AggregatorApiActions.accountManagersLoadSuccess,
      AggregatorApiActions.accountManagersLoadFail,
      (state, { accountManagersByType, accountManagersUrls }) => ({
        ...state,
        accountManagersByType,
        accountManagersUrls,
      }),
    ),
    on(AggregatorApiActions.loadAggregatedAccountsSuccess, (state, { externalAccounts }) => ({
      ...state,
      externalAccounts,
    })),
    on(AggregatorApiActions.loadAggregatedAccountsAlertsSuccess, (state, { accountsAlerts }) => ({
      ...state,
      accountsAlerts,
    })),
    on(AggregatorApiActions.deleteAggregatedAccountSuccess, (state, { externalAccount }) => ({
      ...state,
      externalAccounts: state.externalAccounts?.filter(({ id }) => id !== externalAccount.id) ?? null,
    })),
  ),
  // The count is 0 for a list that is not loaded as well as for an empty one, so it cannot tell
  // the two apart.
  extraSelectors: ({ selectExternalAccounts, selectAccountsAlerts, selectAccountManagersUrls }) => ({
    selectExternalAccountsCount: createSelector(selectExternalAccounts, (accounts) => accounts?.length ?? 0),
    selectHasExternalAccountsAlerts: createSelector(selectAccountsAlerts, (alerts) => alerts.length > 0),
    // A factory: each call makes a selector with its own memory, so reuse the result for the same
    // id.
    selectAccountAlert: (accountId: string) =>
      createSelector(selectAccountsAlerts, (alerts) => alerts.find(({ id }) => id === accountId)),
    // `?? null` covers a map not loaded, an unknown code and a company whose address is
    // `undefined`.
    selectAccountManagerUrl: (accountManagerCode: string) =>
      createSelector(selectAccountManagersUrls, (urls) => urls?.get(accountManagerCode) ?? null),
  }),
});
