/*
 * Completes a plan's product with what its form needs to respect the shareholding ceilings.
 * `apply` reads the ceilings of each shareholding fund from the API record, and `inputRule` weighs
 * them against the overall ones to choose a message and decide whether the input is hidden. The
 * product and its funds are copied, not changed in place, and a plan without shareholding funds
 * comes back as the same object.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import type { Amount } from '@core/models/common';
import type { ProfitSharingProduct, ShareholdingCeilings } from '@core/models/profit-sharing';
import { Texts } from '@design-system/formatters/texts';
import type { BoGlobalContribution } from '../models/bo-contribution';
import type { BoPlaceFund, BoPlaceProduct } from '../models/bo-place';

type Ceilings = ShareholdingCeilings | undefined;

/**
 * Missing ceilings read as 0, just like exhausted ones. Callers must therefore check `whole > 0`
 * before taking `left <= 0` to mean that the ceiling is reached.
 */
export const ceilingValues = (ceilings: Ceilings): { whole: number; left: number } => ({
  whole: ceilings?.globalCeilingAmount?.value ?? 0,
  left: ceilings?.remainingCeilingAmount?.value ?? 0,
});

/** Bounds the shareholding funds of a plan by their own ceilings and by the one over all of them. */
@Injectable({ providedIn: 'root' })
export class BoShareholdingRule {
  private readonly texts = inject(Texts);

  apply(
    product: BoPlaceProduct,
    record: ProfitSharingProduct,
    overall: Ceilings,
    simulation?: BoGlobalContribution | null,
  ): BoPlaceProduct {
    if (!product.funds.some(({ shareHolding }) => shareHolding)) return product;

    const { shareholdingRemainingAmount = 0, shareholdingRemainingPaymentAmount = 0 } = simulation ?? {};
    // Both remainders must be positive; otherwise the product's contribution is passed on
    // unchanged.
    const hasShareholding = shareholdingRemainingAmount > 0 && shareholdingRemainingPaymentAmount > 0;
    const { whole, left } = ceilingValues(overall);
    // The option must match the fund's id and be flagged as shareholding itself. Without a match
    // the ceilings are undefined, hence 0 and 0.
    const ceilingsOf = ({ investmentId }: BoPlaceFund): Ceilings =>
      record.investmentOptions?.find(({ id, shareholding }) => shareholding && id === investmentId)
        ?.shareholdingCeilings;
    return {
      ...product,
      shareHolding: true,
      shareHoldingGlobalAmount: whole,
      shareHoldingRemainingAmount: left,
      contribution: hasShareholding
        ? {
            ...product.contribution,
            shareholdingRemainingAmount,
            shareholdingRemainingPaymentAmount,
            hasShareholding,
          }
        : product.contribution,
      funds: product.funds.map((fund) =>
        fund.shareHolding
          ? {
              ...fund,
              shareHoldingMaxValue: ceilingValues(ceilingsOf(fund)).left,
              ...this.inputRule(ceilingsOf(fund), overall),
            }
          : fund,
      ),
    };
  }

  /**
   * The first case that fits wins. With a fund ceiling of 1000 of which 400 is left, and room
   * under the overall ceiling, the input stays open and the message gets 600 as `invest` and 400
   * as `amount`.
   */
  private inputRule(own: Ceilings, overall: Ceilings): Partial<BoPlaceFund> {
    const fund = ceilingValues(own);
    const all = ceilingValues(overall);
    const amountText = (value: number): string => this.texts.euros(value, '1.');
    const rule = (hideFormInput: boolean, key: string, amount?: Amount): Partial<BoPlaceFund> => ({
      hideFormInput,
      hideFormInputMessage: this.texts.get(key, {
        invest: amountText(Decimal.sub(fund.whole, fund.left).toNumber()),
        amount: amountText(amount?.value ?? 0),
      }),
    });
    // `amount` is the ceiling that closed the input, while `invest` is still worked out from the
    // fund's own figures.
    const closedBy = (ceilings: Ceilings) =>
      rule(true, 'component.transaction.bo.share-holding.no-investment', ceilings?.globalCeilingAmount);

    // The overall ceiling is checked before the fund's own, so when both are used up the message
    // quotes the overall one.
    if (all.whole > 0 && all.left <= 0) return closedBy(overall);
    if (fund.whole > 0 && fund.left <= 0) return closedBy(own);
    // Reached when a ceiling is unknown rather than used up. The empty object leaves the fund's
    // own input settings as they were.
    if (all.left <= 0 || fund.whole <= 0) return {};
    // An untouched ceiling means nothing is invested yet, so the message quotes the full ceiling
    // instead of the remainder.
    return fund.left === fund.whole
      ? rule(false, 'component.transaction.bo.share-holding.invest', own?.globalCeilingAmount)
      : rule(false, 'component.transaction.bo.share-holding.complete', own?.remainingCeilingAmount);
  }
}
