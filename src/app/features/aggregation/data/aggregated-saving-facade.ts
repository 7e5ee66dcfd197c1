/*
 * Puts the external figures of the savings slice, and the savings actions, behind one injectable.
 * The load methods return nothing: they dispatch an action, and the outcome comes back through the
 * selected streams or the success and failure events. The selected streams give their current
 * value on subscription, while the event streams miss whatever was dispatched before it, so
 * subscribe to those before calling a load.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import {
  type AggregatedProductInvestments,
  type CompanyInvestments,
  SavingApiActions,
  savingFeature,
  SavingInvestmentsActions,
  SavingProductsActions,
} from '@features/savings/public';
import { injectAggregationStore, injectEvent } from './aggregation-store';

/** The figures of the savings held elsewhere. */
@Injectable({ providedIn: 'root' })
export class AggregatedSavingFacade {
  private readonly store = injectAggregationStore();

  readonly aggregatedSavingTotalAmount$ = this.store.select(savingFeature.selectExternalTotalAmount);
  readonly aggregatedSavingTotalGainOrLossAmount$ = this.store.select(
    savingFeature.selectExternalTotalGainOrLossAmount,
  );
  readonly aggregatedSavingByProductDonut$ = this.store.select(
    savingFeature.selectExternalSavingByProductDonut,
  );
  readonly aggregatedSavingByAccountManagerDonut$ = this.store.select(
    savingFeature.selectExternalSavingByAccountManagerDonut,
  );
  readonly aggregatedProductsInvestments$ = this.store.select(
    savingFeature.selectExternalProductsInvestments,
  );

  readonly loadInvestmentsSuccess$ = injectEvent(SavingApiActions.investmentsLoadSuccess);
  /**
   * Emits `true` at each failure and nothing at a later success, so a view that shows an error has
   * to clear it from `loadInvestmentsSuccess$`.
   */
  readonly loadInvestmentsFailed$ = injectEvent(SavingApiActions.investmentsLoadFails).pipe(map(() => true));
  readonly displayAvailabilityDate$ = injectEvent(SavingInvestmentsActions.displayAvailabilityDates);
  readonly displayProductInvestments$ = inject(Actions).pipe(
    ofType(SavingProductsActions.displayProductInvestments),
    map(({ productId }) => productId),
  );

  /**
   * Gives `undefined` while no product has this id. The comparison is by reference, so a change to
   * the list that keeps this product's object emits nothing.
   */
  aggregatedProductInvestments$(productId: string): Observable<AggregatedProductInvestments | undefined> {
    return this.aggregatedProductsInvestments$.pipe(
      map((products) => products.find(({ id }) => id === productId)),
      distinctUntilChanged(),
    );
  }

  /**
   * Finds the company by its exact label, within the product found above; an unknown product and
   * an unknown company both give `undefined`.
   */
  aggregatedCompanyProductInvestments$(
    productId: string,
    companyLabel: string,
  ): Observable<CompanyInvestments | undefined> {
    return this.aggregatedProductInvestments$(productId).pipe(
      map((product) => product?.companiesInvestments.find((one) => one.companyLabel === companyLabel)),
    );
  }

  loadProducts(): void {
    this.store.dispatch(
      SavingProductsActions.load({ includeExternalAccounts: true, includeGainsOrLosses: true }),
    );
  }

  loadInvestments(): void {
    this.store.dispatch(SavingInvestmentsActions.load({ includeExternalAccounts: true }));
  }

  displayAvailabilityDate(): void {
    this.store.dispatch(SavingInvestmentsActions.displayAvailabilityDates());
  }

  displayProductInvestments({ id }: AggregatedProductInvestments): void {
    this.store.dispatch(SavingProductsActions.displayProductInvestments({ productId: id }));
  }
}
