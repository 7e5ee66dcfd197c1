/*
 * Holds the reblocking flow in one state object and runs the calls that fill it. Savings are
 * loaded first, a chosen option then allows its receiving plans to load, and the figures typed on
 * those plans feed the contribution simulations and the final demand. Opening a saved demand fills
 * the same fields from that demand instead. Done flags and kept subscriptions prevent repeated
 * loads, and a change of option or demand cancels calls about the former receiving side. Some
 * changes are also dispatched to the slice, where the timeline effects pick them up.
 */
import { inject, Injectable } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  defer,
  map,
  merge,
  type MonoTypeOperatorFunction,
  type Observable,
  of,
  Subject,
  type Subscription,
  takeUntil,
  tap,
} from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { InvestmentService } from '@core/api/services/investment-service';
import { TransferService } from '@core/api/services/transfer-service';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { EmployerContributionComputation, EmployerContributionSimulation } from '@core/models/payment';
import type { TaxDeductibility } from '@core/models/payment-values';
import type { TransferRecord } from '@core/models/transfer';
import { fresh } from '@core/store/held';
import { injectStore } from '@core/store/inject-store';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { isTransferClosed } from '../../builders/is-transfer-closed';
import { ReblockingInvestmentFactory } from '../builders/reblocking-investment-factory';
import { ReblockingIssuingFactory } from '../builders/reblocking-issuing-factory';
import { withFiguresOf, withValues } from '../builders/reblocking-products';
import { ceilingOf, ReblockingReceivingFactory } from '../builders/reblocking-receiving-factory';
import {
  REBLOCKING_ORIGIN,
  type ReblockingReceivingProductVM,
  type ReblockingUnitVM,
} from '../models/reblocking';
import { findIssuingSelection, renewSelection } from './issuing-selection';
import {
  INITIAL_STATE,
  type LegacyStoreState,
  NO_RECEIVING_SIDE,
  OUTDATED_RECEIVING_SIDE,
} from './legacy-store-state';
import { ReblockingEffects } from './reblocking-effects';
import { ReblockingActions, reblockingFeature } from './reblocking-slice';

/**
 * Picks the amounts that matter for the status: one for each product family, or the single mutual
 * amount. Any other status, like a null simulation, finds no entry and gives false. A mutual
 * amount of 0.5 gives true, and 0 gives false.
 */
function givesContribution(simulation: EmployerContributionSimulation | null): boolean {
  const amounts = {
    PRODUCT_CONTRIBUTION: simulation?.simulationProductFamilies?.map(({ amount }) => amount),
    MUTUAL_CONTRIBUTION: [simulation?.mutualContributionAmount],
  }[simulation?.status ?? ''];
  return !!amounts?.some((amount) => (amount?.value ?? 0) > 0);
}

/**
 * A load that never started is undefined and so not under way. One that completed, failed or was
 * cancelled is closed, which lets the next call start again.
 */
const isUnderWay = (load?: Subscription): boolean => load?.closed === false;

/** The state of the reblocking flow and its calls. Operations that return a stream do nothing until it is subscribed. */
@Injectable({ providedIn: 'root' })
export class LegacyStore extends ObservableStore<LegacyStoreState> {
  private readonly transfers = inject(TransferService);
  private readonly payments = inject(InvestmentService);
  private readonly user = inject(UserProvider);
  private readonly issuingFactory = inject(ReblockingIssuingFactory);
  private readonly receivingFactory = inject(ReblockingReceivingFactory);
  private readonly investmentFactory = inject(ReblockingInvestmentFactory);
  private readonly slice = injectStore(reblockingFeature, ReblockingEffects);

  /** Ends the calls about a receiving side that is no longer the current one. */
  private readonly receivingSideDropped$ = new Subject<void>();
  private readonly savingsOutdated$ = injectOutdated('reblockable savings');
  private readonly plansOutdated$ = injectOutdated('receiving plans');
  /**
   * The subscriptions are kept so that a second call during a load starts nothing.
   */
  private issuingLoad?: Subscription;
  private investmentsLoad?: Subscription;
  private receivingLoad?: Subscription;

  constructor() {
    super(INITIAL_STATE);
    // Clears only the flag: the products already loaded stay in the state until the next load
    // answers.
    this.savingsOutdated$.subscribe(() => this.patchState({ initIssuingInvestmentOptionsDone: false }));
    this.plansOutdated$.subscribe(() => {
      // While a saved demand is open, the receiving products are its own, and clearing the flags
      // would let a load of plans replace them.
      if (!this.state.modifyInvestmentId) this.patchState(OUTDATED_RECEIVING_SIDE);
    });
  }

