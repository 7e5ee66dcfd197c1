/*
 * Judges what is entered on a placement and turns a breach into translated text. Allocation rules
 * are checked fund by fund: one public method takes form controls, another rebuilds such controls
 * from a stored reply and runs the same check, so both give the same verdict. Two further methods
 * look across plans, at product codes that exclude each other and at a euro ceiling on shares.
 * Nothing is kept between calls, and undefined or an empty list means no objection.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { ProfitSharingAllocationRule } from '@core/models/profit-sharing';
import { ProfitSharingOptionKind } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import type { BoPlace, BoPlaceAllocationError, BoPlaceFund, BoPlaceProduct } from '../models/bo-place';
import type { BoAmount, BoPlaceReply, BoUnit } from '../models/bo-reply';
import { BoPlaceUtils } from './bo-place-utils';

type Maybe<T> = T | null | undefined;

/** What is entered for each fund of a product, in the product's unit; form controls fit. */
export type FundControls = ReadonlyMap<BoPlaceFund, Maybe<{ readonly value: Maybe<number> }>>;

const ERRORS = 'component.transaction.bo.errors';
const CENT = 0.01;

/** The allocation's rules on what is entered for one product. Errors are translated plain texts. */
@Injectable({ providedIn: 'root' })
export class BoPlaceFormValidationHelper {
  private readonly texts = inject(Texts);

  checkBoPlaceReplyAllocutionRules(
    controls: Maybe<FundControls>,
    unit: Maybe<BoUnit>,
    boAmount: Maybe<BoAmount>,
  ): BoPlaceAllocationError[] {
    return [...(controls ?? [])].flatMap(([{ investmentId, allocationRule }, control]) => {
      // An empty control counts as 0, which can break a mandatory rule but passes a minimum or
      // maximum. A fund without a control or a rule is skipped.
      const errorMessage =
        control && allocationRule && this.checkRule(allocationRule, control.value ?? 0, unit, boAmount);
      return errorMessage ? { id: investmentId, errorMessage } : [];
    });
  }

  /** The first filled plan whose amounts break an allocation rule, as they may after a new split. */
  findProductBreakingRules(
    place: BoPlace,
    reply: Maybe<BoPlaceReply>,
    boAmount: Maybe<BoAmount>,
  ): BoPlaceProduct | undefined {
    return BoPlaceUtils.getFundProductsAndReplies(place, reply).find(
      ({ product, reply: { funds, unit } }) => {
        if (!product || !funds.length) return false;
        const entered = new Map(funds.map(({ investmentId, amount }) => [investmentId, amount]));
        // Starts from the plan's funds, not the reply's lines, so a fund missing from the reply is
        // judged as 0 and can still break a mandatory rule.
        const controls = new Map(
          product.funds.map((fund) => [fund, { value: entered.get(fund.investmentId) }]),
        );
        return this.checkBoPlaceReplyAllocutionRules(controls, unit, boAmount).length > 0;
      },
    )?.product;
  }

  checkExclusionErrors(
    place: BoPlace,
    product: BoPlaceProduct,
    reply: Maybe<BoPlaceReply>,
  ): string | undefined {
    const exclusive = place.mutuallyExclusiveProductCodes ?? [];
    if (!reply || !exclusive.some((code) => code === product.productCode)) return undefined;
    // A plan counts as taken while it holds fund lines; an entry kept with emptied funds does not
    // block this one.
    const taken = exclusive.find(
      (code) =>
        code !== product.productCode &&
        reply.products.some((entry) => entry.code === code && entry.funds.length),
    );
    if (taken === undefined) return undefined;
    const other = place.productsGroupByCode.flat().find(({ productCode }) => productCode === taken);
    const key = other?.title === product.title ? 'same-title' : 'error';
    return this.texts.get(`${ERRORS}.exclusion-products.${key}`, {
      produitA: product.title,
      produitB: other?.title ?? taken,
    });
  }

