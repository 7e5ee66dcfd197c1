/*
 * Tests two rules of the shareholding models on their own: when a contribution is accepted, and
 * how many days are left to reply.
 */
import { DateHelper } from '@core/helpers/date-helper';
import { ShareholdingContributionFactory } from '../builders/shareholding-contribution-factory';
import { remainingDays } from '../models/shareholding';

it('reads a contribution whole or not at all', () => {
  const answer = {
    maximum: { value: 500 },
    received: { value: 0 },
    remaining: { amount: { value: 500 }, paymentNeeded: { value: 250.5 } },
  };
  // The 0 received is a value and not a gap. Below, the missing `paymentNeeded` alone makes the
  // whole result null.
  expect(ShareholdingContributionFactory.buildContribution(answer)).toEqual({
    maximum: 500,
    received: 0,
    remaining: 500,
    paymentNeeded: 250.5,
  });
  expect(
    ShareholdingContributionFactory.buildContribution({ ...answer, remaining: { amount: { value: 500 } } }),
  ).toBeNull();
});

afterEach(() => void vi.useRealTimers());
it.each([
  [36, 2],
  [24, 1],
  [-6, 0],
])('%i hours before the deadline, %i days remain', (hours, days) => {
  // Months count from 0, so this is noon on 4 May.
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 12) });
  expect(remainingDays({ replyDeadline: DateHelper.createDate().add(hours, 'hour') })).toBe(days);
});
