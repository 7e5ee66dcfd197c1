import type { ProfitSharing, ProfitSharingAllocationRule } from '@core/models/profit-sharing';
import type {
  ProfitSharingAllocationChoice,
  ProfitSharingInputMode,
} from '@core/models/profit-sharing-values';
import type { Cents } from '../amounts';
import type { Plan } from '../ledger';

/** Money that the company has just granted, and the terms on which it may be answered. */
export interface Grant {
  type: ProfitSharing['type'];
  cents: Cents;
  choice: ProfitSharingAllocationChoice;
  processing?: ProfitSharing['processing'];
  /** Days left to answer; 17 by default. */
  daysLeft?: number;
  /** Paid out without a reply: too little to be asked about, or by the company's decision. */
  paidOut?: 'lowerShare' | 'required';
  isAnswered?: boolean;
  /** The amount is not final, and the employee is not told. */
  hidesAmount?: boolean;
  /** Both units by default. */
  unit?: ProfitSharingInputMode;
  /** The most that may be paid out; all of it by default. */
  maximumPayment?: Cents;
  /** It may go into the company's share offer. */
  buysShares?: boolean;
  /** By offer id. */
  rules?: Readonly<Partial<Record<string, ProfitSharingAllocationRule>>>;
  /** A reply may use only one of these plan codes. */
  exclusive?: readonly Plan['code'][];
  /** A plan that the employee joins by investing in it. */
  newPlan?: Plan;
  /** The employer adds nothing more in the plans of this code. */
  ceilingReached?: Plan['code'];
  /** Ids of the charities that are paid through an intermediary. */
  throughIntermediary?: readonly number[];
}

/** What is withheld from money that the employer gives. */
export const LEVIES = 0.097;

/** Profit sharing proper may be more than the law asks for. */
export const legalPart = ({ type, cents }: Pick<Grant, 'type' | 'cents'>): Cents =>
  type === 'MANDATORY_PROFIT_SHARING' ? Math.round(cents * 0.7) : cents;
