/*
 * Runs `checkTotal` on totals at, between and beyond the bounds, for one-time and recurring
 * payments. Both limits are inclusive, and the card's limits do not count for a recurring payment.
 */
import { ONCE, RECURRING } from '../../testing/samples';
import { checkTotal } from './check-total';

const CARD = { type: 'ONE_TIME', mean: 'BANK_CARD' } as const;
const WITHDRAWAL = { type: 'ONE_TIME', mean: 'BANK_WITHDRAWAL' } as const;
/**
 * The two minimums differ, so `missedMinimum` shows which one was reported: 70 passes 50 and
 * misses 100, while 20 misses both and gives the smaller, 50.
 */
const BOUNDS = { cardMinimumInvestment: 100, cardMaximumInvestment: 5000, withdrawalMinimumInvestment: 50 };

describe('checkTotal', () => {
  it.each([
    ['nothing', 0, ONCE, [CARD], { isValid: false }],
    ['the card minimum', 100, ONCE, [CARD, WITHDRAWAL], { isValid: true, missedMinimum: undefined }],
    ['between two minimums', 70, ONCE, [CARD, WITHDRAWAL], { isValid: false, missedMinimum: 100 }],
    ['under both minimums', 20, ONCE, [CARD, WITHDRAWAL], { isValid: false, missedMinimum: 50 }],
    ['the card maximum', 5000, ONCE, [CARD], { isValid: true, exceededMaximum: undefined }],
    [
      'above it, by card only',
      6000,
      ONCE,
      [CARD],
      { isValid: false, exceededMaximum: 5000, isCardOnly: true },
    ],
    ['above it, with a withdrawal', 6000, ONCE, [CARD, WITHDRAWAL], { isValid: true, exceededMaximum: 5000 }],
    ['recurring, under the card minimum', 70, RECURRING, [CARD, WITHDRAWAL], { isValid: true }],
    [
      'recurring, above the card maximum',
      6000,
      RECURRING,
      [CARD, WITHDRAWAL],
      { exceededMaximum: undefined },
    ],
  ])('%s', (_, total, method, methods, expected) => {
    // `toMatchObject` compares only the fields that a row names, so a row can leave out the parts
    // of the result it is not about.
    expect(checkTotal(total, method, { ...BOUNDS, methods })).toMatchObject(expected);
  });
});
