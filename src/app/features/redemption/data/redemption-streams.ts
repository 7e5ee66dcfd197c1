/*
 * Turns the one state object of the redemption pages into streams for them to read. Some pass a
 * field on as it stands, some stay silent until the field has a usable first value, and some are
 * computed from the whole state at each change. The computed counts lay the working copies over
 * the stored tree: the plan and the origin being edited replace their stored versions, so the
 * totals follow an edit before it is written back. The streams are built while the instance is
 * constructed, so an initialiser can use only the fields declared above it.
 */
import { inject } from '@angular/core';
import { isEqual, isNotNil } from 'es-toolkit';
import { combineLatest, distinctUntilChanged, map, type Observable } from 'rxjs';
import { startWhen } from '@core/store/start-when';
import { InProgressCompletableDemandViewModel } from '../builders/in-progress-completable-demand-view-model';
import type { RedemptionState } from '../models/redemption-state';
import {
  getAskedAmountForRedeemableSavings,
  getFilledOptionCountForCompartment,
  getFilledOptionCountForRedeemableSaving,
  getFilledOptionCountForRedeemableSavings,
} from '../rules/placement-rules';
import { askedSavingDataOf } from './asked-savings';
import { RedemptionStore } from './redemption-store';

/**
 * The streams of `RedemptionFacade`. Each emits only when its value has changed, and a changed record is a new
 * one, so they can feed signals. The records are the store's: write into a copy.
 */
export abstract class RedemptionStreams {
  /**
   * Must stay the first field: the stream initialisers below read it as soon as the object is
   * built.
   */
  protected readonly store = inject(RedemptionStore);
  private readonly completables = inject(InProgressCompletableDemandViewModel);

  // Entry and home

  readonly pageUnavailable$ = this.store.select('pageUnavailable').pipe(startWhen(Boolean));
  readonly blockinJaliosMessage$ = this.onceSet('blockingJaliosMessage');
  readonly redemptionRetraction$ = this.onceSet('retraction');
  readonly hasInProgressDemand$ = this.onceSet('hasInProgressDemand');
  readonly donutData$ = this.onceSet('redemptionHomeDonut');
  readonly redemptionHomeAlert$ = this.store.select('redemptionHomeAlert');
  readonly paymentMethods$ = this.store.select('paymentMethods');
  /**
   * Compares by content, so a later check that brings an equal answer in a new object does not
   * emit again.
   */
  readonly paymentMethodCheck$ = this.onceSet('paymentMethodCheck').pipe(
    distinctUntilChanged((a, b) => isEqual(a, b)),
  );

  // Choices

  readonly redemptionType$ = this.store.select('redemptionType');
  readonly redemptionInputMode$ = this.store.select('redemptionInputMode');
  readonly simplePlaceAmount$ = this.store.select('simplePlaceAmount');
  readonly excludeDeductibleVoluntaryPayments$ = this.store.select('excludeDeductibleVoluntaryPayments');
  readonly enableFloorValueManagement$ = this.store.select('enableFloorValue');

  // Savings and placement

  readonly redeemableSavingsAmounts$ = this.store.select('redeemableSavingsAmounts');
  /**
   * An empty list means that no savings have been evaluated yet, so nothing is emitted before the
   * first list with an entry. Later lists pass, also when empty.
   */
  readonly inputModesAvailable$ = this.store
    .select('inputModesAvailable')
    .pipe(startWhen((modes) => modes.length));
  readonly hasKvoSavings$ = this.store.select('hasKvoSavings');
  readonly hasInsurerSavings$ = this.store.select('hasInsurerSavings');
  readonly redeemableSavingData$ = this.store.select('redeemableSavingData');
  /** The tree as it would be sent: without the deductible payments while they are excluded. */
  readonly askedSavingData$ = combineLatest({
    redeemableSavingData: this.redeemableSavingData$,
    excludeDeductibleVoluntaryPayments: this.excludeDeductibleVoluntaryPayments$,
  }).pipe(map(askedSavingDataOf));
  readonly selectedRedeemableSaving$ = this.store.select('selectedRedeemableSaving');
  readonly selectedCompartment$ = this.store.select('selectedCompartment');

  readonly detailedPlaceAmount$ = this.derive(detailedAmountOf);
  /**
   * Follows the input mode as well as the amounts: a change of mode alone can change the value.
   */
  readonly currentModeAmount$ = this.derive(currentAmountOf);

  readonly filledOptionCountForRedeemableSavings$ = this.derive((state) => countInTree(state));
  /** Counts the working copy of the selected plan in place of the stored one. */
  readonly filledOptionCountForCompartments$ = this.derive((state) => countWithSelectedPlan(state));
  /** Also counts the selected origin in place of the working copy's. */
  readonly filledOptionCountForOptions$ = this.derive((state) => {
    // Needs both a selected origin and a selected plan, otherwise the result is `undefined`. The
    // test is for nil and not for falsy, because 0 filled options elsewhere is a valid count.
    // Example: the other plans have 2 filled options, the working copy has 3 outside this origin,
    // and the selected origin has 2, which gives 2 + 3 + 2 = 7.
    const origin = state.selectedCompartment;
    const others = origin && countWithSelectedPlan(state, [origin.id]);
    return origin && isNotNil(others) ? others + getFilledOptionCountForCompartment(origin) : undefined;
  });

  // Early release