  /** Asks again after a failure, unless reblocking is closed to the employee. */
  initRelockableIssuingInvestmentOptions(): void {
    const { initIssuingInvestmentOptionsDone: isDone, issuingProducts, additionalInformation } = this.state;
    // A finished load is final if it brought products or found transfers closed. Null products for
    // another reason fall through and are asked for again.
    if (isDone && (issuingProducts || additionalInformation?.transferNotAvailable)) return;
    if (isUnderWay(this.issuingLoad)) return;
    this.patchState({ initIssuingInvestmentOptionsDone: false });
    this.issuingLoad = fresh(
      () => this.transfers.getRelockableIssuingInvestmentOptions(this.user.requireEmployeeId()),
      this.savingsOutdated$,
    )
      .pipe(
        map((answer) => ({
          issuingProducts: this.issuingFactory.buildIssuingProductVmList(answer),
          additionalInformation: {
            disvestmentFirstInFirstOut: answer.additionalInformation?.disvestmentType === 'FIFO',
            transferNotAvailable: false,
          },
        })),
        tap(({ issuingProducts }) =>
          this.slice.dispatch(ReblockingActions.updateIssuingProducts({ issuingProducts })),
        ),
        reportBugs,
        catchError((failure: unknown) =>
          of({
            issuingProducts: null,
            additionalInformation: {
              disvestmentFirstInFirstOut: null,
              transferNotAvailable: isTransferClosed(failure),
            },
          }),
        ),
      )
      .subscribe((outcome) => {
        // The outcome is merged first, because renewSelection has to compare the new products with
        // the selection and figures as they are now, not as they were when the load began. Its
        // changes are spread last so that they win.
        const state = { ...this.state, ...outcome, initIssuingInvestmentOptionsDone: true };
        this.setState({ ...state, ...renewSelection(state) });
      });
  }

  /**
   * Selects the option and its first authorized unit, and leaves any open demand. An unknown id
   * empties both the selection and the unit. The plans and figures of the former option go as
   * well, even if the same option is chosen again.
   */
  updateSelectedIssuingItemById(fullId: string): void {
    const selection = findIssuingSelection(this.state.issuingProducts, fullId);
    const selectedIssuingOptions = selection?.option;
    this.slice.dispatch(ReblockingActions.updateSelectedIssuingOptions({ selectedIssuingOptions }));
    this.dropReceivingSide({
      issuingSelection: selection,
      selectedUnit: selection?.option.authorizedAllocationUnits[0] ?? null,
      selectedTaxDeductibility: null,
      modifyInvestmentId: null,
    });
  }

  initRelockableReceivingInvestmentOptions(): void {
    const { initReceivingInvestmentOptionsDone: isDone, issuingSelection } = this.state;
    // After a change of option the former load has already been closed by receivingSideDropped$,
    // so it does not hold back the load for the new one.
    if (isDone || !issuingSelection || isUnderWay(this.receivingLoad)) return;
    this.patchState({ receivingLoadFailed: false });
    this.receivingLoad = fresh(
      () =>
        this.transfers.getRelockableReceivingInvestmentOptions(
          this.user.requireEmployeeId(),
          issuingSelection.option.fullId,
        ),
      this.plansOutdated$,
    )
      .pipe(
        map((answer) => this.receivingFactory.buildReceivingProductVMList(answer)),
        reportBugs,
        takeUntil(this.receivingSideDropped$),
      )
      .subscribe({
        next: (plans) => {
          // The figures are read when the answer arrives, so amounts typed while the plans were
          // loading again are carried over too.
          const receivingProducts = withFiguresOf(this.state.receivingProducts, plans);
          this.slice.dispatch(ReblockingActions.updateReceivingProducts({ receivingProducts }));
          this.patchState({ receivingProducts, initReceivingInvestmentOptionsDone: true });
        },
        // The done flag stays false, so the next call asks again.
        error: () => this.patchState({ receivingLoadFailed: true }),
      });
  }

  /** Without a product, for all of them; without values, back to 0. */
  updateProductAmounts(product?: ReblockingReceivingProductVM, values: readonly number[] = []): void {
    this.patchState({
      receivingProducts: this.state.receivingProducts.map((group) =>
        group.map((one) => (product && one.id !== product.id ? one : withValues(one, values))),
      ),
    });
  }

  setSelectedUnit(selectedUnit: ReblockingUnitVM): void {
    this.patchState({ selectedUnit });
  }

  updateSelectedTaxDeductibility(selectedTaxDeductibility: TaxDeductibility): void {
    this.patchState({ selectedTaxDeductibility });
  }

