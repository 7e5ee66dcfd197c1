import type {
  RedeemableInvestmentOption,
  RedeemableSavingCompartment,
} from '../../models/redeemable-savings';
import { isTotalOfAvailableSavingsForOptionPlaced } from '../../rules/placement-rules';

export const isRedeemable = ({
  referenceAmount,
}: Pick<RedeemableInvestmentOption, 'referenceAmount'>): boolean => referenceAmount > 0;

/**
 * Whether a select-all box is ticked. An option with nothing to redeem is never placed in full: if it counted, the
 * box could never be ticked, and so never be unticked.
 */
export function isAllAsked(origins: readonly RedeemableSavingCompartment[]): boolean {
  const options = origins.flatMap(({ investmentOptions }) => investmentOptions).filter(isRedeemable);
  return options.length > 0 && options.every(isTotalOfAvailableSavingsForOptionPlaced);
}
