/*
 * Supplies the stored investor profile of four accounts, each in a different status, and undefined
 * for the others. Answers are numbered by their position, and a computed profile comes from the
 * questionnaire's own rules, so it follows when those change.
 */
import type { InvestorProfileRecord, ProfileAnswer } from '@core/models/advice';
import type { AccountName, ByAccount } from '../account';
import { addDays, at, type Day } from '../day';
import { computeProfile } from '../questionnaire';

/** In the order of the questions; null leaves one out. */
const answersOf = (...values: unknown[]): ProfileAnswer[] =>
  values.flatMap((value, index) => (value === null ? [] : { questionId: String(index + 1), value }));

export const createInvestorProfile = (name: AccountName, today: Day): InvestorProfileRecord | undefined => {
  const camille = answersOf(2, 2, 'HALF', '2016-05-02', ['FUNDS', 'SHARES'], 'WAIT', 'BALANCE');
  const georges = answersOf(3, 0, 'LITTLE', '1998-09-14', ['FUNDS', 'BONDS'], 'SELL', 'SAFE');
  // The null of hugo leaves a gap, giving questions 1, 2, 3, 5 and 6. An empty list, as lucie has,
  // still counts as an answer.
  const profiles: ByAccount<[daysAgo: number, Omit<InvestorProfileRecord, 'id'>]> = {
    camille: [140, { status: 'SCORED', answers: camille, profile: computeProfile(camille) }],
    hugo: [12, { status: 'IN_PROGRESS', answers: answersOf(1, 1, 'ALL', null, ['FUNDS'], 'WAIT') }],
    lucie: [30, { status: 'COMPLETED', answers: answersOf(0, 0, 'HALF', '2020-01-15', [], 'WAIT', 'GAIN') }],
    georges: [900, { status: 'DISABLED', answers: georges, previousProfile: computeProfile(georges) }],
  };
  const sample = profiles[name];
  if (!sample) return undefined;
  const [daysAgo, profile] = sample;
  // The samples carry no id, so each account's single record gets this one.
  return { id: '0', ...profile, lastUpdateDate: at(addDays(today, -daysAgo)) };
};
