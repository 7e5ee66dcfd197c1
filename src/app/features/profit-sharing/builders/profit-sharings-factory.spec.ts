/*
 * Checks the comparison of allocations against a list written in the expected order, each entry
 * differing from a common base.
 */
import type { ProfitSharing } from '@core/models/profit-sharing';
import { ProfitSharingsFactory } from './profit-sharings-factory';

it('asks first for what waits for an answer and ends soonest', () => {
  // Later rows break a stronger criterion: one second past the base deadline already ranks below a
  // different type, and an answered allocation comes after unanswered ones despite its earlier
  // deadline.
  const changes: Partial<ProfitSharing>[] = [
    {},
    { processing: 'COMPLEMENTARY_PROFIT_SHARING_BALANCE' },
    { processing: undefined },
    { type: 'MANDATORY_PROFIT_SHARING', processing: 'MANDATORY_PROFIT_SHARING_COMPLEMENT' },
    { replyDeadline: '2026-06-01T00:00:00+02:00' },
    { replyDeadline: undefined },
    { replyType: 'RECEIVE_ALL', replyDeadline: '2026-05-01T00:00:00+02:00' },
    { replyType: undefined },
  ];
  const sorted = changes.map((change, i): ProfitSharing => ({
    id: String(i),
    profitSharingId: String(i),
    type: 'COMPLEMENTARY_PROFIT_SHARING',
    processing: 'COMPLEMENTARY_PROFIT_SHARING_COMPLEMENT',
    replyType: 'NO_RESPONDED',
    replyDeadline: '2026-05-31T23:59:59+02:00',
    splittingMethod: 'PAYMENT_AND_INVESTMENT',
    ...change,
  }));
  // Reversing first means a comparison that returns 0 would fail, as the stable sort would leave
  // the reversed order.
  expect(sorted.toReversed().sort(ProfitSharingsFactory.compareTwoProfitSharings)).toEqual(sorted);
});
