/*
 * Checks the wording and order that three builders produce from profit-sharing records: the
 * allocation cards, the texts shown when nobody replies, and the timeline. The builders come from
 * the test injector with the real English translation files, so a change in those files can break
 * an expectation. Each group has its own build helper that holds a valid default record, and a
 * test passes just the fields it changes. The clock is fixed before each test because the
 * deadlines are judged against the current time.
 */
import { TestBed } from '@angular/core/testing';
import type { DefaultInvestments } from '@core/models/profit-sharing';
import { provideTestApp } from '@core/testing/test-app';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import cards from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/operations/allocations/en.json';
import allocations from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/profit-sharing/allocations/en.json';
import steps from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/widgets/allocation-timeline/en.json';
import type { ProfitSharingEvent } from '../models/profit-sharing-timeline';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { CardBoViewModel } from './card-bo-view-model';
import { NoResponseFactory } from './no-response-factory';
import { ProfitSharingTimelineFactory } from './profit-sharing-timeline-factory';

const type = 'MANDATORY_PROFIT_SHARING';
beforeEach(() => {
  // Faking Date alone fixes the current time at noon in Paris on 4 May 2026 and leaves timers
  // real, so asynchronous code is not held up.
  vi.useFakeTimers({ now: new Date('2026-05-04T12:00:00+02:00'), toFake: ['Date'] });
  TestBed.configureTestingModule({
    providers: provideTestApp({ texts: [common, cards, allocations, steps] }),
  });
});
// Restores the real clock so that the fixed date does not leak out of a test.
afterEach(() => void vi.useRealTimers());

describe('allocation cards', () => {
  // The position of each change becomes its profitSharingId, which lets the ordering test tell
  // records apart although they share the id 'record'. The change is spread last, so it wins over
  // the defaults.
  const build = (...changes: Partial<ProfitSharingVM>[]) =>
    TestBed.inject(CardBoViewModel).buildCardBoWithoutAction(
      changes.map((change, index) => ({
        id: 'record',
        profitSharingId: String(index),
        type,
        splittingMethod: 'PAYMENT_AND_INVESTMENT',
        replyType: 'NO_RESPONDED',
        replyDeadline: '2026-05-20T23:59:00',
        ...change,
      })),
    );

  // The first rows surround the warning limit: 6 May 17:00 is 2 days 5 hours away and reads as 3
  // days, while 7 May 13:00 is 3 days 1 hour away and gets no warning. A deadline 14 hours ahead
  // uses the 24-hour wording, a past one is reported as over, and one that is no date gives no
  // warning instead of failing. Where a key is expected, the indicator is the key itself.
  it.each<[Partial<ProfitSharingVM>, string, number, string?]>([
    [{ replyDeadline: '2026-05-06T17:00:00' }, 'NOT_ANSWERED_WITH_WARNING', 1, '3 days left to reply'],
    [{ replyDeadline: '2026-05-07T13:00:00' }, 'NOT_ANSWERED_NO_WARNING', 1, undefined],
    [{ replyDeadline: '2026-05-05T02:00:00' }, 'NOT_ANSWERED_WITH_WARNING', 1, 'Less than 24 hours to reply'],
    [
      { replyDeadline: '2026-05-04T02:00:00' },
      'NOT_ANSWERED_WITH_WARNING',
      1,
      'component.transaction.card-bo.over',
    ],
    [{ replyDeadline: 'soon' }, 'NOT_ANSWERED_NO_WARNING', 1, undefined],
    [{ replyType: 'PAYMENT_REQUIRED' }, 'NOT_ANSWERABLE', 0, undefined],
    [{ replyType: 'DONATE' }, 'ANSWERED', 1, undefined],
    [{ lowerShares: true }, 'NOT_ANSWERED_WITH_WARNING', 0, 'component.transaction.card-bo.lowershare'],
  ])('%j is %s', (change, state, lines, warning) => {
    const [card] = build(change);
    expect([card?.state, card?.content?.length, card?.footer?.warningIndicator]).toEqual([
      state,
      lines,
      warning,
    ]);
  });

  // The records go in from least to most pressing, so the expected order is the exact reverse of
  // the input. The unanswered record due on 10 May, index 6, comes first, ahead of those due on 20
  // May; the answered ones, 2 and 1, follow, and the one with lower shares, 0, ends the list.
  it('come with the most pressing first', () => {
    const built = build(
      { lowerShares: true },
      { replyType: 'MIXED' },
      { replyType: 'INVEST_ALL' },
      { processing: 'MANDATORY_PROFIT_SHARING_COMPLEMENT' },
      { processing: 'MANDATORY_PROFIT_SHARING_BALANCE' },
      { type: 'COMPLEMENTARY_PROFIT_SHARING' },
      { replyDeadline: '2026-05-10T23:59:00' },
    );
    expect(built.map(({ id }) => id).join('')).toBe('6543210');
  });
});