  /** `force` settles it without a call, for an employee who has no contribution. */
  initGlobalEmployerContributionSimulation(
    force = false,
  ): Observable<EmployerContributionComputation | null> {
    return defer(() => {
      // Settling with null also sets the flag, so later calls without force send nothing until the
      // receiving side is dropped or outdated.
      if (force) return of(null).pipe(tap((none) => this.settleGlobalContribution(none)));
      const { issuingSelection, initGlobalEmployerContribution } = this.state;
      // Emits null without touching the state, when no option is selected or the simulation is
      // already settled.
      if (!issuingSelection || initGlobalEmployerContribution) return of(null);
      // The request concerns the whole transferable amount in euros, whatever has been typed or
      // whichever unit is selected. A failure is turned into null before it is settled, so it
      // counts as an answer without a contribution. A cancelled call settles nothing, and
      // defaultIfEmpty still gives its subscriber one null.
      return this.payments
        .postGlobalMatchingEmployerContributionSimulations(this.user.requireEmployeeId(), {
          origin: REBLOCKING_ORIGIN,
          investmentAmount: AmountHelper.initAmount('EUR', issuingSelection.option.transferableSavingAmount),
        })
        .pipe(
          catchError(() => of(null)),
          tap((simulation) => this.settleGlobalContribution(simulation)),
          // Its ceilings stand on the products.
          takeUntil(merge(this.receivingSideDropped$, this.plansOutdated$)),
          defaultIfEmpty(null),
        );
    });
  }

  initComputedEmployerContributionSimulation(): Observable<EmployerContributionSimulation | null> {
    return defer(() => {
      // Cleared before the checks, so the result of an earlier simulation does not stand when this
      // one is skipped or fails.
      this.patchState({ hasComputedEmployerContribution: false });
      const { receivingProducts, globalEmployerContribution: ceiling, ...state } = this.state;
      // There is nothing to ask before the global contribution is settled, while a saved demand is
      // open, or when the factory builds no body from the placed products.
      const body =
        state.initGlobalEmployerContribution &&
        !state.modifyInvestmentId &&
        this.receivingFactory.buildPostComputedEmployerContributionSimulation(receivingProducts, ceiling);
      if (!body) return of(null);
      return this.payments.postEmployerContribution(this.user.requireEmployeeId(), body).pipe(
        catchError(() => of(null)),
        tap((answer) => this.patchState({ hasComputedEmployerContribution: givesContribution(answer) })),
      );
    });
  }

  /** Any 2xx is a success. When its body tells nothing, the list of demands is asked for again. */
  postRelockingInvestment(): Observable<TransferRecord | null> {
    // The demand is built from the state at the moment of subscription.
    return defer(() => {
      const {
        issuingSelection: from,
        receivingProducts,
        selectedTaxDeductibility,
        selectedUnit,
      } = this.state;
      const body = this.investmentFactory.buildPostInvestmentVm(
        from?.product,
        from?.option,
        receivingProducts,
        selectedTaxDeductibility,
        selectedUnit,
      );
      // Thrown inside defer, this reaches the subscriber as an error of the stream, and no request
      // is sent.
      if (!body) throw new Error('Nothing is placed in this reblocking');
      return this.transfers.postRelockingInvestment(this.user.requireEmployeeId(), body);
    }).pipe(
      acceptUnreadableAnswer,
      tap((answer) => {
        const demand = this.readDemand(answer);
        if (demand) {
          // The response needs a deadline, so a date is created when the demand has none.
          const deadline = demand.deadlineDate ?? DateHelper.createDate();
          // The new demand goes in front of those known. The done flag is left as it was, so a
          // list that was never loaded is still loaded on the next visit.
          this.patchState({
            investments: [demand, ...this.state.investments],
            relockingInvestmentResponse: { id: demand.id, deadline },
          });
        } else this.patchState({ relockingInvestmentResponse: null, initInvestmentsDone: false });
      }),
      this.outdateInvestmentsOnFailure(),
    );
  }

  initRelockingInvestments(): void {
    // Both a loaded list and a running load make this call do nothing; a failed load does not,
    // since it leaves the done flag false.
    if (this.state.initInvestmentsDone || isUnderWay(this.investmentsLoad)) return;
    this.patchState({ investmentsLoadFailed: false });
    this.investmentsLoad = fresh(
      () => this.transfers.getRelockingInvestments(this.user.requireEmployeeId()),
      this.savingsOutdated$,
    )
      .pipe(
        map((answer) => this.investmentFactory.buildInvestmentVmList(answer)),
        reportBugs,
      )
      .subscribe({
        next: (investments) => this.patchState({ investments, initInvestmentsDone: true }),
        error: () => this.patchState({ investmentsLoadFailed: true }),
      });
  }

