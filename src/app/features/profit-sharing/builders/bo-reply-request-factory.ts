/*
 * Turns the entries of the reply form into two request bodies: the reply itself and the simulation
 * of a matching contribution. For a reply, the reply type selects `payment`, `placement` or both;
 * each gives a partial object, so a mixed reply is just the two spread together. The simulation
 * takes the same products but converts percentages to euros first. Nothing is kept between calls.
 */
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ContextUnit } from '@core/models/context-unit';
import type {
  MatchingContributionRequest,
  ProfitSharingReplyRequest,
  ProfitSharingShare,
} from '@core/models/profit-sharing';
import { ProfitSharingInputMode, ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { BoAmount, BoPlaceReply, BoPlaceReplyFund, BoUnit } from '../models/bo-reply';

const euros = (value: number): Amount => AmountHelper.initAmount('EUR', value);

/**
 * A product without funds gets no line. The donation product has an empty fund list, so it is
 * dropped here and its charities are collected apart.
 */
const filledProducts = ({ products }: BoPlaceReply) => products.filter(({ funds }) => funds.length);

/**
 * The amount wins over the rate, and 0 counts as an amount because the test is against undefined.
 * With neither, the `payment` key is left out.
 */
function payment(amount?: number, rate?: number): ProfitSharingReplyRequest {
  if (amount !== undefined) return { payment: { amount: euros(amount) } };
  return rate === undefined ? {} : { payment: { rate } };
}

/**
 * The unit is tested first, so a percentage goes out as it was typed. An entry of 150 in a fund
 * allocated in shares worth 30 becomes 5 shares; a missing or zero share value falls back to
 * euros, which also avoids dividing by zero.
 */
function figure(fund: BoPlaceReplyFund, unit?: BoUnit): Partial<ProfitSharingShare> {
  if (unit === ContextUnit.PERCENT) return { rate: fund.amount };
  return fund.allocationInShares && fund.shareValue
    ? { shares: Decimal.div(fund.amount, fund.shareValue).toNumber() }
    : { amount: euros(fund.amount) };
}

function placement(reply: BoPlaceReply): ProfitSharingReplyRequest {
  // One fund with a distribution, in whichever product, is enough to send the interest mode on the
  // lines of all the products, each with its own product's selection.
  const bearsInterest = reply.products.some(({ funds }) =>
    funds.some((fund) => fund.interestDistribution?.length),
  );
  const products = filledProducts(reply).map(({ id, unit, funds, selectedInterestDistribution }) => ({
    id,
    investmentOptions: funds.map((fund) => ({
      id: fund.investmentId,
      ...figure(fund, unit),
      // The API expects the plan's interest mode on each of its lines.
      interestDistribution: bearsInterest ? selectedInterestDistribution : undefined,
      shareholdingTermsRead: fund.shareHolding ? reply.shareHoldingAccept : undefined,
      adviceId: fund.adviceId,
    })),
  }));
  // Read from the unfiltered products, since the one that carries the charities has no funds.
  const charities = reply.products
    .flatMap((product) => product.charities)
    .map(({ id, amount }) => ({ id, amount: euros(amount) }));
  // Spreading `false` adds nothing, so an empty list leaves its key out of the body.
  return { ...(products.length > 0 && { products }), ...(charities.length > 0 && { charities }) };
}

/** Request bodies. Nothing is rounded here: the forms bound the decimals. */
export class BoReplyRequestFactory {
  static buildProfitSharingReply(
    replyType: ProfitSharingReplyType | undefined,
    { netRegulationAmount, regulationRate }: BoAmount = {},
    reply: BoPlaceReply = { products: [] },
    allocationUnit?: ProfitSharingInputMode,
  ): ProfitSharingReplyRequest {
    // A missing or unlisted reply type gives an empty body.
    switch (replyType) {
      case ProfitSharingReplyType.RECEIVE_ALL:
        // The amount is withheld for a percentage-only allocation so that `payment` falls through
        // to the rate of 100. Otherwise the net amount is sent, and 100 serves only when that
        // amount is undefined.
        return payment(
          allocationUnit === ProfitSharingInputMode.PERCENTAGE_ONLY ? undefined : netRegulationAmount,
          100,
        );
      case ProfitSharingReplyType.INVEST_ALL:
        return placement(reply);
      case ProfitSharingReplyType.MIXED:
        return { ...payment(netRegulationAmount, regulationRate), ...placement(reply) };
      default:
        return {};
    }
  }

  /** Always in euros, whatever the unit of the entries. */
  static buildProfitSharingContributionSimulationRequest(
    reply: BoPlaceReply,
    netAmount: number,
    unit: BoUnit | null | undefined,
  ): MatchingContributionRequest {
    // 25 percent of a net amount of 1200 gives 300; with another unit the value is taken as euros
    // already.
    const worth = (value: number): number =>
      unit === ContextUnit.PERCENT ? Decimal.mul(value, netAmount).div(100).toNumber() : value;
    return {
      products: filledProducts(reply).map(({ id, funds }) => ({
        id,
        investmentOptions: funds.map((fund) => ({
          id: fund.investmentId,
          amount: euros(worth(fund.amount)),
        })),
      })),
    };
  }
}
