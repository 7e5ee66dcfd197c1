/*
 * Defines the actions by which retirement planning records edits, starts work and reports
 * outcomes. `createActionGroup` derives each creator from its event name in camel case, so
 * `'Current project load success'` is dispatched as `currentProjectLoadSuccess`; renaming an event
 * therefore renames its creator. Commands carry little or no payload because the effects read the
 * state, while success actions bring the results with them.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  ActionPlanStatus,
  EvolutionRate,
  PaymentFrequency,
  PlannedPaymentType,
} from '@core/models/retirement-values';
import type {
  ActionPlanSimulationVM,
  CareerStatementVM,
  ObjectiveAdjustmentRequest,
  PensionSimulationVM,
  RetirementProjectTrackingVM,
  RetirementProjectVM,
  SaverInformationVM,
} from '../models/retirement-plan';
import type {
  RetirementObjectiveType,
  RetirementPlanningStep,
  RetirementSimulationMode,
} from '../models/retirement-values';

/**
 * NgRx puts the source in brackets before the event name, so `load` has the type `[Retirement
 * planning - Current project] load`. Distinct sources keep equal event names in two groups from
 * clashing. `as const` preserves the literal strings from which the action types are inferred.
 */
export const RetirementPlanningActionSource = {
  RETIREMENT_PLANNING: 'Retirement planning',
  RETIREMENT_PLANNING_API: 'Retirement planning / API',
  CURRENT_PROJECT: 'Retirement planning - Current project',
  ACTION_PLAN_VALIDATION: 'Retirement planning - Action plan validation',
} as const;

/**
 * Commands for the saved project as a whole. The `step` of `update` decides whether the action
 * plan counts as part of the save: leaving it out includes an existing plan, and the estimate step
 * excludes it.
 */
export const CurrentProjectActions = createActionGroup({
  source: RetirementPlanningActionSource.CURRENT_PROJECT,
  events: {
    load: emptyProps(),
    'load current follow up': emptyProps(),
    update: props<{ step?: RetirementPlanningStep }>(),
    /** The answers, pensions and age that were not saved. The changes of the action plan stay. */
    'drop new estimate': emptyProps(),
  },
});

/**
 * Outcomes of the project effects. Not found and load failure are separate, so that an employee
 * without a project can be told from a load that went wrong. `holdsPlan` repeats, for success and
 * failure alike, whether the save covered an action plan.
 */
export const RetirementPlanningApiActions = createActionGroup({
  source: RetirementPlanningActionSource.RETIREMENT_PLANNING_API,
  events: {
    'Current project load success': props<{ project: RetirementProjectVM }>(),
    'Current project follow up load success': props<{ tracking: RetirementProjectTrackingVM }>(),
    'Current project follow up load failure': emptyProps(),
    'Current project not found': emptyProps(),
    'Current project load failure': emptyProps(),
    'Current project update success': props<{ project: RetirementProjectVM; holdsPlan: boolean }>(),
    /** `isLost`: the keeper may have saved it all the same. */
    'Current project update failure': props<{ isLost: boolean; holdsPlan: boolean }>(),
  },
});

/**
 * Covers the path from the first answers to a validated plan. A career statement upload leads on
 * to the pension simulations. Verifying the objective ends in a request for adjustment, in the
 * validation, or for an annuity in a conversion that is followed by the validation. The `key` of a
 * simulation success identifies the project state it was computed for and has to be kept with the
 * simulation, as later reuse depends on comparing the two.
 */
export const RetirementPlanningActions = createActionGroup({
  source: RetirementPlanningActionSource.RETIREMENT_PLANNING,
  events: {
    'Store simulation mode': props<{ mode: RetirementSimulationMode }>(),
    'Store saver information': props<{ saverInformation: SaverInformationVM }>(),
    'Store career statement': props<{ careerStatement: CareerStatementVM }>(),
    'Upload career statement': emptyProps(),
    'Career statement upload success': props<{ fileId: string }>(),
    'Generate pension simulations': emptyProps(),
    'Pension simulations generation success': props<
      Pick<RetirementProjectVM, 'careerHistory' | 'retirementSimulation'> & {
        /**
         * The saver that was sent, completed with the estimated last salary from the answer.
         */
        saverInformation: SaverInformationVM;
      }
    >(),
    /** Also of the upload before it. */
    'Pension simulations generation failure': emptyProps(),
    'Store selected pension simulation': props<{ pensionSimulation: PensionSimulationVM | null }>(),
    'Store action plan capital objective': props<{
      objectiveType: RetirementObjectiveType;
      amount: number;
    }>(),
    'Store action plan life annuity objective': props<{
      objectiveType: RetirementObjectiveType;
      amount: number;
    }>(),
    'Convert life annuity to goal capital': emptyProps(),
    'Life annuity conversion success': props<{ amount: number }>(),
    'Life annuity conversion failure': emptyProps(),
    'Toggle action plan simulation': props<{ active: boolean }>(),
    'Generate action plan simulation': emptyProps(),
    'Action plan simulation generation success': props<{ simulation: ActionPlanSimulationVM; key: string }>(),
    'Action plan simulation saving amount load success': props<{ amount: number }>(),
    'Action plan simulation failure': emptyProps(),
    'Store action plan evolution rate': props<{ evolutionRate: EvolutionRate }>(),
    'Store unallocable saving': props<{ amount?: number }>(),
    /** An id that no payment has, such as `NO_ID`, plans a new one. */
    'Create or update planned payment': props<{
      id: number;
      paymentType: PlannedPaymentType;
      amount?: number | null;
      periodicity: PaymentFrequency;
    }>(),
    'Delete planned payment': props<{ id: number }>(),
    'Store action plan status': props<{ status: ActionPlanStatus }>(),
    'Store action plan notifications': props<{ hasSubscribed: boolean }>(),
    'Update action plan notifications': emptyProps(),
    'Action plan notifications update success': props<{ hasSubscribed: boolean }>(),
    'Action plan notifications update failure': emptyProps(),
    'Verify action plan objective': emptyProps(),
    'Confirm action plan objective adjustment': props<{ adjustmentRequest?: ObjectiveAdjustmentRequest }>(),
    'Delete action plan objective adjustment request': emptyProps(),
    'Action plan objective validated': emptyProps(),
  },
});

/**
 * Validity travels apart from the values themselves: one flag for the unallocable amount, and one
 * per `id` for the future savings. Removing an entry takes its own action, which names just the
 * `id` whose state goes.
 */
export const ActionPlanValidationActions = createActionGroup({
  source: RetirementPlanningActionSource.ACTION_PLAN_VALIDATION,
  events: {
    'Update unallocable validation state': props<{ unallocableValid: boolean }>(),
    'Push future saving validation state': props<{ id: number; valid: boolean }>(),
    'Delete future saving validation state': props<{ id: number }>(),
  },
});
