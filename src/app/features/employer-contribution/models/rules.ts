import type { ContributionBracketMethod } from '@core/models/employer-contribution';

/** One rule of a product family, ready to show. */
export interface EmployerContributionModality {
  title: string;
  affectedFunds: string;
  method: ContributionBracketMethod;
  /** The brackets are read against all payments of the year. */
  cumulated: boolean;
  brackets: ContributionBracket[];
  ceilings: OriginCeiling[];
}

export interface ContributionBracket {
  start: number;
  end?: number;
  currency: string;
  /** In percent. */
  rate: number;
  /** Given in place of the rate. */
  fixedAmount?: number;
}

export interface OriginCeiling {
  amount: number;
  /** A translation key. */
  originLabel: string;
}

/** Its texts are HTML from the CMS, its images addresses. */
export interface EmployerContributionNotice {
  id: string | number;
  title: string;
  introduction?: string;
  explanation_text?: string;
  explanation_image?: string;
  example_text?: string;
  example_image?: string;
}