  readonly redemptionEarlyReleaseFamilies$ = this.store.select('redemptionEarlyReleaseFamilies');
  readonly selectedEarlyReleaseFamily$ = this.onceSet('selectedRedemptionEarlyReleaseFamily');
  readonly selectedEarlyRelease$ = this.onceSet('selectedRedemptionEarlyRelease');
  /**
   * Setting a case clears this field, so a subscriber that has already received a date must also
   * cope with `undefined`.
   */
  readonly earlyReleaseDateOfEvent$ = this.onceSet('earlyReleaseDateOfEvent');
  readonly earlyReleasePersonalContribution$ = this.onceSet('earlyReleasePersonalContribution');
  /**
   * An empty list counts as set. Setting a case empties the field, and the models follow when
   * their own load ends.
   */
  readonly attestationDocuments$ = this.onceSet('attestationDocuments');
  readonly uploadedDocuments$ = this.store.select('documents');
  readonly otherName$ = this.onceSet('otherName');

  // Recap

  readonly timelineRecapDatas$ = this.onceSet('timelineRecapDatas');
  readonly taxExemptionAvailable$ = this.store.select('taxExemptionAvailable');
  readonly socialSecurityNumberRequired$ = this.store.select('socialSecurityNumberRequired');
  /**
   * False unless the chosen case asks for a contribution and one above zero was entered; a
   * contribution of 0 counts as none.
   */
  readonly isRedemptionEligibleSavingsPersonalContributionWarningDisplayed$ = this.derive((state) => {
    const contribution = state.earlyReleasePersonalContribution;
    if (!state.selectedRedemptionEarlyRelease?.providePersonalContribution || !contribution) return false;
    // Strictly below: a contribution of 5000 warns for an amount of 8000, but not for one of 5000.
    // A missing amount counts as 0, so it never warns.
    return contribution < (currentAmountOf(state) ?? 0);
  });

  // Follow-up

  readonly inProgressDemand$ = this.store.select('inProgressDemand');
  readonly timelineDatas$ = this.onceSet('timelineDatas');
  readonly inProgressDemandToBeCompleted$ = this.store
    .select('inProgressDemandToBeCompleted')
    .pipe(startWhen(Boolean));
  readonly inProgressCompletableDemand$ = this.store.select('inProgressCompletableDemand');
  /**
   * Built again when either the demand or the families change, so it does not matter which of the
   * two loads ends first.
   */
  readonly inProgressCompletableDemandWithEarlyReleaseItem$ = combineLatest([
    this.inProgressCompletableDemand$,
    this.redemptionEarlyReleaseFamilies$,
  ]).pipe(
    map(([demand, families]) =>
      this.completables.buildInProgressCompletableDemandWithEarlyReleaseItem(demand, families),
    ),
  );
  readonly notReceivableDemand$ = this.onceSet('notReceivableDemand');
  readonly inProgressDemandAlertMessage$ = this.store.select('inProgressDemandAlertMessage');
  readonly investmentOptionIdsWithFloorValueToDelete$ = this.store.select(
    'investmentOptionIdsWithFloorValueToDelete',
  );
  readonly showMobileDeleteFloorValuesDialog$ = this.store.select('showMobileDeleteFloorValuesDialog');
  readonly showMobileDeleteRedemptionDemand$ = this.store.select('showMobileDeleteRedemptionDemand');

  /** Silent until the field is first set; `undefined` gets through afterwards. */
  private onceSet<K extends keyof RedemptionState>(field: K): Observable<RedemptionState[K]> {
    return this.store.select(field).pipe(startWhen(isNotNil));
  }

  private derive<T>(compute: (state: RedemptionState) => T): Observable<T> {
    // Values are compared with `===`, so `compute` should return a number, a boolean or a record
    // already held. One that builds a new object would emit at every change of the state.
    return this.store.state$.pipe(map(compute), distinctUntilChanged());
  }
}

function detailedAmountOf(state: RedemptionState): number | undefined {
  return getAskedAmountForRedeemableSavings(askedSavingDataOf(state)?.redeemableSavings);
}

/** Goes by the input mode: the entries of a detailed placement that was given up stay in the tree. */
function currentAmountOf(state: RedemptionState): number | undefined {
  // Example: with 300 placed in the tree and a simple amount of 500, the mode `QUALIFIED` gives
  // 300 and `PARTIAL` gives 500.
  return state.redemptionInputMode === 'QUALIFIED' ? detailedAmountOf(state) : state.simplePlaceAmount;
}

/**
 * Works on the tree as it would be sent, so what the exclusion of deductible payments takes out is
 * not counted.
 */
function countInTree(state: RedemptionState, excludedSavingIds?: string[]): number | undefined {
  return getFilledOptionCountForRedeemableSavings(
    askedSavingDataOf(state)?.redeemableSavings,
    excludedSavingIds,
  );
}

function countWithSelectedPlan(state: RedemptionState, excludedOriginIds?: string[]): number | undefined {
  const plan = state.selectedRedeemableSaving;
  // The stored version of the plan is left out by its id before the working copy is added, or its
  // options would count twice. Example: plan A has 2 filled options and plan B has 3; once the
  // working copy of B has 4, the result is 2 + 4 = 6. Without a selected plan it is `undefined`,
  // not 0.
  return (
    plan &&
    (countInTree(state, [plan.id]) ?? 0) + getFilledOptionCountForRedeemableSaving(plan, excludedOriginIds)
  );
}
