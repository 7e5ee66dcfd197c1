import { DateHelper } from '@core/helpers/date-helper';
import { ShareholdingContributionFactory } from '../builders/shareholding-contribution-factory';
import { remainingDays, ShareholdingOperation } from '../models/shareholding';
import { ShareholdingActions, shareholdingFeature } from './shareholding-slice';

const { reducer } = shareholdingFeature;

it('adds the answer to the operation that is held', () => {
  const operation: ShareholdingOperation = {
    id: '1',
    name: 'Shares 2026',
    logoUrl: null,
    endDate: null,
    transactionTypes: new Map(),
    subscription: { answered: false, priceAmount: 25 },
    documents: [],
    calendarPeriod: null,
    hasSocialShares: false,
  };
  const answer = ShareholdingActions.latestSubscriptionLoadSuccess({ amount: 300 });
  const held = reducer(
    undefined,
    ShareholdingActions.currentOperationLoadSuccess({ operation, withDetail: true }),
  );
  expect(reducer(held, answer).currentOperation).toEqual({
    ...operation,
    subscription: { answered: true, priceAmount: 25, replyAmount: 300 },
  });
  expect(reducer(undefined, answer).currentOperation).toBeNull();
});

it('reads a contribution whole or not at all', () => {
  const answer = {
    maximum: { value: 500 },
    received: { value: 0 },
    remaining: { amount: { value: 500 }, paymentNeeded: { value: 250.5 } },
  };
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
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 12) });
  expect(remainingDays({ replyDeadline: DateHelper.createDate().add(hours, 'hour') })).toBe(days);
});
