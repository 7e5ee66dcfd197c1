/*
 * Gives the pages one way into the retirement plan: state comes out through selectors, and
 * commands go in as actions. The work is done by the reducers and effects handed to `injectStore`.
 * Its results come back on two paths, as state through `select` and as events through `Actions`.
 * Commands with an outcome go through `ask`, which ties the dispatch to a success and a failure
 * event. The objective check uses both paths: a proposal appears in the state, the page passes it
 * to `confirmActionPlanObjectiveAdjustment`, and a validated objective is announced as an event.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { Decimal } from 'decimal.js';
import { distinctUntilChanged, filter, map, merge, type Observable, skipWhile } from 'rxjs';
import type {
  ActionPlanStatus,
  EvolutionRate,
  PaymentFrequency,
  PlannedPaymentType,
} from '@core/models/retirement-values';
import { injectStore } from '@core/store/inject-store';
import { outcomeOf } from '@core/store/outcome-of';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import type {
  CareerStatementVM,
  ObjectiveAdjustmentRequest,
  PensionSimulationVM,
  PlannedPaymentVM,
  RetirementProjectVM,
  SaverInformationVM,
} from '../models/retirement-plan';
import type {
  RetirementObjectiveType,
  RetirementPlanningStep,
  RetirementSimulationMode,
} from '../models/retirement-values';
import {
  ActionPlanValidationActions as Validation,
  CurrentProjectActions,
  RetirementPlanningActions as Plan,
  RetirementPlanningApiActions as Api,
} from './retirement-planning-actions';
import { RetirementPlanningEffects } from './retirement-planning-effects';
import { RetirementPlanningSelectors as Selectors } from './retirement-planning-selectors';
import { retirementPlanningFeature } from './retirement-planning-slice';

/**
 * The retirement plan. A command that returns a stream is cold: it starts when subscribed to, yields once when that
 * very call has succeeded, and completes without a value when it has failed.
 */
@Injectable({ providedIn: 'root' })
export class RetirementPlanningFacade {
  /**
   * The order of the fields matters: the streams below use `store` and `actions$` while they are
   * being initialised, and `ofProject` needs `currentProject$`.
   */
  private readonly store = injectStore(retirementPlanningFeature, RetirementPlanningEffects);
  private readonly actions$ = inject(Actions);
  private readonly dialogs = inject(DialogHelper);

  readonly currentProject$ = this.store.select(Selectors.selectCurrentProject);
  /**
   * Derived from the saved project, not from the edited one, so edits in `currentProject$` do not
   * reach it before they are saved.
   */
  readonly validatedProject$ = this.store.select(Selectors.selectValidatedProject);
  readonly currentProjectTracking$ = this.store.select(Selectors.selectCurrentProjectTracking);
  readonly savedProject$ = this.store.select(Selectors.selectSavedProject);

  readonly simulationMode$ = this.store.select(Selectors.selectSimulationMode);
  readonly careerStatement$ = this.store.select(Selectors.selectCareerStatement);
  readonly saver$ = this.ofProject('saver');
  readonly careerHistory$ = this.ofProject('careerHistory');
  readonly retirementSimulation$ = this.ofProject('retirementSimulation');
  readonly selectedPensionSimulation$ = this.ofProject('pensionSimulation');

