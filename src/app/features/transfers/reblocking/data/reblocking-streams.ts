/*
 * Turns the state of the legacy store, and the timeline of the slice, into streams for the pages
 * to read. Two private helpers build many of them: `loaded` holds a field back until its load flag
 * is true, and `present` drops null and undefined. Others are mapped from these and stay silent as
 * long as their source does. Field initialisers run from top to bottom, so the two stores, and a
 * stream that another one starts from, must stand above their users.
 */
import { inject } from '@angular/core';
import { distinctUntilChanged, filter, map, type Observable } from 'rxjs';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { PageLoadStatus } from '@core/page/load-on-visit';
import { injectStore } from '@core/store/inject-store';
import { totalOf } from '../builders/reblocking-products';
import { maximumOf } from './issuing-selection';
import { LegacyStore } from './legacy-store';
import type { LegacyStoreState } from './legacy-store-state';
import { reblockingFeature } from './reblocking-slice';

/**
 * The state fields whose names begin with `init`. `loaded` filters on their values, so a field
 * given such a name has to be a load flag.
 */
export type Flag = Extract<keyof LegacyStoreState, `init${string}`>;

/** The streams of `ReblockingFacade`. Most are silent while what they tell is not loaded or not chosen. */
export abstract class ReblockingStreams {
  protected readonly store = inject(LegacyStore);
  protected readonly slice = injectStore(reblockingFeature);

  /** A refusal that says that reblocking is closed to the employee is an answer, not a failure. */
  readonly issuingStatus$ = this.present((state): PageLoadStatus => {
    // The flag is read first: while it is false, products left from an earlier load do not count
    // as ready.
    if (!state.initIssuingInvestmentOptionsDone) return 'loading';
    // An empty list is truthy, so an employee without any plan gets 'ready'; missing products
    // without a refusal give 'failed'.
    return state.issuingProducts || state.additionalInformation?.transferNotAvailable ? 'ready' : 'failed';
  });
  /** Null after a failed load. */
  readonly issuingProducts$ = this.loaded('initIssuingInvestmentOptionsDone', 'issuingProducts');
  readonly additionalInformation$ = this.present((state) => state.additionalInformation);
  readonly hasIssuingPartUnit$ = this.issuingProducts$.pipe(
    map((products) => !!products?.some(({ transferableUnits }) => transferableUnits > 0)),
  );
  readonly totalIssuingProductsAmount$ = this.issuingProducts$.pipe(
    map((products) => AmountHelper.sum((products ?? []).map((product) => product.transferableSavingAmount))),
  );
  /**
   * Counts the options, not the plans: two plans with 3 and 1 options give 4, and a failed load
   * gives 0.
   */
  readonly totalIssuingProductsOptionCount$ = this.issuingProducts$.pipe(
    map((products) => (products ?? []).flatMap(({ options }) => options).length),
  );
  /** After a new load that no longer offers what was chosen, or once a saved demand was opened in its place. */
  readonly isSelectionLost$ = this.store.state$.pipe(
    map(
      (state) =>
        state.initIssuingInvestmentOptionsDone &&
        (!state.issuingSelection || state.modifyInvestmentId !== null),
    ),
    distinctUntilChanged(),
  );
  /**
   * When the selection is cleared this stays silent instead of emitting null, so a subscriber
   * keeps the last product. `isSelectionLost$` is the stream that tells of the loss.
   */
  readonly issuingSelectedProduct$ = this.present((state) => state.issuingSelection?.product);
  readonly issuingSelectedOption$ = this.present((state) => state.issuingSelection?.option);
  readonly totalAmountToTransfer$ = this.issuingSelectedOption$.pipe(
    map((option) => option.transferableSavingAmount),
  );

