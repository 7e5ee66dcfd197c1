/*
 * Rebuilds the history of past bonuses from the lots they bought, as the amount granted is not
 * looked up anywhere. For each profit-sharing operation it sums the lots, adds back the part paid
 * out and sets the dates around the day of the operation. A bonus marked as unanswered gets a
 * timeline alone; the others also get a reply with one line per offer.
 */
import type { ProfitSharingReply, ProfitSharingTimeline } from '@core/models/profit-sharing';
import { addDays, at } from '../../day';
import { euros, groupsOf, sumOf } from '../amounts';
import { offerId } from '../offers';
import type { Portfolio } from '../portfolio';
import { describeReplied } from './options';

/** How a bonus of the past was answered, where it was not by investing everything. */
export type PastAnswer = 'unanswered' | { paidOutRate: number };

export interface PastBonus {
  timeline: ProfitSharingTimeline;
  reply?: ProfitSharingReply;
}

/**
 * The bonuses that the ledger holds, told from what they bought.
 * @param answers Of the latest ones, newest first.
 */
export const pastBonusesOf = (portfolio: Portfolio, answers: readonly PastAnswer[]): PastBonus[] => {
  const invested = portfolio.ledger.lots.filter(({ origin }) => origin === 'INT' || origin === 'RSB');
  const lotsOf = new Map(groupsOf(invested, ({ operation }) => operation));
  // The filter yields a new array, so sorting does not reorder the portfolio's own list. Sorting
  // must come before the map, because the index picks the answer and answers are given newest
  // first.
  return portfolio.operations
    .filter(({ kind }) => kind === 'PROFIT_SHARINGS')
    .sort((a, b) => b.askedOn.localeCompare(a.askedOn))
    .map(({ id, nature, askedOn: day }, index): PastBonus => {
      const lots = lotsOf.get(id) ?? [];
      const answer = answers[index];
      const paidOutRate = typeof answer === 'object' ? answer.paidOutRate : 0;
      // Lots show just the invested part, so the whole is worked back from it: 75000 cents with 25
      // % paid out gives 75000 * 100 / 75 = 100000. The rate must stay below 100, or the divisor
      // is 0.
      const net = Math.round((sumOf(lots, ({ cents }) => cents) * 100) / (100 - paidOutRate));
      const timeline: ProfitSharingTimeline = {
        id,
        type: nature === 'MANDATORY_PROFIT_SHARING' ? nature : 'COMPLEMENTARY_PROFIT_SHARING',
        status: false,
        lastReplyType: 'NO_RESPONDED',
        lowerShares: false,
        openingDateOfReply: at(addDays(day, -32)),
        replyDeadline: at(addDays(day, -10), '23:59:00'),
        investmentDemandExpectedDate: day,
        paymentDemandExpectedDate: day,
        netAmountAllocated: euros(net),
      };
      if (answer === 'unanswered') return { timeline };

      const sent = { date: at(addDays(day, -20), '19:42:00'), origin: 'WEB' };
      const lines = groupsOf(lots, ({ plan, scheme, fund }) => offerId(plan, scheme ?? fund)).map(
        ([offer, some]) => {
          const [{ plan, scheme, fund }] = some;
          const paid = sumOf(some, ({ cents }) => cents);
          // A mixed reply is told in percent of the whole bonus, the paid part included: 30000 of
          // 100000 cents is 30. Otherwise the line gives its amount.
          const entry = paidOutRate ? { rate: Math.round((paid * 100) / net) } : { amount: euros(paid) };
          return { id: offer, plan, offer: { id: offer, plan, target: scheme ?? fund }, entry };
        },
      );
      return {
        timeline: {
          ...timeline,
          lastReplyType: paidOutRate ? 'MIXED' : 'INVEST_ALL',
          previousReplies: [sent],
        },
        reply: {
          id: `${id}-reply`,
          profitSharingId: id,
          ...sent,
          status: 'VALID',
          ...(paidOutRate > 0 && { payment: { rate: paidOutRate } }),
          products: describeReplied(lines),
        },
      };
    });
};