  /** Silent until there is a plan, as is the validated one. */
  readonly actionPlan$ = this.store.select(Selectors.selectActionPlan).pipe(skipWhile((plan) => !plan));
  readonly actionPlanObjectiveAmount$ = this.store.select(Selectors.selectObjectiveAmount);
  readonly actionPlanObjectivePeriodicity$ = this.store.select(Selectors.selectObjectivePeriodicity);
  /**
   * The figure that belongs to the chosen rate, not its name such as `LOW`; undefined while none
   * is chosen.
   */
  readonly actionPlanEvolutionRate$ = this.store.select(Selectors.selectEvolutionRate);
  readonly actionPlanSimulation$ = this.store.select(Selectors.selectActionPlanSimulation);
  readonly isActionPlanSimulationCurrent$ = this.store.select(Selectors.selectIsSimulationCurrent);
  readonly hasActionPlanSimulationFailed$ = this.store.select(Selectors.selectHasActionPlanSimulationFailed);
  readonly isUnallocableSavingValid$ = this.store.select(Selectors.selectIsUnallocableValid);
  readonly latestEditedPlannedPayment$ = this.store.select(Selectors.selectLatestEditedPlannedPayment);
  readonly currentSavingAmount$ = this.store.select(Selectors.selectCurrentSavingAmount);
  /**
   * Kept in the state, so a page that subscribes late still gets an open request. The null that
   * follows its deletion is filtered out.
   */
  readonly actionPlanObjectiveAdjustmentRequest$ = this.store
    .select(Selectors.selectActionPlanObjectiveAdjustmentRequest)
    .pipe(filter((request) => request !== null));

  /**
   * `skipWhile` holds back only until the first validated plan. If that is later gone, the empty
   * value does come through.
   */
  readonly validatedActionPlan$ = this.store
    .select(Selectors.selectValidatedActionPlan)
    .pipe(skipWhile((plan) => !plan));
  readonly validatedActionPlanObjectiveAmount$ = this.store.select(Selectors.selectValidatedObjectiveAmount);
  readonly validatedActionPlanObjectivePeriodicity$ = this.store.select(
    Selectors.selectValidatedObjectivePeriodicity,
  );
  readonly validatedActionPlanEvolutionRate$ = this.store.select(Selectors.selectValidatedEvolutionRate);

  /**
   * Events are not replayed: a subscriber hears only those after its subscription. NgRx passes an
   * action on after the reducers have run, so the state is already up to date by then.
   */
  readonly currentProjectUpdateSuccess$ = this.on(Api.currentProjectUpdateSuccess);
  readonly currentProjectLoadFailure$ = this.on(Api.currentProjectLoadFailure);
  readonly pensionSimulationGenerationSuccess$ = this.on(Plan.pensionSimulationsGenerationSuccess);
  readonly lifeAnnuityConversionSuccess$ = this.on(Plan.lifeAnnuityConversionSuccess);
  readonly actionPlanNotificationsUpdateSuccess$ = this.on(Plan.actionPlanNotificationsUpdateSuccess);
  readonly actionPlanObjectiveValidated$ = this.on(Plan.actionPlanObjectiveValidated);

  /** The project as the keeper holds it, or null when there is none. Unlike the other commands, it fails silently. */
  loadCurrentProject(): Observable<RetirementProjectVM | null> {
    const found$ = this.actions$.pipe(
      ofType(Api.currentProjectLoadSuccess),
      map(({ project }) => project),
    );
    // Having no project is an answer and not a failure, so it yields null, while a failure
    // completes without a value.
    const notFound$ = this.on(Api.currentProjectNotFound).pipe(map(() => null));
    return this.ask(CurrentProjectActions.load(), merge(found$, notFound$), this.currentProjectLoadFailure$);
  }

  /**
   * Returns to the estimate from before, unless a save ended without an answer: the keeper may
   * then hold the new one, so it stays.
   */
  dropNewEstimate(): void {
    this.store.dispatch(CurrentProjectActions.dropNewEstimate());
  }

  /**
   * The result shows in `currentProjectTracking$`. An empty answer leaves an earlier follow-up in
   * place, and is reported only when there is none.
   */
  loadCurrentFollowUp(): void {
    this.store.dispatch(CurrentProjectActions.loadCurrentFollowUp());
  }

  /**
   * The request may start later than the subscription, because the plan includes the total of the
   * savings, which is fetched first when it is not known.
   */
  updateCurrentProject(step?: RetirementPlanningStep): Observable<void> {
    const failure$ = this.on(Api.currentProjectUpdateFailure);
    return this.ask(CurrentProjectActions.update({ step }), this.currentProjectUpdateSuccess$, failure$);
  }

