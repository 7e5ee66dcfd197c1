/*
 * Carries out the aggregator's actions: each request effect calls `DistributionService` and turns
 * the answer into an API action, which the reducer stores. Loads use `switchMap`, so a newer load
 * replaces an older one, while writes let the request under way finish. A failed load is reported
 * without a notice, a failed write with one. The last two effects listen to the successful writes
 * and dispatch the loads that bring the other figures up to date.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  defaultIfEmpty,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer, LostAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { DistributionService } from '@core/api/services/distribution-service';
import { UserProvider } from '@core/context/user-provider';
import { AdditionalProductId, AggregatorId } from '@core/models/aggregation-values';
import { SavingInvestmentsActions, SavingProductsActions } from '@features/savings/public';
import { AggregatedAccountsFactory } from '../builders/aggregated-accounts-factory';
import { AggregatorFactory } from '../builders/aggregator-factory';
import { decodeProviderToken } from '../builders/provider-token';
import { type AccountDeletion, mayEndEnrollment } from '../models/account-deletion';
import {
  AccountManagersActions,
  AdditionalProductsActions,
  AggregatorActions,
  AggregatorApiActions,
  aggregatorFeature,
} from './aggregator-slice';

/** The keys under which `ApiProvider` reports the two loads as pending. */
export const AggregatorPendingKey = {
  ACCOUNTS: 'aggregator/aggregatedAccounts',
  ALERTS: 'aggregator/aggregatedAccountsAlerts',
} as const;

/**
 * Tells NgRx that an effect is a function to call at registration, in an injection context. The
 * `inject` calls of `injectTools` depend on that.
 */
const FUNCTIONAL = { functional: true } as const;

/**
 * What changes with any linked account. The list of accounts is absent because the reducer has
 * already taken a deleted account out of it.
 */
const reloadFigures = () => [
  SavingProductsActions.load({ includeGainsOrLosses: true, includeExternalAccounts: true }),
  SavingInvestmentsActions.load({ includeExternalAccounts: true }),
  AccountManagersActions.loadAggregatedAccountsAlerts(),
];
/**
 * For a possible new enrolment: five loads, as the sources and the list of accounts may have
 * changed along with the figures.
 */
const reloadAll = () => [
  AggregatorActions.load(),
  AccountManagersActions.loadAggregatedAccounts(),
  ...reloadFigures(),
];

/**
 * Call it at the top of an effect's function, not inside an operator's callback, where there is no
 * injection context any more.
 */
function injectTools() {
  const user = inject(UserProvider);
  const store = inject<Store>(Store);
  return {
    actions: inject(Actions),
    api: inject(DistributionService),
    factory: inject(AggregatorFactory),
    requests: inject(Requests),
    store,
    // A function, so that the id is read at each request and not once when the effects start.
    employeeId: () => user.requireEmployeeId(),
    /** A lost answer may hide an enrolment, which the employee is told to look for. */
    reloadIfLost: <T>(request: Observable<T>): Observable<T> =>
      request.pipe(
        tap({
          // The failed request can emit no action itself, hence the direct dispatch. `tap` lets
          // the error through, so the operators that follow still handle the failure.
          error: (failure) => {
            if (failure instanceof LostAnswer) for (const action of reloadAll()) store.dispatch(action);
          },
        }),
      ),
    /** Ends a failed load without a notice. */
    quietly: <T>(request: Observable<T>): Observable<T> =>
      request.pipe(
        reportBugs,
        catchError(() => EMPTY),
      ),
  };
}

/**
 * A failure emits no action, so the authorization keeps its last value, which is `false` at the
 * start.
 */
const loadAdditionalProducts$ = createEffect(() => {
  const { actions, api, factory, employeeId, quietly } = injectTools();
  return actions.pipe(
    ofType(AdditionalProductsActions.load),
    switchMap(() =>
      api.getAdditionalProducts(employeeId()).pipe(
        map(({ items }) =>
          AggregatorApiActions.additionalProductsLoadSuccess({
            isAggregationAuthorized: factory.isAggregationAuthorized(items),
          }),
        ),
        quietly,
      ),
    ),
  );
}, FUNCTIONAL);

/**
 * `exhaustMap` drops an update that arrives while another is in flight, even one for a different
 * product, so a double tap sends one request.
 */
