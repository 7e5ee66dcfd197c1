/*
 * Lets components use the aggregator slice without knowing its store. Each method dispatches one
 * action and returns nothing, or selects a part of the state. State streams replay their current
 * value to a new subscriber; event streams built on `Actions` do not, so a listener must subscribe
 * before the call whose outcome it awaits. Adding an account, managing accounts and opening an
 * address change no state here: they are announcements for whoever listens to the matching stream.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { map, type Observable, skipWhile } from 'rxjs';
import type { AdditionalProductId, AdviceStatus } from '@core/models/aggregation-values';
import type { AccountDeletion } from '../models/account-deletion';
import type { AccountAlert, ExternalAccount } from '../models/aggregation';
import { injectAggregationStore, injectEvent } from './aggregation-store';
import {
  AccountManagersActions,
  AdditionalProductsActions,
  AggregatorActions,
  AggregatorApiActions,
  aggregatorFeature,
} from './aggregator-slice';

/** The sources of outside savings, the linked accounts and their alerts. */
@Injectable({ providedIn: 'root' })
export class AggregatorFacade {
  /**
   * Comes first because field initializers run in order and the selections below need the store.
   */
  private readonly store = injectAggregationStore();
  private readonly actions = inject(Actions);

  /**
   * Once `ready`, it stays so. Listen to `aggregatorLoadFail$` to learn of a later failure.
   */
  readonly aggregatorsStatus$ = this.store.select(aggregatorFeature.selectAggregatorsStatus);
  readonly isAggregationAuthorized$ = this.store.select(aggregatorFeature.selectIsAggregationAuthorized);
  readonly showBrqEnrollment$ = this.store.select(aggregatorFeature.selectShowBrqEnrollment);
  readonly showAggregationPartnerEnrollment$ = this.store.select(
    aggregatorFeature.selectShowAggregationPartnerEnrollment,
  );
  readonly needsAggregatorEnrollment$ = this.store.select(aggregatorFeature.selectNeedsAggregatorEnrollment);
  readonly accountManagersByType$ = this.store.select(aggregatorFeature.selectAccountManagersByType);
  readonly aggregationPartnerUrl$ = this.store.select(aggregatorFeature.selectAggregationPartnerUrl);
  /**
   * `null` until a first list arrives; an empty list means that there are no linked accounts.
   */
  readonly aggregatedExternalAccounts$ = this.store.select(aggregatorFeature.selectExternalAccounts);
  /**
   * Drops the zeros at the start, which may only mean that nothing is loaded, and keeps later
   * ones: 0, 2, 1, 0 gives 2, 1, 0. It stays silent for an employee without accounts, so do not
   * wait on it to learn that a load has ended.
   */
  readonly aggregatedExternalAccountsLength$ = this.store
    .select(aggregatorFeature.selectExternalAccountsCount)
    .pipe(skipWhile((count) => count === 0));
  readonly aggregatedAccountsAlerts$ = this.store.select(aggregatorFeature.selectAccountsAlerts);

  /**
   * Says that the token was accepted, not that the sources are up to date: their reload starts
   * from the same action and ends in `aggregatorLoadSuccess$` or `aggregatorLoadFail$`.
   */
  readonly aggregationPartnerEnrollmentSuccess$ = injectEvent(
    AggregatorApiActions.aggregationPartnerEnrollmentSuccess,
  );
  readonly aggregationPartnerEnrollmentFail$ = injectEvent(
    AggregatorApiActions.aggregationPartnerEnrollmentFail,
  );
  readonly aggregatorLoadSuccess$ = injectEvent(AggregatorApiActions.aggregatorsLoadSuccess);
  readonly aggregatorLoadFail$ = injectEvent(AggregatorApiActions.aggregatorsLoadFail);
  readonly aggregatedAccountsLoadSuccess$ = injectEvent(AggregatorApiActions.loadAggregatedAccountsSuccess);
  readonly brqEnrollmentSuccess$ = injectEvent(AggregatorApiActions.additionalProductUpdateSuccess);
  readonly addAggregatedAccount$ = injectEvent(AccountManagersActions.addAggregatedAccount);
  readonly manageAccounts$ = injectEvent(AccountManagersActions.manageAccounts);
  /**
   * Copies the two fields to leave out the action's `type`. `isLastAccount` was worked out before
   * the account left the state.
   */
  readonly deleteAggregatedAccountSuccess$: Observable<AccountDeletion> = this.actions.pipe(
    ofType(AggregatorApiActions.deleteAggregatedAccountSuccess),
    map(({ externalAccount, isLastAccount }) => ({ externalAccount, isLastAccount })),
  );
  readonly openUrl$ = this.actions.pipe(
    ofType(AccountManagersActions.openUrl),
    map(({ url, target }) => ({ url, target })),
  );

  /**
   * Builds a new selector at each call, so keep the stream instead of asking for it again at each
   * rendering.
   */
  accountAlert$(accountId: string): Observable<AccountAlert | undefined> {
    return this.store.select(aggregatorFeature.selectAccountAlert(accountId));
  }

  /**
   * Gives `null` while the managers are not loaded, for an unknown code, and for a manager without
   * an address.
   */
  accountManagerUrl$(accountManagerCode: string): Observable<string | null> {
    return this.store.select(aggregatorFeature.selectAccountManagerUrl(accountManagerCode));
  }

  loadAdditionalProducts(): void {
    this.store.dispatch(AdditionalProductsActions.load());
  }

  loadAggregators(): void {
    this.store.dispatch(AggregatorActions.load());
  }

  /**
   * Has no effect while an earlier update is still in flight.
   */
  updateAggregatorStatus(aggregatorId: AdditionalProductId, status: AdviceStatus): void {
    this.store.dispatch(AdditionalProductsActions.updateStatus({ aggregatorId, status }));
  }

  /**
   * Cheap to repeat: once some managers are held, no request is sent.
   */
  loadAccountManagers(): void {
    this.store.dispatch(AccountManagersActions.load());
  }

  /**
   * Leave the token's decoding to the effect, which does it just before posting.
   */
  sendAggregationPartnerTemporaryToken(temporaryToken: string): void {
    this.store.dispatch(AggregatorActions.sendAggregationPartnerTemporaryToken({ temporaryToken }));
  }

  loadAggregatedAccounts(): void {
    this.store.dispatch(AccountManagersActions.loadAggregatedAccounts());
  }

  loadAggregatedAccountsAlerts(): void {
    this.store.dispatch(AccountManagersActions.loadAggregatedAccountsAlerts());
  }

  addAggregatedAccount(): void {
    this.store.dispatch(AccountManagersActions.addAggregatedAccount());
  }

  /**
   * Takes the whole account, not just its id, because the success action hands it on to the
   * reducer and to the check for an ended enrolment.
   */
  deleteAggregatedAccount(externalAccount: ExternalAccount): void {
    this.store.dispatch(AccountManagersActions.deleteAggregatedAccount({ externalAccount }));
  }

  manageAccounts(): void {
    this.store.dispatch(AccountManagersActions.manageAccounts());
  }

  openUrl(url: string, target: string): void {
    this.store.dispatch(AccountManagersActions.openUrl({ url, target }));
  }
}