  setSimulationMode(mode: RetirementSimulationMode): void {
    this.store.dispatch(Plan.storeSimulationMode({ mode }));
  }

  setSaverInformation(saverInformation: SaverInformationVM): void {
    this.store.dispatch(Plan.storeSaverInformation({ saverInformation }));
  }

  setCareerStatement(careerStatement: CareerStatementVM): void {
    this.store.dispatch(Plan.storeCareerStatement({ careerStatement }));
  }

  postQuickSimulation(): Observable<void> {
    return this.simulatePension(Plan.generatePensionSimulations());
  }

  /**
   * Uploads the stored statement and then simulates; the stream yields after the simulation, not
   * after the upload. The action carries no data, so `setCareerStatement` has to come first.
   */
  postSimulationWithCareerStatement(): Observable<void> {
    return this.simulatePension(Plan.uploadCareerStatement());
  }

  /**
   * Another age makes the held action plan simulation outdated.
   */
  setSelectedPensionSimulation(pensionSimulation: PensionSimulationVM | null): void {
    this.store.dispatch(Plan.storeSelectedPensionSimulation({ pensionSimulation }));
  }

  /**
   * The two kinds exclude each other: storing one removes the other and leaves the rest of the
   * plan. The first objective also creates the plan if there is none.
   */
  setActionPlanObjective(objectiveType: RetirementObjectiveType, amount: number): void {
    this.store.dispatch(
      objectiveType === 'CAPITAL_OUTFLOW'
        ? Plan.storeActionPlanCapitalObjective({ objectiveType, amount })
        : Plan.storeActionPlanLifeAnnuityObjective({ objectiveType, amount }),
    );
  }

  /** Validates the objective when it succeeds. */
  convertLifeAnnuity(): Observable<void> {
    const failure$ = this.on(Plan.lifeAnnuityConversionFailure);
    return this.ask(Plan.convertLifeAnnuityToGoalCapital(), this.lifeAnnuityConversionSuccess$, failure$);
  }

  setUnallocableSaving(amount?: number): void {
    this.store.dispatch(Plan.storeUnallocableSaving({ amount }));
  }

  /**
   * The verdict of the form alone. `isUnallocableSavingValid$` also compares the stored amount
   * with the savings, so true is not enough there.
   */
  setUnallocableSavingValidation(unallocableValid: boolean): void {
    this.store.dispatch(Validation.updateUnallocableValidationState({ unallocableValid }));
  }

  /**
   * Switching on fetches the savings if needed, then simulates if the plan or the age has changed
   * since the held simulation. Switching off cancels a running request and ends an objective
   * check.
   */
  toggleActionPlanSimulation(active: boolean): void {
    this.store.dispatch(Plan.toggleActionPlanSimulation({ active }));
  }

  /** Stores at once, and returns the payment as stored. `NO_ID` plans a new one. */
  createOrUpdateActionPlanFuturePayment(
    id: number,
    paymentType: PlannedPaymentType,
    amount: number | null | undefined,
    periodicity: PaymentFrequency,
  ): PlannedPaymentVM | null {
    this.store.dispatch(Plan.createOrUpdatePlannedPayment({ id, paymentType, amount, periodicity }));
    // The dispatch has already run the reducer, so the signal reads the new state. Without a plan
    // nothing is stored, and this is still the value from before.
    return this.store.selectSignal(Selectors.selectLatestEditedPlannedPayment)();
  }

  updateActionPlanValidation(id: number, valid: boolean): void {
    this.store.dispatch(Validation.pushFutureSavingValidationState({ id, valid }));
  }

  removeActionPlanFuturePayment(id: number): void {
    this.store.dispatch(Plan.deletePlannedPayment({ id }));
    // The verdict on a payment's form is kept apart from the plan, so it would outlive the payment
    // if it were not deleted too.
    this.store.dispatch(Validation.deleteFutureSavingValidationState({ id }));
  }

  setActionPlanEvolutionRate(evolutionRate: EvolutionRate): void {
    this.store.dispatch(Plan.storeActionPlanEvolutionRate({ evolutionRate }));
  }

