/*
 * Holds a retirement project in an NgRx slice while the employee builds it. `savedProject` is the
 * copy last loaded or saved, and `currentProject` is the draft. A load starts the draft from the
 * saved copy. Edits then pass through `patchProject` and `patchActionPlan`, which copy the objects
 * on the way down instead of changing them. The answer to a save touches the saved copy and leaves
 * the draft alone, so edits made in the meantime survive. Simulation results, form validity and
 * the pending adjustment request sit beside the project and are cleared whenever a draft begins.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { createPlannedPayment } from '../models/planned-payment';
import type {
  ActionPlanFormValidation,
  ActionPlanSimulationVM,
  ActionPlanVM,
  CareerStatementVM,
  EffortToSaveVM,
  ObjectiveAdjustmentRequest,
  PlannedPaymentVM,
  RetirementProjectTrackingVM,
  RetirementProjectVM,
} from '../models/retirement-plan';
import { Currency, type RetirementSimulationMode } from '../models/retirement-values';
import {
  ActionPlanValidationActions,
  CurrentProjectActions,
  RetirementPlanningActions,
  RetirementPlanningApiActions,
} from './retirement-planning-actions';

/**
 * After a load, `currentProject` and `savedProject` may be the very same object, and they go on
 * sharing nested parts after an edit. Writing into either one in place would therefore change
 * both.
 */
export interface RetirementPlanningState {
  /**
   * Null until a mode is stored; a new draft keeps it. `RetirementPlanningSteps.getSteps` treats
   * null like the quick simulation.
   */
  simulationMode: RetirementSimulationMode | null;
  /**
   * Kept outside the project, so beginning a draft does not clear it. The `fileId` is added once
   * the upload succeeds, and only if a statement is still held.
   */
  careerStatement: CareerStatementVM | null;
  /** What the pages edit and the keeper is sent. */
  currentProject: RetirementProjectVM | null;
  /** As the keeper holds it, by the last load or save; edits leave it alone. */
  savedProject: RetirementProjectVM | null;
  currentProjectTracking: RetirementProjectTrackingVM | null;
  /**
   * Turned on by a successful load; neither a save nor a new draft changes it.
   */
  hasOngoingRetirementProject: boolean;
  /** A page shows the outcome of every change. */
  actionPlanSimulationEnabled: boolean;
  /**
   * Stored together with its key. A failed request leaves the former result in place, so compare
   * the key with that of the current project before relying on it.
   */
  actionPlanSimulation: ActionPlanSimulationVM | null;
  /** The `simulationKeyOf` the project that it was asked for. */
  actionPlanSimulationKey: string | null;
  /** The last request for it, or for the savings that it needs, has failed. */
  hasActionPlanSimulationFailed: boolean;
  /**
   * The payment last created or updated, as the same object that the plan holds. A new draft
   * clears it; deleting a payment does not.
   */
  latestEditedPlannedPayment: PlannedPaymentVM | null;
  /**
   * Null when it has yet to be loaded, which is also the case after a new draft or a failed save.
   */
  currentSavingAmount: number | null;
  /** Waits for the employee's answer. */
  actionPlanObjectiveAdjustmentRequest: ObjectiveAdjustmentRequest | null;
  /**
   * Verdicts on payments are matched by payment id, so they mean something only for the draft in
   * which those ids were given.
   */
  actionPlanFormValidation: ActionPlanFormValidation;
}

/**
 * A form counts as valid until a page reports otherwise. `beginDraft` takes its reset value for
 * the validation from here too.
 */
const initialState: RetirementPlanningState = {
  simulationMode: null,
  careerStatement: null,
  currentProject: null,
  savedProject: null,
  currentProjectTracking: null,
  hasOngoingRetirementProject: false,
  actionPlanSimulationEnabled: false,
  actionPlanSimulation: null,
  actionPlanSimulationKey: null,
  hasActionPlanSimulationFailed: false,
  latestEditedPlannedPayment: null,
  currentSavingAmount: null,
  actionPlanObjectiveAdjustmentRequest: null,
  actionPlanFormValidation: { unallocableValid: true, futureSavingValid: [] },
};

/**
 * One shared object stands in for any missing effort, so its list must be copied and never pushed
 * to.
 */
const noEffort: EffortToSaveVM = { savingAmount: 0, plannedPayments: [], yearlyInvestment: 0 };
/**
 * Has no objective yet; `setObjective` puts one on top. `LOW` stands for 1.5 percent a year in
 * `SavingsEvolutionRates`.
 */
const newActionPlan: ActionPlanVM = { effortToSave: noEffort, evolutionRate: 'LOW' };

