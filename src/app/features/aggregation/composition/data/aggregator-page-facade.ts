/*
 * Offers the pages the fields of AggregatorStore as streams, and passes loads and choices on to it
 * without keeping state of its own. A load answers in two ways: the store patches its state, which
 * the streams then show, and the returned observable tells the caller how the load ended. Choices
 * are written to the same state, where the next page reads them.
 */
import { inject, Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import { map, type Observable, of, skipWhile, switchMap } from 'rxjs';
import { ObjectUtils } from '@core/helpers/object-utils';
import { AdditionalProductId, type AdviceStatus } from '@core/models/aggregation-values';
import { DistributionStore } from '@features/additional-products/public';
import type { AccountManagersDialog } from '../models/account-managers-dialog';
import type { AggregatorPageState } from '../models/aggregator-page-state';
import type {
  AggregatedCompanyAssetsComposition,
  AggregatedSavingProductComposition,
} from '../models/composition';
import { AggregatorStore } from './aggregator-store';

/**
 * The composition of all savings, and what the employee chose in it. Most streams wait for their first value, and then
 * repeat it at every change of the store. Loads and writes begin when they are subscribed to, and hand on failures.
 */
@Injectable({ providedIn: 'root' })
export class AggregatorPageFacade {
  private readonly store = inject(AggregatorStore);
  private readonly products = inject(DistributionStore);

  readonly totalAmount$ = this.follow('totalAmount');
  readonly totalGainsOrLosses$ = this.follow('totalGainsOrLosses');
  /**
   * The store starts with an empty list, which the default test for null or undefined would let
   * through as a first value.
   */
  readonly aggregatedAccountsAlerts$ = this.follow('aggregatedAccountsAlerts', ObjectUtils.isEmpty);
  readonly aggregatedAccountsInlineAlerts$ = this.follow(
    'aggregatedAccountsInlineAlerts',
    ObjectUtils.isEmpty,
  );
  readonly budgetInsightAggregator$ = this.follow('budgetInsightAggregator');
  readonly aggregatorDonuts$ = this.follow('aggregatorDonuts', ObjectUtils.isEmpty);
  readonly aggregatedSavingDetail$ = this.follow('aggregatedSavingDetail');
  readonly aggregatedAssetsCompositionByProductFamily$ = this.follow(
    'aggregatedAssetsCompositionByProductFamily',
  );
  /**
   * The state holds false for these two from the start, so a false does not tell whether the
   * sources have been loaded.
   */
  readonly needsEnrollment$ = this.store.select('needsEnrollment');
  readonly brqEnrollmentAllowed$ = this.store.select('brqEnrollmentAllowed');
  readonly selectedAggregatedProduct$ = this.follow('selectedAggregatedProduct');
  readonly selectedCompanyProduct$ = this.follow('selectedCompanyProduct');

  loadAggregatedSavingComposition(): Observable<boolean> {
    return this.store.loadAggregatorComposition();
  }

  loadAggregatedSavingAccountsAlerts(): Observable<void> {
    return this.store.loadAggregatedAccountsAlerts();
  }

  /**
   * Call this before moving to the page of companies, which goes back when it finds no product to
   * name its header after.
   */
  updateSelectedAggregatedProduct(selectedAggregatedProduct: AggregatedSavingProductComposition): void {
    this.store.patchState({ selectedAggregatedProduct });
  }

  updateSelectedCompanyProduct(selectedCompanyProduct: AggregatedCompanyAssetsComposition): void {
    this.store.patchState({ selectedCompanyProduct });
  }

  /** Also ends an enrolment with the provider's code. Gives whether a source is enrolled. */
  loadAggregators(code?: string): Observable<boolean> {
    return this.store.loadAggregators().pipe(
      switchMap(() => {
        // Read inside switchMap, once the store has patched its state with the answer. Read any
        // earlier, these would be the values from before the load.
        const { budgetInsightAggregator: provider, needsEnrollment } = this.store.state;
        // A post needs a code and a provider that is not enrolled yet. With a code and an enrolled
        // provider, for instance, nothing is sent and the result comes from needsEnrollment alone.
        if (!code || !provider || provider.enrolled) return of(!needsEnrollment);
        return this.store.sendAggregatorsTokens(provider.id, code);
      }),
    );
  }

  /** The composition and the alerts too, when a source is enrolled. */
  loadAggregatedSavingDetailInitialData(code?: string): Observable<boolean> {
    // Each step starts after the one before has given its value. Without an enrolled source, false
    // runs through both steps, so neither the composition nor the alerts are requested, and the
    // result is true all the same: it says that the chain has ended, not that a source is
    // enrolled. A failure skips the steps that remain.
    return this.loadAggregators(code).pipe(
      switchMap((isEnrolled) => (isEnrolled ? this.store.loadAggregatorComposition() : of(false))),
      switchMap((isLoaded) => (isLoaded ? this.store.loadAggregatedAccountsAlerts() : of(undefined))),
      map(() => true),
    );
  }

  updateBrqAdditionalProduct(status: AdviceStatus): Observable<unknown> {
    return this.products.updateAdditionalProduct(AdditionalProductId.BRQAGGREGATION, status);
  }

  loadAccountManagers(): Observable<unknown> {
    return this.store.loadAccountManagers();
  }

  getAccountManagersDialog(): AccountManagersDialog | undefined {
    return this.store.state.accountManagersDialog;
  }

  /**
   * Waits only for the first value that is there, and tests none after it. A field that goes
   * undefined, 10, undefined gives 10 and then undefined, so subscribers must cope with a value
   * that disappears. With the default test 0 counts as a value.
   */
  private follow<K extends keyof AggregatorPageState>(
    field: K,
    isMissing: (value: AggregatorPageState[K]) => boolean = isNil,
  ): Observable<AggregatorPageState[K]> {
    return this.store.state$.pipe(
      map((state) => state[field]),
      skipWhile(isMissing),
    );
  }
}
