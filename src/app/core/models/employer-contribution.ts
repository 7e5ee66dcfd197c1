import type { Amount, HateoasLink } from './common';
import type { TransactionNature } from './transaction-values';
import { type ValueOf, valueSet } from './value-set';

export interface ContributionAmounts {
  received?: Amount;
  remaining?: { amount?: Amount; isConditional: boolean };
  /** Of the year. */
  ceiling?: Amount;
}

/** What the employer adds to payments of one origin this year; "GLOBAL" is the line for all of them. */
export interface EmployerContributionOrigin extends ContributionAmounts {
  origin: TransactionNature;
  /** The last days to pay and still receive it. */
  creditCardPaymentDeadline?: string;
  withdrawalPaymentDeadline?: string;
  productFamilies?: ProductFamilyContribution[];
}

export interface ProductFamilyContribution extends ContributionAmounts {
  code: string;
  displayableCode: string;
  displayableLabel: string;
}

export interface ProductFamilyRule {
  productFamily?: { code: string; displayableCode: string };
  ceiling?: Amount;
  rules?: ContributionRule[];
  notices?: NoticeReference[];
}

export interface NoticeReference {
  /** The `id` of the notice. */
  type: string | number;
  _links?: { self?: HateoasLink };
}

export const ContributionBracketMethod = valueSet('SINGLE', 'FOUND', 'COVERED');
export type ContributionBracketMethod = ValueOf<typeof ContributionBracketMethod>;

export interface ContributionRule {
  origins?: TransactionNature[];
  /** To every fund of the family. */
  applyAll: boolean;
  investmentOptions?: { label: string; increasedCeiling?: Amount }[];
  bracketMethod: ContributionBracketMethod;
  /** Read against all payments of the year. */
  cumulatedInvestmentAmount: boolean;
  brackets?: { start?: Amount; end?: Amount; rate: number; fixedAmount?: Amount }[];
  originsCeilings?: { ceiling?: Amount; origins?: TransactionNature[] }[];
}

/** A CMS text that explains a rule. */
export interface ContributionNotice {
  id: string | number;
  title: string;
  introduction?: string;
  explanation?: { text: string; image?: string };
  example?: { text: string; image?: string };
}