  /**
   * Marks only the edited plan. `validatedProject$` follows once `updateCurrentProject` has saved
   * it.
   */
  setActionPlanStatus(status: ActionPlanStatus): void {
    this.store.dispatch(Plan.storeActionPlanStatus({ status }));
  }

  setActionPlanNotifications(hasSubscribed: boolean): void {
    this.store.dispatch(Plan.storeActionPlanNotifications({ hasSubscribed }));
  }

  /**
   * The action carries no value, so the choice has to be stored with `setActionPlanNotifications`
   * first.
   */
  updateActionPlanNotifications(): Observable<void> {
    const failure$ = this.on(Plan.actionPlanNotificationsUpdateFailure);
    return this.ask(
      Plan.updateActionPlanNotifications(),
      this.actionPlanNotificationsUpdateSuccess$,
      failure$,
    );
  }

  /** Ends in `actionPlanObjectiveValidated$`, in `actionPlanObjectiveAdjustmentRequest$`, or in a notice. */
  verifyActionPlanObjective(): void {
    // An outdated simulation, or savings that are not known, are fetched first under an overlay,
    // so the outcome may come later.
    this.store.dispatch(Plan.verifyActionPlanObjective());
  }

  /** Asks the employee, and validates the adjusted objective if they agree. */
  confirmActionPlanObjectiveAdjustment(request: ObjectiveAdjustmentRequest): void {
    this.dialogs.showConfirmDialog(request.dialogOptions).subscribe((isConfirmed) => {
      if (isConfirmed) this.adjustObjective(request);
      // Deleted after a refusal as well, so that no answered request stays open for the next
      // subscriber.
      this.store.dispatch(Plan.deleteActionPlanObjectiveAdjustmentRequest());
    });
  }

  private adjustObjective({ objectiveType, projectedAmount }: ObjectiveAdjustmentRequest): void {
    // Rounded down so that the objective does not exceed the projection: 812.3456 becomes 812.34.
    // `Decimal` works on the decimal digits, so 1.15 stays 1.15, where floating point could lose a
    // cent.
    const amount = new Decimal(projectedAmount).toDecimalPlaces(2, Decimal.ROUND_DOWN).toNumber();
    this.setActionPlanObjective(objectiveType, amount);
    // A capital is final once stored. An annuity still has to be converted, which validates it on
    // success, so a failed conversion leaves it unvalidated. The amount has to be stored before,
    // as the conversion sends it.
    if (objectiveType === 'CAPITAL_OUTFLOW') this.store.dispatch(Plan.actionPlanObjectiveValidated());
    else this.convertLifeAnnuity().subscribe();
  }

  private simulatePension(command: Action): Observable<void> {
    const failure$ = this.on(Plan.pensionSimulationsGenerationFailure);
    return this.ask(command, this.pensionSimulationGenerationSuccess$, failure$);
  }

  /**
   * The dispatch is passed as a function so that it runs on subscription. Dispatched right here,
   * the command would start without a subscriber, and a prompt outcome could be missed.
   */
  private ask<T>(command: Action, success$: Observable<T>, failure$: Observable<unknown>): Observable<T> {
    return outcomeOf(() => this.store.dispatch(command), success$, failure$);
  }

  /**
   * Drops the payload; a caller that needs it has to use `ofType` itself, as `loadCurrentProject`
   * does.
   */
  private on(event: ActionCreator): Observable<void> {
    return this.actions$.pipe(
      ofType(event),
      map(() => undefined),
    );
  }

  /**
   * Gives undefined while there is no project. Parts are compared by reference, so an edit that
   * leaves a part untouched does not emit it again.
   */
  private ofProject<K extends keyof RetirementProjectVM>(
    part: K,
  ): Observable<RetirementProjectVM[K] | undefined> {
    return this.currentProject$.pipe(
      map((project) => project?.[part]),
      distinctUntilChanged(),
    );
  }
}
