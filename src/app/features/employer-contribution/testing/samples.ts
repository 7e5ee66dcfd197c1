/*
 * Builds sample amounts, families, origins and rules for tests, with defaults that a test can
 * change.
 */
import type { Amount } from '@core/models/common';
import type {
  ContributionRule,
  EmployerContributionOrigin,
  ProductFamilyContribution,
} from '@core/models/employer-contribution';
import type { TransactionNature } from '@core/models/transaction-values';

export const euros = (value: number): Amount => ({ value, currencyCode: 'EUR' });

/**
 * Received and remaining add up to the ceiling of 1000: a `left` of 400 gives 600 received. Keep
 * `left` between 0 and 1000, or one of the two turns negative.
 */
const amounts = (left: number, isConditional = false) => ({
  received: euros(1000 - left),
  remaining: { amount: euros(left), isConditional },
  ceiling: euros(1000),
});

export const familyOf = (code: string, left = 400): ProductFamilyContribution => ({
  code,
  displayableCode: code,
  displayableLabel: `Plan ${code}`,
  ...amounts(left),
});

export interface OriginCase {
  left?: number;
  isConditional?: boolean;
  /**
   * A day such as "2027-03-31", to which `originOf` adds midnight. Left out, the deadline stays
   * undefined.
   */
  card?: string;
  withdrawal?: string;
  families?: ProductFamilyContribution[];
}

export const originOf = (
  origin: TransactionNature,
  { left = 400, isConditional, card, withdrawal, families }: OriginCase = {},
): EmployerContributionOrigin => ({
  origin,
  ...amounts(left, isConditional),
  creditCardPaymentDeadline: card && `${card} 00:00:00.000`,
  withdrawalPaymentDeadline: withdrawal && `${withdrawal} 00:00:00.000`,
  productFamilies: families,
});

/**
 * The merge is shallow: `brackets` in the changes replace the default list entirely.
 */
export const ruleOf = (changes: Partial<ContributionRule> = {}): ContributionRule => ({
  origins: ['VOLUNTARY_INVESTMENT'],
  applyAll: true,
  bracketMethod: 'SINGLE',
  cumulatedInvestmentAmount: false,
  brackets: [{ start: euros(0), rate: 12.5 }],
  ...changes,
});