/** The employee edits a copy of the saved project. It begins here alone, so that nothing of an earlier one is left. */
const beginDraft = (
  state: RetirementPlanningState,
  savedProject: RetirementProjectVM,
): RetirementPlanningState => {
  // May be null or absent. The draft is then the saved object itself, just as it is for a plan
  // that is not validated.
  const { actionPlan } = savedProject;
  // Spreading the state first keeps what does not belong to one draft: the simulation mode, the
  // career statement, the tracking and the simulation switch.
  return {
    ...state,
    savedProject,
    // A new version of a validated plan has no status yet.
    currentProject:
      actionPlan?.status === 'VALIDATED'
        ? { ...savedProject, actionPlan: { ...actionPlan, status: undefined } }
        : savedProject,
    // The savings may have changed since the last visit, and with them what the plan will reach.
    actionPlanSimulation: null,
    actionPlanSimulationKey: null,
    currentSavingAmount: null,
    latestEditedPlannedPayment: null,
    actionPlanObjectiveAdjustmentRequest: null,
    actionPlanFormValidation: initialState.actionPlanFormValidation,
  };
};

/** What counts as saved after a save without an answer. */
const mayBeSaved = (
  { currentProject, savedProject }: RetirementPlanningState,
  holdsPlan: boolean,
): RetirementProjectVM | null => {
  // Before any load or save there is no saved copy to correct, even if a draft has been started.
  if (!savedProject) return null;
  // Example: the draft's plan is `VALIDATED`, the saved one has no status and the save held the
  // plan, so the draft's plan counts as saved. If both were `VALIDATED`, or the save held no plan,
  // the saved plan stays. All other parts of the project come from the draft in either case.
  const [plan, savedPlan] = [currentProject?.actionPlan, savedProject.actionPlan];
  // Saving it for later would end a commitment that the keeper may already follow.
  const isCommitment = holdsPlan && plan?.status === 'VALIDATED' && savedPlan?.status !== 'VALIDATED';
  // A plan is saved together with its estimate, and the keeper may no longer know the former one.
  return { ...currentProject, actionPlan: isCommitment ? plan : savedPlan };
};

/** The first thing that the employee tells starts a project. */
const patchProject = (
  state: RetirementPlanningState,
  changes: Partial<RetirementProjectVM>,
): RetirementPlanningState => ({ ...state, currentProject: { ...state.currentProject, ...changes } });

/** Without a plan there is nothing to change. */
const patchActionPlan = (
  state: RetirementPlanningState,
  changes: Partial<ActionPlanVM>,
): RetirementPlanningState => {
  // Null and absent are treated alike: the same state object is returned, so selectors see no
  // change.
  const actionPlan = state.currentProject?.actionPlan;
  // The merge is shallow. A caller that changes `effortToSave` must pass it whole, and a key
  // passed as undefined erases the former value.
  return actionPlan ? patchProject(state, { actionPlan: { ...actionPlan, ...changes } }) : state;
};

/**
 * Unlike `patchActionPlan`, this starts a plan when there is none; an existing one keeps its
 * payments and rate. Callers pass both goals, one of them undefined, so that the former goal is
 * overwritten. Storing a capital of 50000 after an annuity of 300 thus drops the 300. After an
 * annuity is stored, `goalCapital` stays empty until the conversion succeeds.
 */
const setObjective = (
  state: RetirementPlanningState,
  objective: Pick<ActionPlanVM, 'type' | 'goalCapital' | 'goalLifeAnnuities'>,
): RetirementPlanningState =>
  patchProject(state, {
    actionPlan: { ...(state.currentProject?.actionPlan ?? newActionPlan), ...objective },
  });

/**
 * Updates the payment whose id the plan holds, at its place in the list. Any other id, such as
 * `NO_ID`, appends a new payment with an id of its own.
 */
