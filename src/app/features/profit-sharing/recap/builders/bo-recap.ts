/*
 * Turns a placement and its reply into totals, matched charities and shareholding flags, so that
 * the views needn't match ids themselves. Plans and donation are paired with their replies
 * separately, and each total is taken from its own side. The intermediary check stands apart: it
 * looks up a charity in the options, and an unknown option or charity gives false.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { BoPlaceUtils, type BoProductAndReply } from '../../builders/bo-place-utils';
import type { BoPlace, BoPlaceCharity, BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReply, BoPlaceReplyCharity } from '../../models/bo-reply';
import { BoShareType } from '../../models/bo-values';

/** A placement as the recap and the ending read it. */
export interface BoRecap {
  /**
   * The product may be undefined, so readers must cope with a reply that lacks its plan.
   */
  productFunds: readonly BoProductAndReply<BoPlaceProduct | undefined>[];
  /** In the unit of the reply. */
  totalPlacementAmount: number;
  totalDonationAmount: number;
  /** In the order of the reply. */
  charities: readonly { charity?: BoPlaceCharity; reply: BoPlaceReplyCharity }[];
  hasShareHolding: boolean;
  /**
   * Never true unless `hasShareHolding` is true too.
   */
  hasCompanyShareHolding: boolean;
}

/**
 * Accepts a missing placement or reply. Without a donation pair the charities are an empty list.
 */
export function buildRecap(place?: BoPlace | null, reply?: BoPlaceReply | null): BoRecap {
  const productFunds = BoPlaceUtils.getFundProductsAndReplies(place, reply);
  const donation = BoPlaceUtils.getDonationProductAndReply(place, reply);
  // Tests that the fund is listed in the reply, not that its amount is above zero.
  const holds = ({ reply }: Pick<BoProductAndReply, 'reply'>, id: string) =>
    reply.funds.some(({ investmentId }) => investmentId === id);
  // The fund must be flagged as shareholding in its plan and also be listed in the reply to that
  // same plan. A pair without a product can't match.
  const hasShareHolding = productFunds.some((pair) =>
    pair.product?.funds.some((fund) => fund.shareHolding && holds(pair, fund.investmentId)),
  );
  // Gathered from all plans of the placement, not just the chosen ones; the choice is tested in
  // the result below.
  const companyShares = (place?.productsGroupByCode.flat() ?? [])
    .flatMap(({ funds }) => funds)
    .filter(({ shareType }) => shareType === BoShareType.COMPANY_SHARE);

  // A gift to id 1 is paired with the placement's charity of id 1. If none has that id, the gift
  // is kept and its `charity` is undefined.
  return {
    productFunds,
    totalPlacementAmount: AmountHelper.sum(
      productFunds.map((pair) => BoPlaceUtils.getBoPlaceProductTotalEntered(pair.reply)),
    ),
    totalDonationAmount: BoPlaceUtils.getBoPlaceProductTotalEntered(donation?.reply),
    charities:
      donation?.reply.charities.map((gift) => ({
        charity: donation.product.charities.find(({ id }) => id === gift.id),
        reply: gift,
      })) ?? [],
    hasShareHolding,
    hasCompanyShareHolding:
      hasShareHolding &&
      companyShares.some(({ investmentId }) => productFunds.some((pair) => holds(pair, investmentId))),
  };
}

/** A charity that is paid through an intermediary needs the employee's consent. */
export const isPaidThroughIntermediary = (
  options: readonly Pick<ProfitSharingOption, 'profitSharingId' | 'charities'>[],
  profitSharingId: string | undefined,
  charityId: number | undefined,
): boolean =>
  !!options
    .find((option) => option.profitSharingId === profitSharingId)
    ?.charities?.find(({ id }) => id === charityId)?.intermediaryPayment;
