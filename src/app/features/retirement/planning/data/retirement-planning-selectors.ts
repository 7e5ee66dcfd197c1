import { createSelector } from '@ngrx/store';
import { objectiveAmountOf, objectivePeriodicityOf, simulationKeyOf } from '../models/objective';
import type { ActionPlanVM } from '../models/retirement-plan';
import { SavingsEvolutionRates } from '../models/retirement-values';
import { retirementPlanningFeature as feature } from './retirement-planning-slice';

const selectActionPlan = createSelector(feature.selectCurrentProject, (project) => project?.actionPlan);
/** What the employee has committed to. */
const selectValidatedProject = createSelector(feature.selectSavedProject, (project) =>
  project?.actionPlan?.status === 'VALIDATED' ? project : null,
);
const selectValidatedActionPlan = createSelector(selectValidatedProject, (project) => project?.actionPlan);

const rateOf = (plan?: ActionPlanVM | null): number | undefined =>
  plan?.evolutionRate && SavingsEvolutionRates[plan.evolutionRate];

export const RetirementPlanningSelectors = {
  ...feature,
  selectState: feature['selectRetirement planningState'],
  selectActionPlan,
  selectValidatedProject,
  selectValidatedActionPlan,
  selectObjectiveAmount: createSelector(selectActionPlan, objectiveAmountOf),
  selectValidatedObjectiveAmount: createSelector(selectValidatedActionPlan, objectiveAmountOf),
  selectObjectivePeriodicity: createSelector(selectActionPlan, objectivePeriodicityOf),
  selectValidatedObjectivePeriodicity: createSelector(selectValidatedActionPlan, objectivePeriodicityOf),
  selectEvolutionRate: createSelector(selectActionPlan, rateOf),
  selectValidatedEvolutionRate: createSelector(selectValidatedActionPlan, rateOf),
  /** The held simulation is that of the plan and the age as they are now. */
  selectIsSimulationCurrent: createSelector(
    feature.selectCurrentProject,
    feature.selectActionPlanSimulationKey,
    (project, key) => key === simulationKeyOf(project),
  ),
  /** A payment's form that is not valid has stored nothing, so it does not hold the plan back. */
  selectIsUnallocableValid: createSelector(
    feature.selectActionPlanFormValidation,
    selectActionPlan,
    feature.selectCurrentSavingAmount,
    // The savings may only become known after the field's page was left.
    ({ unallocableValid }, plan, savings) =>
      unallocableValid && (plan?.unallocableSavingAmount ?? 0) <= (savings ?? Infinity),
  ),
};