const planPayment = (
  state: RetirementPlanningState,
  {
    id,
    paymentType,
    amount,
    periodicity,
  }: ReturnType<typeof RetirementPlanningActions.createOrUpdatePlannedPayment>,
): RetirementPlanningState => {
  const actionPlan = state.currentProject?.actionPlan;
  // Nothing is recorded without a plan, not even the latest edited payment.
  if (!actionPlan) return state;
  const effortToSave = actionPlan.effortToSave ?? noEffort;
  const { plannedPayments } = effortToSave;
  const isHeld = plannedPayments.some((payment) => payment.id === id);
  // A new id is one above the highest held: 0 and 2 give 3. The -1 covers an empty list, for which
  // `Math.max` would otherwise return -Infinity, and makes the first id 0. Once the highest
  // payment is deleted its id is given again, so its validation entry has to be removed by its own
  // action.
  const payment = createPlannedPayment(
    { type: paymentType, amount: { value: amount, currencyCode: Currency.EUR }, periodicity },
    isHeld ? id : Math.max(-1, ...plannedPayments.map((held) => held.id)) + 1,
  );
  // `savingAmount` and `yearlyInvestment` are carried over, not worked out again from the new
  // list.
  return {
    ...patchActionPlan(state, {
      effortToSave: {
        ...effortToSave,
        plannedPayments: isHeld
          ? plannedPayments.map((held) => (held.id === id ? payment : held))
          : [...plannedPayments, payment],
      },
    }),
    latestEditedPlannedPayment: payment,
  };
};

/**
 * Removes the payment from the draft only. Its entry in the form validation has a separate action,
 * `deleteFutureSavingValidationState`.
 */
const deletePayment = (state: RetirementPlanningState, id: number): RetirementPlanningState => {
  const effortToSave = state.currentProject?.actionPlan?.effortToSave;
  // A plan without an effort has no payments to remove.
  if (!effortToSave) return state;
  const plannedPayments = effortToSave.plannedPayments.filter((payment) => payment.id !== id);
  return patchActionPlan(state, { effortToSave: { ...effortToSave, plannedPayments } });
};

/**
 * Merges one part at a time, so a verdict on the unallocable saving does not wipe those on the
 * payments, or the reverse.
 */
const patchValidation = (
  state: RetirementPlanningState,
  changes: Partial<ActionPlanFormValidation>,
): RetirementPlanningState => ({
  ...state,
  actionPlanFormValidation: { ...state.actionPlanFormValidation, ...changes },
});

/**
 * Dropping the old entry before adding the new one keeps at most one per id. With 0 valid and 1
 * invalid, pushing 0 as invalid gives 1 then 0, both invalid.
 */
const validationOfOthers = (state: RetirementPlanningState, id: number) =>
  state.actionPlanFormValidation.futureSavingValid.filter((payment) => payment.id !== id);

/**
 * The name is also the key of this slice in the store, and `createFeature` derives a selector from
 * each top-level field of the state. When a save did not hold the plan, the success handler puts
 * the formerly saved plan back into `savedProject`, so that a draft plan is not mistaken for a
 * saved one.
 */
