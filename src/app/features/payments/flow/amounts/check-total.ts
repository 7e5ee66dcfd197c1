import type { InvestmentAdditionalInformation } from '@core/models/payment';
import { PaymentMode } from '@core/models/payment-values';
import type { InvestmentMethod } from '../../models/investment-method';

export interface TotalCheck {
  isValid: boolean;
  /** The smallest minimum that the total misses. */
  missedMinimum?: number;
  /** The card's maximum, when the total is above it. */
  exceededMaximum?: number;
  /** No withdrawal can take a total that is too high for the card. */
  isCardOnly: boolean;
}

/** Holds the total of a payment against the keeper's bounds. */
export function checkTotal(
  total: number,
  { type }: InvestmentMethod,
  information: InvestmentAdditionalInformation,
): TotalCheck {
  const lists = (wanted: PaymentMode) => !!information.methods?.some(({ mean }) => mean === wanted);
  const byCard = type === 'ONE_TIME' && lists('BANK_CARD');
  const byWithdrawal = lists('BANK_WITHDRAWAL');

  // The withdrawal's minimum also holds for a payment that will be made by card.
  const missed = [
    byCard ? (information.cardMinimumInvestment ?? 0) : 0,
    byWithdrawal ? (information.withdrawalMinimumInvestment ?? 0) : 0,
  ].filter((minimum) => total < minimum);
  const maximum = byCard ? (information.cardMaximumInvestment ?? Infinity) : Infinity;
  return {
    isValid: total > 0 && !missed.length && (total <= maximum || byWithdrawal),
    missedMinimum: missed.length ? Math.min(...missed) : undefined,
    exceededMaximum: total > maximum ? maximum : undefined,
    isCardOnly: !byWithdrawal,
  };
}