  readonly receivingStatus$ = this.present((state): PageLoadStatus => {
    // Both: the savings may have been outdated since they were chosen.
    if (state.initReceivingInvestmentOptionsDone && state.initIssuingInvestmentOptionsDone) return 'ready';
    // Reached only when one of the two flags is false, so a failure mark cannot hide data that is
    // all there. With just the savings outdated and no failure marked, the status goes back to
    // 'loading'.
    return state.receivingLoadFailed ? 'failed' : 'loading';
  });
  readonly groupedReceivingProducts$ = this.loaded('initReceivingInvestmentOptionsDone', 'receivingProducts');
  /**
   * Joins the groups in their order: [[a, b], [c]] becomes [a, b, c].
   */
  readonly receivingProducts$ = this.groupedReceivingProducts$.pipe(map((groups) => groups.flat()));
  readonly totalEntered$ = this.receivingProducts$.pipe(map(totalOf));
  readonly placeProduct$ = this.present((state) => state.placeProduct);
  readonly placeContextUnit$ = this.present((state) => state.selectedUnit);
  /** All there is to place, in the selected unit. */
  readonly placeMaxValue$ = this.present(maximumOf);

  /**
   * A plan needs both a deductibility type and an amount above zero: of two deductible plans with
   * 0 and 200, only the second stays. An empty result is still emitted, so the streams mapped from
   * it are recomputed when the last amount is removed.
   */
  readonly placeProductsWithAmountAndDeductibility$ = this.receivingProducts$.pipe(
    map((products) =>
      products.filter((one) => one.frenchTaxFreeOpportunityTypes.length > 0 && one.value > 0),
    ),
  );
  readonly haveMadelinLawDeductibility$ = this.placeProductsWithAmountAndDeductibility$.pipe(
    map((products) => products.some((one) => one.frenchTaxFreeOpportunityTypes.includes('MADELIN_LAW'))),
  );
  readonly totalEnteredWithDeductibility$ = this.placeProductsWithAmountAndDeductibility$.pipe(map(totalOf));
  readonly selectedTaxDeductibility$ = this.present((state) => state.selectedTaxDeductibility);

  readonly globalEmployerContribution$ = this.loaded(
    'initGlobalEmployerContribution',
    'globalEmployerContribution',
  );
  readonly hasComputedEmployerContribution$ = this.store.select('hasComputedEmployerContribution');

  readonly investments$ = this.loaded('initInvestmentsDone', 'investments');
  /**
   * A failure has a mark of its own here, whereas `issuingStatus$` infers it from products that
   * are missing after the load.
   */
  readonly investmentsStatus$ = this.present((state): PageLoadStatus => {
    if (state.initInvestmentsDone) return 'ready';
    return state.investmentsLoadFailed ? 'failed' : 'loading';
  });
  readonly relockingInvestmentResponse$ = this.present((state) => state.relockingInvestmentResponse);
  /**
   * The comparison is strict: only null means that no saved demand is open.
   */
  readonly modifyMode$ = this.present((state) => state.modifyInvestmentId !== null);
  /** Keeps a deleted demand as its last value, for the recap that still shows it. */
  readonly modifyInvestment$ = this.present((state) =>
    state.investments.find(({ id }) => id === state.modifyInvestmentId),
  );
  readonly showDeletionAlert$ = this.store.select('showDeletionAlert');
  /** Null before the first deletion. */
  readonly deletionDate$ = this.store.select('deletionDate');
  /**
   * Comes from the slice, not from the legacy store, and is null while a simulation is awaited.
   */
  readonly timeline$ = this.slice.select(reblockingFeature.selectTimeline);

  /**
   * The comparison stands before the filter so that it sees the flag fall and rise. If the flag
   * goes true, false, true while the field keeps the same list, the list is emitted twice; with
   * the filter first, the second emission would be lost. Fields are compared by reference, so a
   * list changed in place goes unnoticed.
   */
  private loaded<K extends keyof LegacyStoreState>(flag: Flag, field: K): Observable<LegacyStoreState[K]> {
    return this.store.state$.pipe(
      distinctUntilChanged((a, b) => a[flag] === b[flag] && a[field] === b[field]),
      filter((state) => state[flag]),
      map((state) => state[field]),
    );
  }

  /**
   * Only null and undefined are dropped; 0, false and an empty string pass. As the filter comes
   * before the comparison, A, null, A emits A once. `read` should return a value held in the state
   * or a primitive: an object built on each call would be emitted at each state change.
   */
  private present<T>(read: (state: LegacyStoreState) => T | null | undefined): Observable<T> {
    return this.store.state$.pipe(
      map(read),
      filter((value) => value !== null && value !== undefined),
      distinctUntilChanged(),
    );
  }
}
