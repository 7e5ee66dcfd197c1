import { type ValidatorFn, Validators } from '@angular/forms';
import { Decimal } from 'decimal.js';
import { ContextUnit } from '@core/models/context-unit';
import { FormValidators } from '@design-system/forms/form-validators';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoProductContribution } from '../../models/bo-contribution';
import type { BoPlace, BoPlaceFund, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReplyFund, BoUnit } from '../../models/bo-reply';

/** The price of a share where the amount has to buy whole ones. In percent a rate is posted, and no count. */
const piecePrice = (fund: BoPlaceFund, unit?: BoUnit): number | undefined =>
  (unit !== ContextUnit.PERCENT && fund.shareHolding && fund.allocationInShares && fund.shareValue) ||
  undefined;

const ceilingOf = (fund: BoPlaceFund): number | undefined =>
  (fund.shareHolding && fund.shareHoldingMaxValue) || undefined;

/** The ceiling is in euros. A percent whose worth is unknown passes: the API judges it. */
const ceilingValidator =
  (ceiling: number, unit?: BoUnit, boAmount?: BoAmount): ValidatorFn =>
  ({ value }) =>
    (BoPlaceUtils.toEuros((value as number | null) ?? 0, unit, boAmount) ?? 0) > ceiling
      ? { shareHoldingMax: true }
      : null;

export function fundValidators(fund: BoPlaceFund, unit?: BoUnit, boAmount?: BoAmount): ValidatorFn[] {
  const price = piecePrice(fund, unit);
  const ceiling = ceilingOf(fund);
  const digits =
    unit === ContextUnit.PERCENT ? FormValidators.noDecimalValidator : FormValidators.decimalValidator;
  return [
    Validators.min(0),
    price ? FormValidators.shareHoldingValidator(price) : digits,
    ...(ceiling ? [ceilingValidator(ceiling, unit, boAmount)] : []),
  ];
}

export interface ShareSuggestion {
  amount: number;
  shares: number;
}

/**
 * The nearest amount within the fund's ceiling that buys whole shares for whole cents; nothing when the entry does.
 * At 12.345 a share, only an even count does.
 */
export function suggestShares(
  fund: BoPlaceFund,
  value: number | null,
  unit?: BoUnit,
): ShareSuggestion | undefined {
  const price = piecePrice(fund, unit);
  if (!price || !value || value < 0) return undefined;
  const [, sharesPerLot = 1] = Decimal.mul(price, 100).toFraction();
  const lot = Decimal.mul(price, sharesPerLot);
  const nearest = Decimal.max(Decimal.div(value, lot).round(), 1);
  const lots = Decimal.min(nearest, Decimal.div(ceilingOf(fund) ?? Infinity, lot).floor());
  const amount = lots.times(lot).toNumber();
  return amount && amount !== value ? { amount, shares: lots.times(sharesPerLot).toNumber() } : undefined;
}

export const toReplyFund = (fund: BoPlaceFund, amount: number): BoPlaceReplyFund => ({
  id: fund.byFcp.id,
  investmentId: fund.investmentId,
  shareHolding: fund.shareHolding,
  shareValue: fund.shareValue,
  allocationInShares: fund.allocationInShares,
  interestDistribution: fund.interestDistribution,
  amount,
});

export const isDirectedSchemeDisabled = ({ directedScheme, funds }: BoPlaceProduct): boolean =>
  directedScheme?.subtype === 'GENERATIONAL_FUND' && funds.length > 1 && !directedScheme.subscribed;

export function isDirectedSchemeDisplayed(
  { isInsurance, directedScheme }: BoPlaceProduct,
  fund: BoPlaceFund,
): boolean {
  if (isInsurance) return !!fund.subscribed;
  const needsSubscription = directedScheme?.subtype === 'GRID' || directedScheme?.subtype === 'HORIZON';
  return !needsSubscription || !!directedScheme.subscribed;
}

export const hasEmployerCeiling = (contribution?: BoProductContribution): boolean =>
  !!contribution?.employerCeilingReached || !!contribution?.employerCeilingAmount;

/** Only where the ceilings are this plan's alone, and differ between its shares and its other funds. */
export function showContributionCards(
  { productCode, contribution }: BoPlaceProduct,
  place: BoPlace,
): boolean {
  const namesakes = place.productsGroupByCode.flat().filter((product) => product.productCode === productCode);
  return (
    namesakes.length === 1 &&
    !place.contribution &&
    hasEmployerCeiling(contribution) &&
    !!contribution?.hasShareholding
  );
}
