/*
 * Checks how a split is completed and judged, in euros and in percent. The cases change one term
 * at a time around a net amount of 1000.3, whose cents show that sums are made in exact decimals.
 */
import { ContextUnit } from '@core/models/context-unit';
import { euros } from '../../testing/fixtures';
import { type BoSplitTerms, checkSplit, complementOf } from './bo-split';

const inEuros: BoSplitTerms = { unit: ContextUnit.EUR, netAmount: 1000.3 };
const inPercent: BoSplitTerms = { ...inEuros, unit: ContextUnit.PERCENT };
const upTo500 = { maximumPayment: { amount: euros(500) } };
const upToHalf = { maximumPayment: { rate: 50 } };

describe('a split', () => {
  it.each([
    ['euros, to the cent', 0.1, inEuros, 1000.2],
    ['percent', 30, inPercent, 70],
    ['nothing in euros without a net amount', 30, { unit: ContextUnit.EUR }, undefined],
  ])('completes %s', (_, part, terms, rest) => {
    expect(complementOf(part, terms)).toBe(rest);
  });

  // 500.01 and 500.29 do add up to 1000.3, so that row fails on the maximum alone. In percent only
  // a maximum rate counts, which is why 90 passes beside a maximum of 500 euros.
  it.each([
    ['parts that add up only in exact decimals', 0.1, 1000.2, inEuros, { isValid: true }],
    ['a cent short', 300, 700.29, inEuros, { isValid: false }],
    ['a part of 0', 0, 1000.3, inEuros, { isValid: false }],
    ['the maximum payment', 500, 500.3, { ...inEuros, ...upTo500 }, { isValid: true }],
    ['a cent more', 500.01, 500.29, { ...inEuros, ...upTo500 }, { isValid: false, exceededMaximum: 500 }],
    [
      'above the maximum rate',
      51,
      49,
      { ...inPercent, ...upToHalf },
      { isValid: false, exceededMaximum: 50 },
    ],
    ['a maximum in the other unit', 90, 10, { ...inPercent, ...upTo500 }, { isValid: true }],
    ['euros without a net amount', 30, 70, { unit: ContextUnit.EUR }, { isValid: false }],
  ])('judges %s', (_, regulation, placement, terms, verdict) => {
    expect(checkSplit(regulation, placement, terms)).toEqual(verdict);
  });
});
