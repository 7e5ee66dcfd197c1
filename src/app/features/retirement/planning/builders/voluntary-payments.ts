/*
 * Sums up what savers pay into a plan themselves, leaving out company payments and those without a
 * positive amount.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { PaymentFrequency } from '@core/models/retirement-values';
import {
  hasPositiveAmount,
  isCompanyPayment,
  isVoluntaryPayment,
  paymentsOf,
} from '../models/planned-payment';
import type { ActionPlanVM } from '../models/retirement-plan';

export interface VoluntaryPayments {
  /** The plan counts on the saver's own money, once or regularly. */
  hasAny: boolean;
  /** The sums of the recurring payments that are not 0. */
  recurring: { periodicity: PaymentFrequency; amount: number }[];
}

export function buildVoluntaryPayments(plan?: ActionPlanVM | null): VoluntaryPayments {
  // One-time payments stay in this list and so count for hasAny; sumOf filters them out.
  const own = paymentsOf(plan).filter((payment) => !isCompanyPayment(payment) && hasPositiveAmount(payment));
  const sumOf = (periodicity: PaymentFrequency): number =>
    AmountHelper.sum(
      own
        .filter((one) => isVoluntaryPayment(one) && one.periodicity === periodicity)
        .map(({ amount }) => amount.value),
    );
  // The fixed pair sets the order, monthly before yearly, and a period whose sum is 0 disappears.
  return {
    hasAny: own.length > 0,
    recurring: (['MONTHLY', 'YEARLY'] as const)
      .map((periodicity) => ({ periodicity, amount: sumOf(periodicity) }))
      .filter(({ amount }) => amount > 0),
  };
}