export const retirementPlanningFeature = createFeature({
  name: 'Retirement planning',
  reducer: createReducer(
    initialState,

    // Before the answer too: it may fail, or come after the employee has gone on.
    on(CurrentProjectActions.load, (state) =>
      state.savedProject ? beginDraft(state, state.savedProject) : state,
    ),
    on(CurrentProjectActions.dropNewEstimate, (state) =>
      state.savedProject
        ? patchProject(state, { ...state.savedProject, actionPlan: state.currentProject?.actionPlan })
        : state,
    ),
    on(RetirementPlanningApiActions.currentProjectLoadSuccess, (state, { project }) => ({
      ...beginDraft(state, project),
      hasOngoingRetirementProject: true,
    })),
    on(RetirementPlanningApiActions.currentProjectUpdateSuccess, (state, { project, holdsPlan }) => ({
      ...state,
      savedProject: holdsPlan ? project : { ...project, actionPlan: state.savedProject?.actionPlan },
    })),
    on(RetirementPlanningApiActions.currentProjectUpdateFailure, (state, { isLost, holdsPlan }) => ({
      ...state,
      // Whatever the keeper has booked since they were loaded would have the plan refused for ever.
      currentSavingAmount: null,
      savedProject: isLost ? mayBeSaved(state, holdsPlan) : state.savedProject,
    })),
    on(RetirementPlanningApiActions.currentProjectFollowUpLoadSuccess, (state, { tracking }) => ({
      ...state,
      currentProjectTracking: tracking,
    })),

    on(RetirementPlanningActions.storeSimulationMode, (state, { mode }) => ({
      ...state,
      simulationMode: mode,
    })),
    on(RetirementPlanningActions.storeSaverInformation, (state, { saverInformation }) =>
      patchProject(state, { saver: saverInformation }),
    ),
    on(RetirementPlanningActions.storeCareerStatement, (state, { careerStatement }) => ({
      ...state,
      careerStatement,
    })),
    on(RetirementPlanningActions.careerStatementUploadSuccess, (state, { fileId }) => ({
      ...state,
      careerStatement: state.careerStatement && { ...state.careerStatement, fileId },
    })),
    on(
      RetirementPlanningActions.pensionSimulationsGenerationSuccess,
      (state, { saverInformation, careerHistory, retirementSimulation }) =>
        patchProject(state, { saver: saverInformation, careerHistory, retirementSimulation }),
    ),
    on(RetirementPlanningActions.storeSelectedPensionSimulation, (state, { pensionSimulation }) =>
      patchProject(state, { pensionSimulation }),
    ),

    on(RetirementPlanningActions.storeActionPlanCapitalObjective, (state, { objectiveType, amount }) =>
      setObjective(state, { type: objectiveType, goalCapital: amount, goalLifeAnnuities: undefined }),
    ),
    on(RetirementPlanningActions.storeActionPlanLifeAnnuityObjective, (state, { objectiveType, amount }) =>
      setObjective(state, {
        type: objectiveType,
        goalCapital: undefined,
        goalLifeAnnuities: { amount, periodicity: 'MONTHLY' },
      }),
    ),
    on(RetirementPlanningActions.lifeAnnuityConversionSuccess, (state, { amount }) =>
      patchActionPlan(state, { goalCapital: amount }),
    ),
    on(RetirementPlanningActions.confirmActionPlanObjectiveAdjustment, (state, { adjustmentRequest }) => ({
      ...state,
      actionPlanObjectiveAdjustmentRequest: adjustmentRequest ?? null,
    })),
    on(RetirementPlanningActions.deleteActionPlanObjectiveAdjustmentRequest, (state) => ({
      ...state,
      actionPlanObjectiveAdjustmentRequest: null,
    })),

    on(RetirementPlanningActions.toggleActionPlanSimulation, (state, { active }) => ({
      ...state,
      actionPlanSimulationEnabled: active,
    })),
    on(RetirementPlanningActions.actionPlanSimulationGenerationSuccess, (state, { simulation, key }) => ({
      ...state,
      actionPlanSimulation: simulation,
      actionPlanSimulationKey: key,
      hasActionPlanSimulationFailed: false,
    })),
    on(RetirementPlanningActions.generateActionPlanSimulation, (state) => ({
      ...state,
      hasActionPlanSimulationFailed: false,
    })),
    on(RetirementPlanningActions.actionPlanSimulationFailure, (state) => ({
      ...state,
      hasActionPlanSimulationFailed: true,
    })),
    on(RetirementPlanningActions.actionPlanSimulationSavingAmountLoadSuccess, (state, { amount }) => ({
      ...state,
      currentSavingAmount: amount,
    })),
    on(RetirementPlanningActions.createOrUpdatePlannedPayment, planPayment),
    on(RetirementPlanningActions.deletePlannedPayment, (state, { id }) => deletePayment(state, id)),
    on(RetirementPlanningActions.storeActionPlanEvolutionRate, (state, { evolutionRate }) =>
      patchActionPlan(state, { evolutionRate }),
    ),
    on(RetirementPlanningActions.storeUnallocableSaving, (state, { amount }) =>
      patchActionPlan(state, { unallocableSavingAmount: amount }),
    ),
    on(RetirementPlanningActions.storeActionPlanStatus, (state, { status }) =>
      patchActionPlan(state, { status }),
    ),
    on(RetirementPlanningActions.storeActionPlanNotifications, (state, { hasSubscribed }) =>
      patchActionPlan(state, { hasSubscribedToNotifications: hasSubscribed }),
    ),

    on(RetirementPlanningActions.actionPlanNotificationsUpdateSuccess, (state, { hasSubscribed }) => {
      const { savedProject } = state;
      // The saved copy has no plan whose subscription could be updated.
      if (!savedProject?.actionPlan) return state;
      // Built from the saved plan and not from the draft, so that unsaved edits do not pass for
      // saved. The draft gets its own flag through `storeActionPlanNotifications`.
      const actionPlan = { ...savedProject.actionPlan, hasSubscribedToNotifications: hasSubscribed };
      return { ...state, savedProject: { ...savedProject, actionPlan } };
    }),

    on(ActionPlanValidationActions.updateUnallocableValidationState, (state, { unallocableValid }) =>
      patchValidation(state, { unallocableValid }),
    ),
    on(ActionPlanValidationActions.pushFutureSavingValidationState, (state, { id, valid }) =>
      patchValidation(state, { futureSavingValid: [...validationOfOthers(state, id), { id, valid }] }),
    ),
    on(ActionPlanValidationActions.deleteFutureSavingValidationState, (state, { id }) =>
      patchValidation(state, { futureSavingValid: validationOfOthers(state, id) }),
    ),
  ),
});
