/*
 * Runs sequences of actions through the bare reducer, without store, effects or HTTP, and checks
 * the state that results. `after` folds the actions over the initial state, `load` brings in a
 * project made by `projectWith`, and `planOf` reads the edited plan. Together the tests fix how
 * edits stay apart from the saved project, how an objective and its payments change a plan, and
 * what a newly loaded project resets.
 */
import type { Action } from '@ngrx/store';
import type { ActionPlanStatus, PlannedPaymentType } from '@core/models/retirement-values';
import { ActionPlanVM, NO_ID, RetirementProjectVM } from '../models/retirement-plan';
import { retirementPlanningFeature, RetirementPlanningState } from './retirement-planning-slice';
import {
  ActionPlanValidationActions,
  RetirementPlanningActions,
  RetirementPlanningApiActions,
} from './retirement-planning-actions';

const { reducer } = retirementPlanningFeature;
/**
 * An action of an unknown type makes the reducer return its initial state, so `after()` without
 * arguments is that state.
 */
const after = (...actions: Action[]) => actions.reduce(reducer, reducer(undefined, { type: '' }));

const effortToSave = { savingAmount: 5000, plannedPayments: [], yearlyInvestment: 0 };
/**
 * Without a status the plan is one that nobody has saved or committed to. The rate is `HIGH`
 * because a new plan starts with `LOW`, so a test can see whether it was kept.
 */
const projectWith = (status?: ActionPlanStatus): RetirementProjectVM => ({
  pensionSimulation: {
    age: 64,
    pension: { amount: { value: 1800, currencyCode: 'EUR' }, periodicity: 'MONTHLY' },
  },
  actionPlan: { status, effortToSave, evolutionRate: 'HIGH' },
});
const load = (project: RetirementProjectVM) =>
  RetirementPlanningApiActions.currentProjectLoadSuccess({ project });
const planOf = (state: RetirementPlanningState): ActionPlanVM | null | undefined =>
  state.currentProject?.actionPlan;

it('keeps the plan that the employee has committed to apart from the one that they edit', () => {
  const edit = RetirementPlanningActions.storeActionPlanEvolutionRate({ evolutionRate: 'LOW' });
  const state = after(load(projectWith('VALIDATED')), edit);
  expect(state.savedProject).toEqual(projectWith('VALIDATED'));
  // The edit has also taken the status away: a changed plan is no longer the one committed to.
  // `toEqual` treats an undefined status like a missing one.
  expect(planOf(state)).toEqual({ effortToSave, evolutionRate: 'LOW' });
  // Loading replaces both copies, so the edit to `LOW` is gone.
  expect(reducer(state, load(projectWith('SAVED')))).toMatchObject({
    currentProject: projectWith('SAVED'),
    savedProject: projectWith('SAVED'),
  });
});

describe('an objective', () => {
  const capital = RetirementPlanningActions.storeActionPlanCapitalObjective({
    objectiveType: 'CAPITAL_OUTFLOW',
    amount: 90_000,
  });
  const annuity = RetirementPlanningActions.storeActionPlanLifeAnnuityObjective({
    objectiveType: 'LIFE_ANNUITY',
    amount: 800,
  });

  it('starts a plan', () => {
    // No project was loaded, so the objective alone has to create one, with an empty effort and
    // the rate `LOW`.
    expect(planOf(after(capital))).toEqual({
      type: 'CAPITAL_OUTFLOW',
      goalCapital: 90_000,
      effortToSave: { savingAmount: 0, plannedPayments: [], yearlyInvestment: 0 },
      evolutionRate: 'LOW',
    });
  });

  it('takes the place of the other kind and leaves the rest of the plan', () => {
    // The capital of 90,000 is gone, while the effort and the rate `HIGH` come from the loaded
    // project.
    expect(planOf(after(load(projectWith()), capital, annuity))).toEqual({
      type: 'LIFE_ANNUITY',
      goalLifeAnnuities: { amount: 800, periodicity: 'MONTHLY' },
      effortToSave,
      evolutionRate: 'HIGH',
    });
  });
});

