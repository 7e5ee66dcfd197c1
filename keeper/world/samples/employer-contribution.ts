/*
 * Holds sample rules for the employer's contribution and hands each account a ContributionBoard
 * made from its payments and its own terms. The board works on the Payments it is given, so those
 * must be created first, for the same account.
 */
import type { ContributionRule } from '@core/models/employer-contribution';
import type { Account, ByAccount } from '../account';
import { euros } from '../savings/amounts';
import { ContributionBoard, type BoardTerms } from '../savings/contribution-board';
import { FUNDS } from '../savings/funds';
import type { Payments } from '../savings/payments';

export interface EmployerContributionData {
  readonly contributionBoard: ContributionBoard;
}

/**
 * Amounts are written in cents, so the first bracket runs from 0 to 300 euros. Each bracket starts
 * where the one before ends, and the last has no end; keep them joined when changing a bound.
 */
const FROM_SALARY: ContributionRule = {
  origins: ['INVESTMENT_FROM_SALARY', 'INVESTMENT_FROM_COMPANY'],
  applyAll: false,
  investmentOptions: [
    { label: FUNDS.balance.label },
    { label: FUNDS.shares.label, increasedCeiling: euros(80_000) },
  ],
  bracketMethod: 'FOUND',
  cumulatedInvestmentAmount: false,
  brackets: [
    { start: euros(0), end: euros(30_000), rate: 100 },
    { start: euros(30_000), end: euros(100_000), rate: 60 },
    { start: euros(100_000), rate: 0, fixedAmount: euros(60_000) },
  ],
};

/**
 * One ceiling entry names both origins, so the 450 euros are stated for the two together and not
 * for each.
 */
const TRANSFERS_AND_DAYS: ContributionRule = {
  origins: ['FROM_OTHER_PRODUCT_TRANSFER', 'GATEWAY_TIME'],
  applyAll: false,
  investmentOptions: [{ label: FUNDS.bonds.label }],
  bracketMethod: 'COVERED',
  cumulatedInvestmentAmount: true,
  brackets: [
    { start: euros(0), end: euros(40_000), rate: 75 },
    { start: euros(40_000), end: euros(80_000), rate: 25 },
    { start: euros(80_000), rate: 12.5 },
  ],
  originsCeilings: [{ ceiling: euros(45_000), origins: ['FROM_OTHER_PRODUCT_TRANSFER', 'GATEWAY_TIME'] }],
};

/**
 * An account without an entry passes undefined as its terms.
 */
const TERMS: ByAccount<BoardTerms> = {
  camille: {
    lastDays: { card: 14, withdrawal: 7 },
    otherRules: { PEE: [FROM_SALARY], PER: [TRANSFERS_AND_DAYS] },
    notices: { PEE: 'reached-bracket', PER: 'each-bracket' },
  },
  ines: { isConditional: true },
  lucie: { lastDays: { card: 0 }, hidesCeilings: true },
  hugo: { lastDays: { card: -3 } },
  georges: { lastDays: { card: 30 }, takesNoCards: true },
};

export const createEmployerContributionData = (
  { name }: Account,
  payments: Payments,
): EmployerContributionData => ({
  contributionBoard: new ContributionBoard(payments, TERMS[name]),
});