  /** Percents whose worth in euros is unknown pass: the API judges them. */
  checkShareHoldingGlobalError(
    place: BoPlace,
    product: BoPlaceProduct,
    reply: Maybe<BoPlaceReply>,
    controls: FundControls,
    hasSocialShares: Maybe<boolean>,
    boAmount: Maybe<BoAmount>,
  ): string | undefined {
    const remaining = product.shareHoldingRemainingAmount ?? 0;
    if (!place.shareHolding || remaining <= 0 || !reply) return undefined;

    // This product's stored entry is left out because its current controls are added below;
    // keeping it would count the plan twice. Conversion comes before the sum, so entries in euros
    // and in percents can be added.
    const elsewhere = reply.products
      .filter(({ id }) => id !== product.id)
      .flatMap(({ funds, unit }) =>
        funds
          .filter((fund) => fund.shareHolding)
          .map(({ amount }) => BoPlaceUtils.toEuros(amount, unit, boAmount)),
      );
    const here = [...controls]
      .filter(([fund]) => fund.shareHolding)
      .map(([, control]) => BoPlaceUtils.toEuros(control?.value ?? 0, product.unit, boAmount));
    if (AmountHelper.sum([...elsewhere, ...here]) <= remaining) return undefined;
    return this.texts.get(
      hasSocialShares
        ? 'component.transaction.bo.share-holding.global-limit.social-share'
        : 'component.transaction.bo.share-holding.global-limit.stock-share',
      { amount: this.texts.euros(product.shareHoldingGlobalAmount) },
    );
  }

  private checkRule(
    { type, rate, minimumAmount }: ProfitSharingAllocationRule,
    value: number,
    unit: Maybe<BoUnit>,
    boAmount: Maybe<BoAmount>,
  ): string | undefined {
    // Zero means the fund is not chosen, which breaks neither a minimum nor a maximum. A mandatory
    // rule goes on, since leaving the fund out can itself be the breach.
    if (value <= 0 && type !== ProfitSharingOptionKind.MANDATORY) return undefined;

    const worth = BoPlaceUtils.toEuros(value, unit, boAmount);
    const isMinimum = type === ProfitSharingOptionKind.MINIMUM;
    // Comes before the return below because a rule may have a minimum amount and no rate. An entry
    // of 20% worth 40 euros misses a minimum of 50 and fails; an unknown worth moves on to the
    // rate.
    if (isMinimum && minimumAmount && worth !== undefined && Decimal.sub(minimumAmount, worth).gte(CENT))
      return this.error('minimum.superior-euro', new Decimal(minimumAmount), 2);

    const invested = BoPlaceUtils.getAmountToPlace(boAmount, unit);
    if (invested === undefined || rate === undefined) return undefined;
    // A bound mostly lies between two values that can be entered: both of them meet it.
    const [step, decimals, word] = unit === ContextUnit.PERCENT ? [1, 0, 'percentage'] : [CENT, 2, 'euro'];
    // The bound is in the entry's unit: 40% of a 63% placement gives 25.2, so 25 and 26 pass, each
    // less than 1 away, while 24 is 1.2 below and fails.
    const bound = Decimal.mul(invested, rate).div(100);
    const isBelow = bound.minus(value).gte(step);
    const isAbove = Decimal.sub(value, bound).gte(step);
    const error = (key: string) => this.error(key, bound, decimals);

    switch (type) {
      case ProfitSharingOptionKind.MINIMUM:
        // A minimum of 100% is also a ceiling, so exceeding it fails too, with its own text.
        if (rate === 100 && (isBelow || isAbove)) return error(`minimum.${word}`);
        return isBelow ? error(`minimum.superior-${word}`) : undefined;
      case ProfitSharingOptionKind.MAXIMUM:
        return isAbove ? error(`maximum.inferior-${word}`) : undefined;
      case ProfitSharingOptionKind.MANDATORY:
        return isBelow || isAbove ? error(`mandatory.${word}`) : undefined;
    }
  }

  private error(key: string, bound: Decimal, decimals: number): string {
    // Rounding is for display; the comparison used the exact bound. 493.824 euros shows as 493.82,
    // and 400 shows without decimals.
    const rounded = bound.toDecimalPlaces(decimals);
    const amount = this.texts.number(rounded.toNumber(), rounded.isInteger() ? '1.0-0' : '1.2-2');
    return this.texts.get(`${ERRORS}.${key}`, { amount });
  }
}
