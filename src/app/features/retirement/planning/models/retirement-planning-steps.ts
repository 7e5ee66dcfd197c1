/*
 * Lists the steps that a stepper shows, in order, for the simulation and for the action plan. The
 * simulation's list depends on the mode, while the action plan's is fixed.
 */
import { ActionPlanStep, RetirementPlanningStep, RetirementSimulationMode } from './retirement-values';

interface Step {
  id: RetirementPlanningStep | ActionPlanStep;
  label: string;
}

export class RetirementPlanningSteps {
  /** Without a mode, as for a saved project, those of the quick simulation. */
  static getSteps(mode?: RetirementSimulationMode | null): Step[] {
    // The spread puts upload and history between form and estimate, giving five steps instead of
    // three. Only the career statement mode does so; null, undefined and the quick mode all fail
    // the strict comparison.
    return [
      { id: RetirementPlanningStep.FORM, label: 'page.retirement.planning.stepper.simulation' },
      ...(mode === RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION
        ? [
            { id: RetirementPlanningStep.UPLOAD, label: 'page.retirement.planning.stepper.upload' },
            { id: RetirementPlanningStep.HISTORY, label: 'page.retirement.planning.stepper.history' },
          ]
        : []),
      { id: RetirementPlanningStep.ESTIMATE, label: 'page.retirement.planning.stepper.estimate' },
      { id: RetirementPlanningStep.SIMULATION_SYNTHESIS, label: 'page.retirement.planning.stepper.recap' },
    ];
  }

  /**
   * Each call builds a new array, so a caller may change its own.
   */
  static getActionPlanSteps(): Step[] {
    return [
      { id: ActionPlanStep.OBJECTIVE, label: 'page.retirement.planning.action-plan.stepper.objective' },
      { id: ActionPlanStep.SIMULATION, label: 'page.retirement.planning.action-plan.stepper.plan-action' },
      { id: ActionPlanStep.SYNTHESIS, label: 'page.retirement.planning.action-plan.stepper.synthesis' },
    ];
  }
}
