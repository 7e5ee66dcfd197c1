import type { RedeemableSavingsAmounts } from '../../models/redeemable-savings';
import type { RedemptionType } from '../../models/redemption-values';

/** The most that may be asked of `total`. Nothing, as long as the ceilings are unknown. */
export function getMaximumAmount(
  total: number,
  amounts: RedeemableSavingsAmounts | undefined,
  type: RedemptionType | undefined,
): number {
  const ceiling = type === 'AVAILABLE' ? amounts?.maximumAvailableAmount : amounts?.maximumAmount;
  return Math.min(total, ceiling ?? 0);
}