const updateAdditionalProducts$ = createEffect(() => {
  const { actions, api, requests, employeeId, reloadIfLost } = injectTools();
  return actions.pipe(
    ofType(AdditionalProductsActions.updateStatus),
    exhaustMap(({ aggregatorId, status }) =>
      api.putAdditionalProduct(employeeId(), aggregatorId, { status }).pipe(
        acceptUnreadableAnswer,
        reloadIfLost,
        map(() => AggregatorApiActions.additionalProductUpdateSuccess({ updatedAggregatorId: aggregatorId })),
        requests.reportFailure('notice'),
        requests.write(),
      ),
    ),
  );
}, FUNCTIONAL);

/**
 * `quietly` turns a failure into an empty stream, and `defaultIfEmpty` turns that into the fail
 * action. The order matters: an error would pass straight through `defaultIfEmpty`, and the status
 * would stay at `loading`.
 */
const loadAggregators$ = createEffect(() => {
  const { actions, api, factory, employeeId, quietly } = injectTools();
  return actions.pipe(
    ofType(AggregatorActions.load),
    switchMap(() =>
      api.getAggregators(employeeId()).pipe(
        map(({ items }) => {
          // One lookup gives both the flag and the address, so the two describe the same source.
          const partner = factory.fetchAggregationPartner(items);
          return AggregatorApiActions.aggregatorsLoadSuccess({
            showBrqEnrollment: factory.needsBrqEnrollment(items),
            showAggregationPartnerEnrollment: partner.needsEnrollment,
            needsAggregatorEnrollment: factory.needsAggregatorEnrollment(items),
            aggregationPartnerUrl: partner.url,
          });
        }),
        quietly,
        defaultIfEmpty(AggregatorApiActions.aggregatorsLoadFail()),
      ),
    ),
  );
}, FUNCTIONAL);

/**
 * Asks the API until it holds some managers, then answers from the state.
 */
const loadAccountManagers$ = createEffect(() => {
  const { actions, api, factory, store, quietly } = injectTools();
  // A signal, so that the callback below reads the state at each load and not the one at
  // registration.
  const state = store.selectSignal(aggregatorFeature.selectAggregatorState);
  const { accountManagersLoadSuccess, accountManagersLoadFail } = AggregatorApiActions;
  return actions.pipe(
    ofType(AccountManagersActions.load),
    switchMap(() => {
      const { accountManagersByType, accountManagersUrls } = state();
      // Both `null` (not loaded) and an empty list (the last load failed, or found none) go on to
      // the API. Held managers are sent again as a success, so that each load still ends in an
      // action.
      if (accountManagersByType?.length)
        return of(accountManagersLoadSuccess({ accountManagersByType, accountManagersUrls }));
      return api.getAccountManagers().pipe(
        map(({ items }) =>
          accountManagersLoadSuccess({
            accountManagersByType: factory.buildAccountManagersByType(items),
            accountManagersUrls: factory.buildAccountManagersUrls(items),
          }),
        ),
        quietly,
        defaultIfEmpty(
          accountManagersLoadFail({ accountManagersByType: [], accountManagersUrls: new Map() }),
        ),
      );
    }),
  );
}, FUNCTIONAL);

/**
 * `mergeMap` posts each token it is given, side by side, without looking for repeats. An exchange
 * ends in a success, which starts the reload below, or in the fail action, which the reducer
 * ignores and the facade passes on.
 */
const sendAggregationPartnerTemporaryToken$ = createEffect(() => {
  const { actions, api, requests, employeeId, reloadIfLost } = injectTools();
  return actions.pipe(
    ofType(AggregatorActions.sendAggregationPartnerTemporaryToken),
    mergeMap(({ temporaryToken }) =>
      api
        .postAggregatorsTokens(employeeId(), AggregatorId.BUDGET_INSIGHT, {
          token: decodeProviderToken(temporaryToken),
        })
        .pipe(
          acceptUnreadableAnswer,
          reloadIfLost,
          map(() => AggregatorApiActions.aggregationPartnerEnrollmentSuccess()),
          // The page that the provider returned to may be going back: a refused enrolment is told on any.
          requests.reportFailure('notice'),
          defaultIfEmpty(AggregatorApiActions.aggregationPartnerEnrollmentFail()),
        ),
    ),
  );
}, FUNCTIONAL);

/**
 * A failed load leaves the last list in place. A deletion ends the load without starting another,
 * and the reducer removes the account from the list that is held.
 */
