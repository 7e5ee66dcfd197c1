/*
 * Defines the possible aims of a project and the plan codes each is offered for; the project form
 * filters the options by code, and isProjectAim narrows plain strings to known aims.
 */
import { type ValueOf, valueSet } from '@core/models/value-set';

export const ProjectAim = valueSet('SAVING', 'URGENCY', 'RETIREMENT', 'PURCHASE', 'FINANCING');
export type ProjectAim = ValueOf<typeof ProjectAim>;

export interface ProjectAimOption {
  label: string;
  value: ProjectAim;
  allowedProductCodes: readonly string[];
}

const COMPANY_PLANS = ['PEE', 'PEI'];
const ALL_PLANS = [...COMPANY_PLANS, 'PERCO', 'PERCOI', 'PERCOL', 'PERCOLI'];

/**
 * The value is the last part of the translation key, so a new aim needs a text under its exact
 * name.
 */
const option = (value: ProjectAim, allowedProductCodes: readonly string[]): ProjectAimOption => ({
  label: `component.advice.advisable-product-project.form.question-1.answers.${value}`,
  value,
  allowedProductCodes,
});

export const PROJECT_AIMS: readonly ProjectAimOption[] = [
  option(ProjectAim.SAVING, ALL_PLANS),
  option(ProjectAim.URGENCY, COMPANY_PLANS),
  option(ProjectAim.RETIREMENT, ALL_PLANS),
  option(ProjectAim.PURCHASE, ALL_PLANS),
  option(ProjectAim.FINANCING, COMPANY_PLANS),
];

/** The API may hold a project whose aim has no text and no picture here. */
export const isProjectAim = (aim: string): aim is ProjectAim => Object.hasOwn(ProjectAim, aim);