it('keeps the chosen age when the pension is estimated again', () => {
  // Only the chosen age and the plan matter here, so the new saver information can stay empty.
  const estimate = RetirementPlanningActions.pensionSimulationsGenerationSuccess({
    saverInformation: {} as never,
    careerHistory: null,
  });
  expect(after(load(projectWith()), estimate).currentProject).toMatchObject({
    pensionSimulation: { age: 64 },
    actionPlan: { evolutionRate: 'HIGH' },
  });
});

describe('planned payments', () => {
  // Asks for `YEARLY` whatever the type, and without an amount unless one is given.
  const plan = (id: number, paymentType: PlannedPaymentType, amount?: number) =>
    RetirementPlanningActions.createOrUpdatePlannedPayment({
      id,
      paymentType,
      amount,
      periodicity: 'YEARLY',
    });
  const paymentsOf = (state: RetirementPlanningState) =>
    planOf(state)?.effortToSave?.plannedPayments.map(({ id, type, amount, isPeriodicityEditable }) => [
      id,
      type,
      amount.value,
      isPeriodicityEditable,
    ]);
  // With `NO_ID` the reducer assigns the ids itself: the first payment gets 0 and the second 1.
  const two = [
    load(projectWith()),
    plan(NO_ID, 'TIME_SAVING_ACCOUNT'),
    plan(NO_ID, 'RECURRING_VOLUNTARY_PAYMENT', 50),
  ];

  it('are added at the end and changed in their place', () => {
    const state = after(...two, plan(0, 'ADDITIONAL_INVESTMENT', 200));
    // Payment 0 keeps its place although its type and amount are new. Of the types used here, only
    // the recurring payment lets its periodicity be edited.
    expect(paymentsOf(state)).toEqual([
      [0, 'ADDITIONAL_INVESTMENT', 200, false],
      [1, 'RECURRING_VOLUNTARY_PAYMENT', 50, true],
    ]);
    // The latest edited payment is the one just changed, not the last in the list.
    expect(state.latestEditedPlannedPayment?.id).toBe(0);
  });

  it('never share an id', () => {
    const remove = RetirementPlanningActions.deletePlannedPayment({ id: 0 });
    // After payment 0 is deleted, only 1 is left. The new one gets 2: the length of the list would
    // give 1 a second time, and the freed 0 is not used again.
    expect(paymentsOf(after(...two, remove, plan(NO_ID, 'ADDITIONAL_INVESTMENT')))).toEqual([
      [1, 'RECURRING_VOLUNTARY_PAYMENT', 50, true],
      [2, 'ADDITIONAL_INVESTMENT', undefined, false],
    ]);
  });

  it('start the effort of a plan that came without one', () => {
    // This plan has an objective but no effort, so the first payment has to create the list that
    // it goes into.
    const project: RetirementProjectVM = { actionPlan: { type: 'CAPITAL_OUTFLOW', goalCapital: 90_000 } };
    expect(paymentsOf(after(load(project), plan(NO_ID, 'TIME_SAVING_ACCOUNT', 300)))).toEqual([
      [0, 'TIME_SAVING_ACCOUNT', 300, false],
    ]);
  });

  it('need a plan', () => {
    // Without a plan there is nowhere to put the payment, so the state stays equal to the initial
    // one.
    expect(after(plan(NO_ID, 'TIME_SAVING_ACCOUNT'))).toEqual(after());
  });

  it('are valid or not, each once, until another project takes their place', () => {
    const push = (id: number, valid: boolean) =>
      ActionPlanValidationActions.pushFutureSavingValidationState({ id, valid });
    const state = after(push(5, false), push(6, false), push(5, true));
    // The second verdict on 5 replaces the first and goes to the end, which is why 6 now comes
    // before it.
    expect(state.actionPlanFormValidation.futureSavingValid).toEqual([
      { id: 6, valid: false },
      { id: 5, valid: true },
    ]);
    // Ids are counted within a plan, so old verdicts could be taken for those of the new project's
    // payments.
    expect(reducer(state, load(projectWith())).actionPlanFormValidation.futureSavingValid).toEqual([]);
  });
});
