/*
 * Keeps a simulation of the edited plan up to date and checks the plan against its objective.
 * Edits become simulation requests, which wait for the total of the savings when the state lacks
 * it and reach the API at a limited pace. A simulation travels with a key made from the project it
 * was asked for, and a held one is reused only while that key matches. The check uses the held
 * simulation or runs its own, then asks for an adjustment, converts an annuity or declares the
 * objective validated.
 */
import { inject } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import {
  asyncScheduler,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  startWith,
  switchMap,
  takeUntil,
  throttleTime,
} from 'rxjs';
import { ActionPlanFactory } from '../builders/action-plan-factory';
import { objectiveAmountOf, projectedAmountOf, simulationKeyOf } from '../models/objective';
import type { ActionPlanSimulationVM, ActionPlanVM } from '../models/retirement-plan';
import { injectEffectTools, required } from './effect-tools';
import { RetirementPlanningActions as Plan } from './retirement-planning-actions';

/** At most one live simulation in this many milliseconds. */
const SIMULATION_INTERVAL = 1500;

/**
 * Needs an injection context, which NgRx provides when it evaluates the default parameter of a
 * functional effect. It adds the factory and the two simulation helpers to the common tools.
 */
function injectPlanTools() {
  const tools = injectEffectTools();
  const { api, request, state } = tools;
  const factory = inject(ActionPlanFactory);
  return {
    ...tools,
    factory,
    /** The simulation of the plan and the age as they are now, if that one is held. */
    currentSimulation: (): ActionPlanSimulationVM | null => {
      // A different key means that the project has changed since the simulation was asked for, so
      // the held result is treated as absent.
      const { actionPlanSimulation, actionPlanSimulationKey, currentProject } = state();
      return actionPlanSimulationKey === simulationKeyOf(currentProject) ? actionPlanSimulation : null;
    },
    simulate: (savingAmount: number) =>
      request((id) => {
        // `request` runs this on subscription, so body and key come from the same state. The key
        // is taken before the call: if the plan changes while the answer is under way, the success
        // carries the old key and does not pass for a simulation of the new plan.
        const { currentProject } = state();
        const { actionPlan, pensionSimulation } = currentProject ?? {};
        const key = simulationKeyOf(currentProject);
        return api
          .postActionPlanSimulations(
            id,
            factory.buildActionPlanSimulationRequest(actionPlan, pensionSimulation, savingAmount),
          )
          .pipe(
            map((answer) => factory.buildActionPlanSimulationVM(answer)),
            required('simulation'),
            map((simulation) => Plan.actionPlanSimulationGenerationSuccess({ simulation, key })),
          );
      }),
  };
}

/**
 * NgRx runs the reducers before the effects, so `state()` already reflects the action that arrives
 * here. The toggle is in the list so that switching the simulation on asks for one without waiting
 * for an edit.
 */
export const followPlanChanges = createEffect(
  ({ actions$, state } = injectEffectTools()) =>
    actions$.pipe(
      ofType(
        Plan.toggleActionPlanSimulation,
        Plan.storeActionPlanCapitalObjective,
        Plan.storeActionPlanLifeAnnuityObjective,
        Plan.storeActionPlanEvolutionRate,
        Plan.storeUnallocableSaving,
        Plan.createOrUpdatePlannedPayment,
      ),
      filter(() => state().actionPlanSimulationEnabled),
      map(() => Plan.generateActionPlanSimulation()),
    ),
  { functional: true },
);

/**
 * Fetches the total only while the state has none. `exhaustMap` ignores further requests during a
 * load, so a burst of edits costs one call. As long as the amount stays null, a later request
 * tries again.
 */
export const loadSavingAmount = createEffect(
  ({ actions$, noticeFailure, savingAmount$, state } = injectPlanTools()) =>
    actions$.pipe(
      ofType(Plan.generateActionPlanSimulation),
      filter(() => state().actionPlanSimulationEnabled && state().currentSavingAmount === null),
      exhaustMap(() =>
        savingAmount$.pipe(
          map((amount) => Plan.actionPlanSimulationSavingAmountLoadSuccess({ amount })),
          noticeFailure(Plan.actionPlanSimulationFailure()),
        ),
      ),
    ),
  { functional: true },
);