describe('without a reply', () => {
  const net = { value: 500 };
  // The single option has a legal part of 150 at 30 percent and a derogatory part of 500 at 0
  // percent. The two allocated net amounts are left out by default, and a test adds them to get
  // both details.
  const build = (information: Partial<DefaultInvestments['additionalInformation']>) =>
    TestBed.inject(NoResponseFactory).buildNoResponseData({
      items: [
        {
          displayableProductLabel: 'PEE',
          investmentOptions: [
            {
              type: 'FUND',
              label: 'Bonds',
              legal: { rate: 30, amount: { value: 150 } },
              derogatory: { rate: 0, amount: net },
            },
          ],
        },
      ],
      additionalInformation: {
        profitSharingType: type,
        replyDeadline: '2026-05-20T23:59:00',
        ...information,
      },
    });

  it('the legal part is told before the derogatory one', () => {
    const data = build({ legalAllocatedNetAmount: net, derogationAllocatedNetAmount: net });
    expect(data?.noResponseHeaderLabel).toContain('20/05/2026');
    // The patterns are anchored at the start, so they check the order of the two details as well
    // as their content: the one opening with the 30 percent rate, then the one opening with
    // 500.00.
    expect(data?.noResponseDetails).toEqual([
      expect.stringMatching(/^30.*150\.00.* legal part .*Bonds - PEE/),
      expect.stringMatching(/^500\.00.* above the legal minimum /),
    ]);
  });

  // With neither allocated net amount given, the sole detail moves into the header and the list
  // stays empty. The unreadable deadline becomes "in time" in the sentence.
  it('a single detail ends the header, which names no date that it cannot read', () => {
    const data = build({ replyDeadline: 'soon' });
    expect(data).toMatchObject({ isMonoDetail: true, noResponseDetails: [] });
    expect(data?.noResponseHeaderLabel).toMatch(
      /^If you do not reply about your mandatory profit-sharing in time, 500\.00/,
    );
  });
});

describe('the timeline', () => {
  const replied = { previousReplies: [{ date: '2026-05-02T10:00:00', origin: 'WEB' }] };
  // A detail that cannot be built becomes an empty list, so a test fails on its expectation rather
  // than on a missing object.
  const build = (change: Partial<ProfitSharingEvent>) =>
    TestBed.inject(ProfitSharingTimelineFactory).buildDetail({
      id: '1',
      type,
      status: true,
      lastReplyType: 'NO_RESPONDED',
      openingDateOfReply: '2026-04-20T00:00:00',
      replyDeadline: '2026-05-20T23:59:00',
      investmentDemandExpectedDate: '2026-05-30',
      paymentDemandExpectedDate: '2026-06-02',
      ...change,
    })?.timelineRafters ?? [];

  // Each word stands for one step, in order. MIXED ends with two expected-date steps,
  // INVEST_AND_DONATE and RECEIVE_AND_DONATE with one, and DONATE with none. In the last row the
  // investment date of 1 May is already past, yet its step still follows today's.
  it.each<[Partial<ProfitSharingEvent>, string]>([
    [{}, 'check ANSWER warning none'],
    [{ ...replied, lastReplyType: 'MIXED' }, 'check MODIFY tq5:tltoday warning none none'],
    [{ ...replied, lastReplyType: 'MIXED_AND_DONATE' }, 'check MODIFY tq5:tltoday warning none none'],
    [{ ...replied, lastReplyType: 'INVEST_AND_DONATE' }, 'check MODIFY tq5:tltoday warning none'],
    [{ ...replied, lastReplyType: 'RECEIVE_AND_DONATE' }, 'check MODIFY tq5:tltoday warning none'],
    [{ ...replied, lastReplyType: 'DONATE' }, 'check MODIFY tq5:tltoday warning'],
    [{ lowerShares: true }, 'check tq5:tltoday warning'],
    [
      {
        ...replied,
        lastReplyType: 'INVEST_ALL',
        status: false,
        replyDeadline: '2026-05-03',
        investmentDemandExpectedDate: '2026-05-01',
      },
      'check WATCH lock tq5:tltoday none',
    ],
  ])('of %j reads %s', (change, expected) => {
    // A step with a button is read by its button type, so its icon goes unchecked here.
    const told = build(change).map((step) => (step.hasActionButton ? step.actionButtonType : step.chipIcon));
    expect(told).toEqual(expected.split(' '));
  });

  it('writes the deadline as the language does', () => {
    const dates = build({}).map(({ rafterDate }) => rafterDate);
    expect(dates).toContain('Wednesday 20/05/2026, 23:59 (Paris time)');
  });

  // Both ISO durations and milliseconds are accepted: 10,800,000 ms is 3 hours, and PT27H is
  // carried over to 1 day 3 h. Units at zero are left out, as the hours are in P2DT5M. A negative
  // duration or one under a minute gives no label.
  it.each([
    ['P2DT5M', 'You have 2 days, 5 min left to reply.'],
    ['PT27H', 'You have 1 day, 3 h left to reply.'],
    [10_800_000, 'You have 3 h left to reply.'],
    ['-PT3H', undefined],
    ['PT30S', undefined],
  ])('tells %s as "%s"', (remainingDeadline, label) => {
    expect(build({ remainingDeadline }).find((step) => step.isTodayRafter)?.label).toBe(label);
  });
});
