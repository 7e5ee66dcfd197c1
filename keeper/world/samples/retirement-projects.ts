/*
 * Holds the retirement projects of the sample accounts as plain data, one row per account name.
 * Small helpers fill in the fixed parts of a salary or a planned payment, so a row gives little
 * more than amounts in cents, which euros converts.
 */
import type { PlannedPaymentRecord, SalaryRecord } from '@core/models/retirement';
import type { ByAccount } from '../account';
import { euros, type Cents } from '../savings/amounts';
import type { SampleProject } from '../savings/retirement';

/**
 * The amount is for one month, so salary(384_000) stands for 3,840 euros net a month.
 */
const salary = (cents: Cents): SalaryRecord => ({
  amount: euros(cents),
  type: 'NET',
  periodicity: 'MONTHLY',
  evolutionRate: 'MEDIUM',
});
/**
 * The type is fixed here, unlike in yearly: monthly(35_000) is a voluntary payment of 350 euros a
 * month.
 */
const monthly = (cents: Cents): PlannedPaymentRecord => ({
  type: 'RECURRING_VOLUNTARY_PAYMENT',
  amount: euros(cents),
  periodicity: 'MONTHLY',
});
/**
 * The caller names the source of the money, as yearly payments come from several: 180_000 is 1,800
 * euros a year.
 */
const yearly = (type: PlannedPaymentRecord['type'], cents: Cents): PlannedPaymentRecord => ({
  type,
  amount: euros(cents),
  periodicity: 'YEARLY',
});

/**
 * A plan states its goal either as capital, 350,000 euros for camille, or as an annuity, 300 euros
 * a month for ines. The row of hugo has no plan at all.
 */
export const SAMPLE_PROJECTS: ByAccount<SampleProject> = {
  // She pays less than she has planned, invests her bonuses, and has not invested any day off.
  camille: {
    childrenNumber: 2,
    startedAt: 23,
    salary: salary(384_000),
    hasStatement: true,
    age: 64,
    plan: {
      goalCapital: euros(35_000_000),
      status: 'VALIDATED',
      hasSubscribedToNotifications: true,
      savingsEvolutionRate: 'MEDIUM',
      payments: [
        monthly(35_000),
        yearly('MANDATORY_PROFIT_SHARING', 180_000),
        yearly('COMPLEMENTARY_PROFIT_SHARING', 90_000),
        yearly('TIME_SAVING_ACCOUNT', 60_000),
      ],
    },
  },
  // She has made none of the payments that she has planned, so her savings are behind.
  ines: {
    childrenNumber: 1,
    startedAt: 22,
    salary: salary(295_000),
    age: 65,
    plan: {
      goalLifeAnnuities: { amount: euros(30_000), periodicity: 'MONTHLY' },
      status: 'VALIDATED',
      hasSubscribedToNotifications: false,
      savingsEvolutionRate: 'LOW',
      payments: [monthly(60_000)],
    },
  },
  hugo: { childrenNumber: 0, startedAt: 23, salary: salary(245_000), age: 64 },
  lucie: {
    childrenNumber: 3,
    startedAt: 21,
    salary: salary(260_000),
    age: 66,
    plan: {
      goalCapital: euros(9_000_000),
      status: 'SAVED',
      savingsEvolutionRate: 'MEDIUM',
      unallocableSavings: euros(200_000),
      payments: [yearly('COMPLEMENTARY_PROFIT_SHARING', 80_000)],
    },
  },
};