const loadExternalAccounts$ = createEffect(() => {
  const { actions, api, requests, employeeId, quietly } = injectTools();
  const factory = inject(AggregatedAccountsFactory);
  return actions.pipe(
    ofType(AccountManagersActions.loadAggregatedAccounts),
    switchMap(() =>
      api.getAggregatedAccounts(employeeId()).pipe(
        map(({ items }) =>
          AggregatorApiActions.loadAggregatedAccountsSuccess({
            externalAccounts: factory.buildAggregatedAccounts(items),
          }),
        ),
        // An answer from before a deletion would bring the account back.
        takeUntil(actions.pipe(ofType(AggregatorApiActions.deleteAggregatedAccountSuccess))),
        requests.pending(AggregatorPendingKey.ACCOUNTS),
        quietly,
      ),
    ),
  );
}, FUNCTIONAL);

/**
 * Needs no `takeUntil` as the accounts do: a deletion asks for the alerts again, and `switchMap`
 * then drops the older request.
 */
const loadExternalAccountsAlerts$ = createEffect(() => {
  const { actions, api, factory, requests, employeeId, quietly } = injectTools();
  return actions.pipe(
    ofType(AccountManagersActions.loadAggregatedAccountsAlerts),
    switchMap(() =>
      api.getAggregatedAccountsAlerts(employeeId()).pipe(
        map(({ items }) =>
          AggregatorApiActions.loadAggregatedAccountsAlertsSuccess({
            accountsAlerts: factory.buildAccountsAlerts(items),
          }),
        ),
        requests.pending(AggregatorPendingKey.ALERTS),
        quietly,
      ),
    ),
  );
}, FUNCTIONAL);

/**
 * Deletions run side by side. `isLastAccount` is read when the answer arrives, before the reducer
 * removes the account, so a count of 1 means this very account. With two accounts deleted at once,
 * the first answer sees 2 and gives `false`, the second sees 1 and gives `true`. Counting at the
 * request would give `false` twice.
 */
const deleteExternalAccount$ = createEffect(() => {
  const { actions, api, requests, store, employeeId } = injectTools();
  const count = store.selectSignal(aggregatorFeature.selectExternalAccountsCount);
  return actions.pipe(
    ofType(AccountManagersActions.deleteAggregatedAccount),
    mergeMap(({ externalAccount }) =>
      api.deleteAggregatedAccount(employeeId(), externalAccount.id).pipe(
        acceptDeletion,
        map(() =>
          AggregatorApiActions.deleteAggregatedAccountSuccess({
            externalAccount,
            isLastAccount: count() === 1,
          }),
        ),
        requests.reportFailure('notice'),
        requests.write(),
      ),
    ),
  );
}, FUNCTIONAL);

/** An effect, because the card or the page on which the enrolment began may be gone by its answer. */
const reloadAfterEnrollment$ = createEffect(
  (actions = inject(Actions)) =>
    actions.pipe(
      ofType(
        AggregatorApiActions.aggregationPartnerEnrollmentSuccess,
        AggregatorApiActions.additionalProductUpdateSuccess,
      ),
      filter(
        (action) =>
          !('updatedAggregatorId' in action) ||
          action.updatedAggregatorId === AdditionalProductId.BRQAGGREGATION,
      ),
      mergeMap(reloadAll),
    ),
  FUNCTIONAL,
);

/**
 * The figures are reloaded after each deletion, the sources only if it may have ended an
 * enrolment. The action is passed whole, as it carries the two fields of `AccountDeletion`.
 */
const reloadAfterDeletion$ = createEffect(
  (actions = inject(Actions)) =>
    actions.pipe(
      ofType(AggregatorApiActions.deleteAggregatedAccountSuccess),
      mergeMap((deletion: AccountDeletion) => [
        ...reloadFigures(),
        ...(mayEndEnrollment(deletion) ? [AggregatorActions.load()] : []),
      ]),
    ),
  FUNCTIONAL,
);

/**
 * The record that `injectAggregationStore` registers. An effect has to be listed here to run.
 */
export const AggregatorEffects = {
  loadAdditionalProducts$,
  updateAdditionalProducts$,
  loadAggregators$,
  loadAccountManagers$,
  sendAggregationPartnerTemporaryToken$,
  loadExternalAccounts$,
  loadExternalAccountsAlerts$,
  deleteExternalAccount$,
  reloadAfterEnrollment$,
  reloadAfterDeletion$,
};
