/*
 * Turns a portfolio advice into the product and the fund movements to show. The checks run first
 * and throw, so a caller never gets a half-filled result. Rates become percentages on both sides
 * of each order.
 */
import type { Advice, AdvisedFund } from '@core/models/advice';
import type { ArbitrationAdvice, FundRate } from '../models/advice';
import { toPercent } from './to-percent';

const toFundRate = ({ fund, rate }: AdvisedFund): FundRate => ({
  fundId: fund?.fundId ?? '',
  fundLabel: fund?.label ?? '',
  ratePercentage: toPercent(rate),
});

export class ArbitrationAdviceFactory {
  static buildArbitrationAdvice(advice?: Advice | null): ArbitrationAdvice {
    if (!advice) throw new Error('Cannot build the arbitration advice: the advice is missing');
    if (advice.type !== 'PORTFOLIO')
      throw new Error('Cannot build the arbitration advice: the advice type is not portfolio');
    const productId = advice.project?.product?.id;
    if (!productId) throw new Error('Cannot build the arbitration advice: the advice has no product');
    // Orders without an `issuingOrder` key are left out; an advice without orders gives an empty
    // list, not an error.
    return {
      type: 'PORTFOLIO',
      productId,
      orders: (advice.advisedOrders ?? [])
        .filter((order) => 'issuingOrder' in order)
        .map(({ issuingOrder, receivingOrders }) => ({
          issuingOrder: toFundRate(issuingOrder),
          receivingOrders: (receivingOrders ?? []).map(toFundRate),
        })),
    };
  }
}
