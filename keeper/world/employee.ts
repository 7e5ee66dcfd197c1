/*
 * Builds the complete record of one account by calling a factory for each feature and merging the
 * results into a single flat object. Payments and advice are created first because other features
 * take parts of them. The Employee type combines the same pieces, so the compiler compares the
 * merged object with it. A person then holds one such record for each account.
 */
import type { Language } from '../identity/texts';
import type { Account } from './account';
import type { Day } from './day';
import { createAdviceData, type AdviceData } from './samples/advice';
import { createAggregationData, type AggregationData } from './samples/aggregation';
import { createContentData, type ContentData } from './samples/content';
import { createControlsData, type ControlsData } from './samples/controls';
import { createFundsData, type FundsData } from './samples/funds';
import { createDashboardData, type DashboardData } from './samples/dashboard';
import { createHelpData, type HelpData } from './samples/help';
import {
  createEmployerContributionData,
  type EmployerContributionData,
} from './samples/employer-contribution';
import { createPaymentsData, type PaymentsData } from './samples/payments';
import { createPayoutsData, type PayoutsData } from './samples/payouts';
import { createProfileData, type ProfileData } from './samples/profile';
import { createProfitSharingData, type ProfitSharingData } from './samples/profit-sharing';
import { createRedemptionData, type RedemptionData } from './samples/redemption';
import { createRetirementData, type RetirementData } from './samples/retirement';
import { createRightsData, type RightsData } from './samples/rights';
import { createSignInData, type SignInData } from './samples/sign-in';
import { createTimeSavingsData, type TimeSavingsData } from './samples/time-savings';
import { createTransfersData, type TransfersData } from './samples/transfers';

/** Somebody who signs in: one name and password, one account for each company they have saved with. */
export interface Person {
  signInName: string;
  password: string;
  firstName: string;
  lastName: string;
  gender: 'FEMALE' | 'MALE';
  /**
   * A plain date string, so it compares directly with other days.
   */
  born: Day;
  /** What this person is good for, said on the sign-in page. */
  about: Readonly<Record<Language, string>>;
  /**
   * The tuple type demands at least one account, so the first can be read without a check for
   * undefined.
   */
  accounts: readonly [Employee, ...Employee[]];
}

/** One account with the data of every feature. Each has a file in samples/, which says who shows what. */
export interface Employee
  extends
    Account,
    AdviceData,
    AggregationData,
    ContentData,
    ControlsData,
    FundsData,
    DashboardData,
    HelpData,
    PaymentsData,
    EmployerContributionData,
    PayoutsData,
    ProfileData,
    ProfitSharingData,
    RedemptionData,
    RetirementData,
    RightsData,
    SignInData,
    TimeSavingsData,
    TransfersData {}

/**
 * Whether there are several accounts is a fact about the person, which one account cannot tell, so
 * the caller passes it in; only the sign-in data uses it.
 */
export const createEmployee = (account: Account, hasSeveralAccounts: boolean): Employee => {
  // Called once and before the rest, so that employer contribution, profit sharing, time savings
  // and transfers are all given the same payments as the record itself holds.
  const paymentsData = createPaymentsData(account);
  const { payments } = paymentsData;
  // Kept in a variable because profit sharing needs its adviser, which is then the same one as in
  // the advice data.
  const adviceData = createAdviceData(account);
  // The spreads share one level of names: if two factories returned the same property, the later
  // one would silently win. A new feature has to be added here and to the types that Employee
  // extends.
  return {
    ...account,
    ...paymentsData,
    ...createEmployerContributionData(account, payments),
    ...adviceData,
    ...createAggregationData(account),
    ...createContentData(account),
    ...createControlsData(),
    ...createFundsData(account),
    ...createDashboardData(account),
    ...createHelpData(account),
    ...createPayoutsData(account),
    ...createProfileData(account),
    ...createProfitSharingData(account, payments, adviceData.adviser),
    ...createRedemptionData(account),
    ...createRetirementData(account),
    ...createRightsData(account),
    ...createSignInData(account, hasSeveralAccounts),
    ...createTimeSavingsData(account, payments),
    ...createTransfersData(account, payments),
  };
};