/** The simulation asked for last counts. The objective check asks for its own, and drops what is waiting here. */
export const simulateActionPlan = createEffect(
  ({ actions$, currentSimulation, noticeFailure, simulate, state } = injectPlanTools()) => {
    // A request made before the savings are known is dropped by the null filter, and the load
    // success takes its place; a total of 0 passes. With edits at 0, 400 and 900 ms, the throttle
    // lets one through at 0 and one at 1500 ms, which reads the plan as it is by then. `switchMap`
    // cancels the first call if it is still running, and nothing is sent when the held simulation
    // already fits.
    const simulations$ = actions$.pipe(
      ofType(Plan.generateActionPlanSimulation, Plan.actionPlanSimulationSavingAmountLoadSuccess),
      filter(() => state().actionPlanSimulationEnabled && !!state().currentProject?.actionPlan),
      map(() => state().currentSavingAmount),
      filter((savingAmount) => savingAmount !== null),
      throttleTime(SIMULATION_INTERVAL, asyncScheduler, { leading: true, trailing: true }),
      switchMap((savingAmount) =>
        currentSimulation()
          ? EMPTY
          : simulate(savingAmount).pipe(noticeFailure(Plan.actionPlanSimulationFailure())),
      ),
    );
    // `startWith` opens the chain before any check has been made. On a check, `switchMap`
    // unsubscribes from the old chain, which cancels a running call as well as a throttled one,
    // and starts a new chain with a fresh interval.
    return actions$.pipe(
      ofType(Plan.verifyActionPlanObjective),
      startWith(null),
      switchMap(() => simulations$),
    );
  },
  { functional: true },
);

/**
 * Decides what follows once the employee's plan is to be checked. `exhaustMap` ignores repeated
 * checks until the running one has ended, so one check leads to one outcome.
 */
export const verifyObjective = createEffect(
  (
    {
      actions$,
      currentSimulation,
      factory,
      noticeFailure,
      savingAmount$,
      simulate,
      state,
      underOverlay,
    } = injectPlanTools(),
  ) => {
    const compare = (plan: ActionPlanVM, simulation: ActionPlanSimulationVM): Action => {
      // A missing objective counts as 0. The comparison is exact in both directions: an objective
      // of 500 asks for an adjustment when 498 is projected, and also when 510 is.
      const objective = objectiveAmountOf(plan) ?? 0;
      const projected = projectedAmountOf(plan, simulation);
      if (objective !== projected)
        return Plan.confirmActionPlanObjectiveAdjustment({
          adjustmentRequest: factory.buildObjectiveAdjustmentRequest(plan.type, objective, projected),
        });
      // An annuity is not validated here yet: `convertLifeAnnuity` emits that action itself once
      // the goal capital is known.
      return plan.type === 'LIFE_ANNUITY'
        ? Plan.convertLifeAnnuityToGoalCapital()
        : Plan.actionPlanObjectiveValidated();
    };
    const simulateAndCompare = (plan: ActionPlanVM): Observable<Action> => {
      // Remembered before the load, because only a total that was fetched here has to be passed on
      // to the state. A held 0 is used as it is; null alone triggers the load.
      const held = state().currentSavingAmount;
      return (held === null ? savingAmount$ : of(held)).pipe(
        switchMap((amount) => simulate(amount).pipe(map((success) => ({ amount, success })))),
        underOverlay(),
        // The simulation first: the savings would otherwise ask for it again.
        mergeMap(({ amount, success }) => [
          success,
          ...(held === null ? [Plan.actionPlanSimulationSavingAmountLoadSuccess({ amount })] : []),
          compare(plan, success.simulation),
        ]),
        noticeFailure(Plan.actionPlanSimulationFailure()),
        // Its question must not wait for the next visit of the page.
        takeUntil(actions$.pipe(ofType(Plan.toggleActionPlanSimulation))),
      );
    };
    return actions$.pipe(
      ofType(Plan.verifyActionPlanObjective),
      exhaustMap(() => {
        const plan = state().currentProject?.actionPlan;
        // While an adjustment request is still in the state, a new check must not raise a second
        // one. A plan without a type has nothing to compare.
        if (!plan?.type || state().actionPlanObjectiveAdjustmentRequest) return EMPTY;
        const simulation = currentSimulation();
        return simulation ? of(compare(plan, simulation)) : simulateAndCompare(plan);
      }),
    );
  },
  { functional: true },
);

/** An annuity is committed together with the capital that it takes. */
export const convertLifeAnnuity = createEffect(
  ({ actions$, api, factory, noticeFailure, request, requests, state, underOverlay } = injectPlanTools()) =>
    actions$.pipe(
      ofType(Plan.convertLifeAnnuityToGoalCapital),
      exhaustMap(() => {
        // Read when the conversion starts, so the request is built from the plan and the pension
        // as they stand then.
        const { actionPlan, pensionSimulation } = state().currentProject ?? {};
        // An absent body fails in `required` before anything is sent and ends like a failed call.
        // On success the amount is emitted before the validation, so whoever reacts to the
        // validation finds the capital already handed to the store.
        return of(factory.buildGoalCapitalSimulationRequest(actionPlan, pensionSimulation)).pipe(
          required('annuity to convert'),
          switchMap((body) => request((id) => api.postGoalCapitalSimulations(id, body))),
          map(({ goalCapital }) => goalCapital.value),
          required('goal capital'),
          underOverlay(),
          mergeMap((amount) => [
            Plan.lifeAnnuityConversionSuccess({ amount }),
            Plan.actionPlanObjectiveValidated(),
          ]),
          noticeFailure(Plan.lifeAnnuityConversionFailure()),
          requests.pending(),
        );
      }),
    ),
  { functional: true },
);