  /** Opens the demand at that link; null when it cannot be read. */
  loadRelockingInvestment(href: string): Observable<TransferRecord | null> {
    return defer(() => this.transfers.getRelockingInvestment({ href })).pipe(
      catchError(() => of(null)),
      map((record) => {
        const demand = this.readDemand(record);
        if (!demand) return null;
        // A list load still running would overwrite the single demand set below when it answers,
        // so it is ended first.
        this.investmentsLoad?.unsubscribe();
        // This must come before updateModifyInvestmentById, which searches the investments by id.
        // The flag is false because one demand is not the full list: with a and b listed, opening
        // b leaves only b until the list is loaded again.
        this.patchState({ investments: [demand], initInvestmentsDone: false });
        this.updateModifyInvestmentById(demand.id);
        return record;
      }),
    );
  }

  /**
   * Shows a saved demand by copying its product, plans and unit into the fields that a new demand
   * uses. An id that is not in the list leaves the saved demand and marks the plans as not loaded.
   */
  updateModifyInvestmentById(id: string): void {
    const investment = this.state.investments.find((demand) => demand.id === id);
    if (investment) {
      const product = investment.issuingProduct;
      const option = product?.options[0];
      // Cancels calls about the former option, then puts the demand's own products in place. The
      // receiving side is marked as done so that no load of plans replaces them.
      this.dropReceivingSide({
        modifyInvestmentId: id,
        issuingSelection: product && option ? { product, option } : null,
        receivingProducts: investment.receivingProducts,
        selectedUnit: { unit: investment.contextUnit ?? ContextUnit.EUR, decimalPlaces: 0 },
        initReceivingInvestmentOptionsDone: true,
      });
    } else {
      this.patchState({
        modifyInvestmentId: null,
        initGlobalEmployerContribution: false,
        initReceivingInvestmentOptionsDone: false,
      });
    }
    // Dispatched in both cases: it ends a running timeline simulation, and with an investment it
    // also brings up the timeline saved with it.
    this.slice.dispatch(ReblockingActions.selectInvestment({ investment }));
  }

  deleteCurrentReblockingInvestment(): Observable<unknown> {
    return defer(() => {
      // The id is fixed before the call, because another demand may be open by the time the answer
      // arrives.
      const id = this.state.modifyInvestmentId;
      if (!id) return of(null);
      return this.transfers.deleteRelockingInvestment(this.user.requireEmployeeId(), id).pipe(
        acceptDeletion,
        tap(() => {
          this.patchState({
            investments: this.state.investments.filter((demand) => demand.id !== id),
            showDeletionAlert: true,
            deletionDate: DateHelper.createDate(),
          });
          // The employee may have gone back and opened another demand meanwhile.
          if (this.state.modifyInvestmentId !== id) return;
          this.patchState({ modifyInvestmentId: null });
          this.slice.dispatch(ReblockingActions.selectInvestment({}));
        }),
        this.outdateInvestmentsOnFailure(),
      );
    });
  }

  /** The keeper may have taken the write all the same. */
  private outdateInvestmentsOnFailure<T>(): MonoTypeOperatorFunction<T> {
    // tap only watches, so the error still reaches the subscriber. Clearing the flag makes the
    // next visit load the list again and show what really became of the demand.
    return tap({ error: () => this.patchState({ initInvestmentsDone: false }) });
  }

  /**
   * Cancels before it patches, so no late answer about the former side can write into the new
   * state. The changes are spread last and can override the emptied fields, as an opened demand
   * does with its products.
   */
  private dropReceivingSide(changes?: Partial<LegacyStoreState>): void {
    this.receivingSideDropped$.next();
    this.patchState({ ...NO_RECEIVING_SIDE, ...changes });
  }

  /**
   * Runs for every outcome, null included. A MUTUAL_CONTRIBUTION ceiling is kept once in the
   * state; for any other type that field is null, and the factory works the simulation into the
   * products instead.
   */
  private settleGlobalContribution(simulation: EmployerContributionComputation | null): void {
    this.patchState({
      initGlobalEmployerContribution: true,
      globalEmployerContribution:
        simulation?.ceilingType === 'MUTUAL_CONTRIBUTION' ? ceilingOf(simulation, 'MUTUAL') : null,
      receivingProducts: this.receivingFactory.aggregateReceivingProductVMListWithEmployerContribution(
        simulation,
        this.state.receivingProducts,
      ),
    });
  }

  /**
   * Gives null for a missing record, for one without an id and for one the factory cannot build.
   * After a post, this keeps an unreadable body from turning a sent demand into an error.
   */
  private readDemand(record: TransferRecord | null) {
    try {
      return record?.id ? this.investmentFactory.buildInvestmentVm(record) : null;
    } catch {
      return null;
    }
  }
}
