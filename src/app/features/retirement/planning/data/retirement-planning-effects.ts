/*
 * Merges three modules of effects into the one record that the facade hands to `injectStore`.
 */
import * as actionPlanEffects from './action-plan-effects';
import * as pensionEffects from './pension-effects';
import * as projectEffects from './project-effects';

export const RetirementPlanningEffects = { ...projectEffects, ...pensionEffects, ...actionPlanEffects };
