/*
 * Stateless calculations on a placement and its reply: pairing entries with their plans,
 * totalling, converting between percents and euros, and choosing units and reply types. Entries
 * are matched to plans by id, and an entry with charities is treated as the donation. Methods that
 * change a reply return new objects and leave their input as it was, so callers have to store the
 * result.
 */
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { ProfitSharingInputMode, ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BoPlace, BoPlaceEdit, BoPlaceProduct, ID_CHARITIES } from '../models/bo-place';
import type { BoAmount, BoPlaceReply, BoPlaceReplyProduct, BoUnit } from '../models/bo-reply';
import type { ProfitSharingReplyVM } from '../models/profit-sharing-vm';

type Maybe<T> = T | null | undefined;
/**
 * Just the two codes, so that a product record of the API fits as well as a built plan.
 */
type Coded = Pick<BoPlaceProduct, 'displayableCode' | 'productCode'>;

export interface BoProductAndReply<Product = BoPlaceProduct> {
  product: Product;
  reply: BoPlaceReplyProduct;
}

/** Pure helpers of the placement. Sums are exact decimals. */
export class BoPlaceUtils {
  /** Also a withdrawn donation, which has no charity left, is no plan. */
  static getFundProductsAndReplies(
    place: Maybe<BoPlace>,
    reply: Maybe<BoPlaceReply>,
  ): BoProductAndReply<BoPlaceProduct | undefined>[] {
    if (!place || !reply) return [];
    const products = place.productsGroupByCode.flat();
    // An entry whose id is not in the place is kept with an undefined product, so callers must
    // handle that case.
    return reply.products
      .filter((entry) => entry.id !== ID_CHARITIES && !BoPlaceUtils.isDonationProduct(entry))
      .map((entry) => ({ product: products.find(({ id }) => id === entry.id), reply: entry }));
  }

  static getDonationProductAndReply(
    place: Maybe<BoPlace>,
    reply: Maybe<BoPlaceReply>,
  ): BoProductAndReply | null {
    const donation = reply?.products.find((entry) => BoPlaceUtils.isDonationProduct(entry));
    return donation && place?.donationProduct ? { product: place.donationProduct, reply: donation } : null;
  }

  static isDonationProduct(product: BoPlaceReplyProduct): boolean {
    return product.charities.length > 0;
  }

  static getBoPlaceProductTotalEntered(product: Maybe<BoPlaceReplyProduct>): number {
    if (!product) return 0;
    const lines = BoPlaceUtils.isDonationProduct(product) ? product.charities : product.funds;
    return AmountHelper.sum(lines.map(({ amount }) => amount));
  }

  static getBoPlaceTotalEntered(reply: Maybe<BoPlaceReply>): number {
    // Figures are added as entered, without conversion, so the total has a meaning only while the
    // entries share one unit.
    return AmountHelper.sum(
      (reply?.products ?? []).map((entry) => BoPlaceUtils.getBoPlaceProductTotalEntered(entry)),
    );
  }

  /** Without what was placed on plans whose directed scheme has changed since: they offer other lines now. */
  static dropChangedPlans(reply: BoPlaceReply, before: BoPlace, after: BoPlace): BoPlaceReply {
    // Identifies a plan by its subscribed line. A plan with none gives undefined both before and
    // after, which compares equal and keeps its entry.
    const schemeOf = (place: BoPlace, planId: string) =>
      place.productsGroupByCode
        .flat()
        .find(({ id }) => id === planId)
        ?.funds.find(({ subscribed }) => subscribed)?.investmentId;
    // A changed plan keeps its entry and unit but loses its lines and its advised mark; unchanged
    // entries are passed on as the same objects.
    return {
      ...reply,
      products: reply.products.map((entry) =>
        schemeOf(before, entry.id) === schemeOf(after, entry.id)
          ? entry
          : { ...entry, funds: [], advised: false },
      ),
    };
  }

  /** What the products other than this one hold. */
  static getTotalEnteredElsewhere(reply: Maybe<BoPlaceReply>, productId: string): number {
    return BoPlaceUtils.getBoPlaceTotalEntered({
      products: reply?.products.filter(({ id }) => id !== productId) ?? [],
    });
  }

