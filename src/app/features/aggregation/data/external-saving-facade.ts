/*
 * Gives components a narrow door to the NgRx store: reads are selections from the savings and
 * aggregator slices, and requests are dispatched actions. The methods return nothing, so a caller
 * follows the outcome through the observables.
 */
import { Injectable } from '@angular/core';
import { SavingActions, savingFeature, SavingProductsActions } from '@features/savings/public';
import { injectAggregationStore, injectEvent } from './aggregation-store';
import { aggregatorFeature } from './aggregator-slice';

/** What the home page and its header know of the savings held elsewhere. */
@Injectable({ providedIn: 'root' })
export class ExternalSavingFacade {
  private readonly store = injectAggregationStore();

  readonly savingDetail$ = this.store.select(savingFeature.selectSavingDetail);
  readonly hasExternalAccountsAlerts$ = this.store.select(aggregatorFeature.selectHasExternalAccountsAlerts);
  readonly isAggregationAuthorized$ = this.store.select(aggregatorFeature.selectIsAggregationAuthorized);
  readonly aggregatedSavingTotalAmount$ = this.store.select(savingFeature.selectExternalTotalAmount);
  readonly needAggregatorEnrollment$ = this.store.select(aggregatorFeature.selectNeedsAggregatorEnrollment);
  /**
   * Follows the same action that displayExternalSavings() dispatches, so one component can ask for
   * the view and another can answer.
   */
  readonly displayExternalSavings$ = injectEvent(SavingActions.displayExternalSavings);

  /**
   * Both flags default to true: loadProducts(false) drops the gains or losses but still asks for
   * the external accounts.
   */
  loadProducts(includeGainsOrLosses = true, includeExternalAccounts = true): void {
    this.store.dispatch(SavingProductsActions.load({ includeGainsOrLosses, includeExternalAccounts }));
  }

  displayExternalSavings(): void {
    this.store.dispatch(SavingActions.displayExternalSavings());
  }
}
