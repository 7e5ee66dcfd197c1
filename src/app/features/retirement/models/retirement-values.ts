/*
 * Names the fixed values of retirement planning, each set paired with a type of the same name that
 * is derived from it, so a value added to the object also widens the type.
 */
import { ValueOf, valueSet } from '@core/models/value-set';

export const RetirementObjectiveType = valueSet('CAPITAL_OUTFLOW', 'LIFE_ANNUITY');
export type RetirementObjectiveType = ValueOf<typeof RetirementObjectiveType>;

/** From what the saver tells, or from their career statement as well. */
export const RetirementSimulationMode = {
  QUICK_SIMULATION: 0,
  WITH_CAREER_STATEMENT_SIMULATION: 1,
} as const;
export type RetirementSimulationMode = ValueOf<typeof RetirementSimulationMode>;

/**
 * `as const` keeps each member typed as its own literal instead of plain string.
 */
export const RetirementPlanningStep = {
  FORM: 'RETIREMENT_PLANNING_FORM',
  UPLOAD: 'RETIREMENT_PLANNING_UPLOAD',
  HISTORY: 'RETIREMENT_PLANNING_HISTORY',
  ESTIMATE: 'RETIREMENT_PLANNING_ESTIMATE',
  SIMULATION_SYNTHESIS: 'RETIREMENT_PLANNING_SIMULATION_SYNTHESIS',
} as const;
export type RetirementPlanningStep = ValueOf<typeof RetirementPlanningStep>;
