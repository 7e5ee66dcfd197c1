import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { objectiveAmountOf } from '../models/objective';
import type { ActionPlanVM, RetirementProjectTrackingVM } from '../models/retirement-plan';

/** Where the savings stand on the way to the objective; capitals or annuities, like the objective. */
export interface PlanProgress {
  current: number;
  rest: number;
  /** In percent of the bar; absent without an objective. */
  currentPercent?: number;
  /** Only while the savings are behind it. */
  expected?: { amount: number; percent: number };
}

/** In percent; an objective of 0 has none. */
export const completionOf = (amount?: number, objective?: number): number | undefined =>
  amount !== undefined && objective ? Decimal.mul(amount, 100).div(objective).toNumber() : undefined;

export function buildPlanProgress(
  plan: ActionPlanVM | null | undefined,
  tracking: RetirementProjectTrackingVM,
): PlanProgress {
  const isCapital = plan?.type === 'CAPITAL_OUTFLOW';
  const objective = objectiveAmountOf(plan) ?? 0;
  const current = (isCapital ? tracking.currentAmount : tracking.currentLifeAnnuityAmount) ?? 0;
  const expected = (isCapital ? tracking.expectedAmount : tracking.expectedLifeAnnuityAmount) ?? 0;
  const rest = Math.max(0, AmountHelper.sum([objective, -current]));
  if (!objective) return { current, rest };
  const percentOf = (amount: number): number =>
    Math.min(100, completionOf(amount, Math.max(objective, current)) ?? 0);
  return {
    current,
    rest,
    currentPercent: percentOf(current),
    ...(current < expected && { expected: { amount: expected, percent: percentOf(expected) } }),
  };
}
