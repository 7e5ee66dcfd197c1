import { AmountHelper } from '@core/helpers/amount-helper';
import type { PaymentFrequency } from '@core/models/retirement-values';
import { hasPositiveAmount, paymentsOf } from './planned-payment';
import type { ActionPlanSimulationVM, ActionPlanVM, RetirementProjectVM } from './retirement-plan';

type Plan = ActionPlanVM | null | undefined;

export const objectiveAmountOf = (plan: Plan): number | undefined =>
  plan?.type === 'CAPITAL_OUTFLOW' ? plan.goalCapital : plan?.goalLifeAnnuities?.amount;

/** A capital has none. */
export const objectivePeriodicityOf = (plan: Plan): PaymentFrequency | undefined =>
  plan?.type === 'LIFE_ANNUITY' ? plan.goalLifeAnnuities?.periodicity : undefined;

/** What savings and payments will reach together, as a capital or as an annuity, like the objective. */
export const projectedAmountOf = (plan: Plan, simulation: ActionPlanSimulationVM): number =>
  AmountHelper.sum(
    plan?.type === 'CAPITAL_OUTFLOW'
      ? [simulation.savingAmount, simulation.plannedPaymentsProjectedValorisation]
      : [simulation.savingLifeAnnuity?.amount, simulation.plannedPaymentsLifeAnnuity?.amount],
  );

/** Equal for two projects that have the same simulation. */
export const simulationKeyOf = (project: RetirementProjectVM | null): string => {
  const plan = project?.actionPlan;
  return JSON.stringify([
    project?.pensionSimulation?.age,
    plan?.type,
    objectiveAmountOf(plan),
    plan?.evolutionRate,
    plan?.unallocableSavingAmount ?? 0,
    paymentsOf(plan)
      .filter(hasPositiveAmount)
      .map(({ type, amount, periodicity }) => [type, amount.value, periodicity]),
  ]);
};
