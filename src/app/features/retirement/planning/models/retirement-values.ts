/*
 * Defines the values that planning adds to the shared ones. Constants and types share a name, so
 * one import serves both as a value and as a type.
 */
import type { EvolutionRate } from '@core/models/retirement-values';
import { ValueOf, valueSet } from '@core/models/value-set';

export const RetirementObjectiveType = valueSet('CAPITAL_OUTFLOW', 'LIFE_ANNUITY');
export type RetirementObjectiveType = ValueOf<typeof RetirementObjectiveType>;

/** From what the saver tells, or from their career statement as well. */
export const RetirementSimulationMode = {
  QUICK_SIMULATION: 0,
  WITH_CAREER_STATEMENT_SIMULATION: 1,
} as const;
/**
 * The quick simulation is 0, which is falsy: compare with a mode instead of testing for truth, or
 * it will look like no mode at all.
 */
export type RetirementSimulationMode = ValueOf<typeof RetirementSimulationMode>;

/**
 * The prefixes keep these ids apart from those of `ActionPlanStep`, since a step may carry either
 * kind.
 */
export const RetirementPlanningStep = {
  FORM: 'RETIREMENT_PLANNING_FORM',
  UPLOAD: 'RETIREMENT_PLANNING_UPLOAD',
  HISTORY: 'RETIREMENT_PLANNING_HISTORY',
  ESTIMATE: 'RETIREMENT_PLANNING_ESTIMATE',
  SIMULATION_SYNTHESIS: 'RETIREMENT_PLANNING_SIMULATION_SYNTHESIS',
} as const;
export type RetirementPlanningStep = ValueOf<typeof RetirementPlanningStep>;

export const ActionPlanStep = {
  OBJECTIVE: 'ACTION_PLAN_OBJECTIVE',
  SIMULATION: 'ACTION_PLAN_SIMULATION',
  SYNTHESIS: 'ACTION_PLAN_SYNTHESIS',
} as const;
export type ActionPlanStep = ValueOf<typeof ActionPlanStep>;

/** In percent a year. */
export const SavingsEvolutionRates: Readonly<Record<EvolutionRate, number>> = {
  LOW: 1.5,
  MEDIUM: 3,
  HIGH: 4.5,
};

/**
 * `planPayment` gives each planned amount this currency.
 */
export const Currency = valueSet('EUR');