  /** The invested part in that unit. */
  static getAmountToPlace(amount: Maybe<BoAmount>, unit: Maybe<BoUnit>): number | undefined {
    // An undefined unit is read as euros here, as it is in toEuros.
    return unit === ContextUnit.PERCENT ? amount?.placementRate : amount?.netPlacementAmount;
  }

  /** What an entry is worth; unknown for a percent while the invested part is not known in euros. */
  static toEuros(value: number, unit: Maybe<BoUnit>, amount: Maybe<BoAmount>): number | undefined {
    if (unit !== ContextUnit.PERCENT) return value;
    if (amount?.netPlacementAmount === undefined || !amount.placementRate) return undefined;
    // Percents are shares of the whole sum, not of the invested part. With 500 euros invested at a
    // rate of 60, an entry of 30 is worth 30 × 500 / 60 = 250. The check above also keeps a zero
    // rate from becoming a divisor.
    return Decimal.mul(value, amount.netPlacementAmount).div(amount.placementRate).toNumber();
  }

  /** The first one is the default. */
  static getAvailableUnits(mode: Maybe<ProfitSharingInputMode>): [BoUnit, ...BoUnit[]] {
    if (mode === ProfitSharingInputMode.PERCENTAGE_ONLY) return [ContextUnit.PERCENT];
    return mode === ProfitSharingInputMode.AMOUNT_ONLY
      ? [ContextUnit.EUR]
      : [ContextUnit.EUR, ContextUnit.PERCENT];
  }

  static isBoCardAnswerable({ replyType }: { replyType?: ProfitSharingReplyType }): boolean {
    return replyType === ProfitSharingReplyType.PAYMENT_REQUIRED;
  }

  /** The donation that leaves a round sum to place. */
  static calculateSolidaryRoundedAmount(amount: number): number {
    // Up to 10 the gift is 1, or the whole amount if that is smaller: 0.5 gives 0.5. Above 10 it
    // is the remainder, so 1,234.56 gives 4.56 and leaves 1,230. A multiple of 10 has no remainder
    // and gives 10 instead of nothing.
    if (amount <= 10) return Math.min(amount, 1);
    return Decimal.mod(amount, 10).toNumber() || 10;
  }

  static getReplyTypeWithProfitSharingReply(
    reply: Partial<Pick<ProfitSharingReplyVM, 'payment' | 'products' | 'charities'>>,
  ): ProfitSharingReplyType {
    if (!reply.payment) return ProfitSharingReplyType.INVEST_ALL;
    const isPlaced = !!reply.products?.length || !!reply.charities?.length;
    return isPlaced ? ProfitSharingReplyType.MIXED : ProfitSharingReplyType.RECEIVE_ALL;
  }

  static getSelectedUnitByBoPlaceEdit({
    replyType,
    boAmount,
    boPlaceReply,
  }: BoPlaceEdit): BoUnit | undefined {
    // A reply that invests takes its unit from its first product and has none if the list is
    // empty. When everything is paid out, the presence of a regulation rate tells percents from
    // euros.
    if (replyType !== ProfitSharingReplyType.RECEIVE_ALL) return boPlaceReply.products[0]?.unit;
    return boAmount.regulationRate === undefined ? ContextUnit.EUR : ContextUnit.PERCENT;
  }

  static getDisplayableProductCode(product: Coded): string {
    return product.displayableCode || (product.productCode ?? '');
  }

  static getDisplayableProductCodeFromBoPlaceProduct(product: BoPlaceProduct): string {
    return BoPlaceUtils.getDisplayableProductCode(product);
  }

  /**
   * The product's entry as its form starts from it: without funds that were entered in another unit. The reply
   * stays as it is until `BoFacade.updateReplyProduct`.
   */
  static getOrCreateReplyProduct(reply: Maybe<BoPlaceReply>, product: BoPlaceProduct): BoPlaceReplyProduct {
    const { id, productCode: code } = product;
    const entry = reply?.products.find((held) => held.id === id);
    // The unit set on the product wins over the stored one.
    const unit = product.unit ?? entry?.unit;
    if (!entry) return { id, code, unit, funds: [], charities: [] };
    // Lines in another unit are dropped, not converted: 40 entered as a percent must not come back
    // as 40 euros.
    return entry.unit === unit ? entry : { ...entry, unit, funds: [], advised: false };
  }
}
