import type { PlannedPaymentRecord } from '@core/models/retirement';
import { PaymentFrequency, PlannedPaymentType } from '@core/models/retirement-values';
import type { ActionPlanVM, PlannedPaymentVM } from './retirement-plan';

export const NUMBER_OF_MONTHS_IN_A_YEAR = 12;

/** What comes through the employer, in the order in which it is proposed. A plan has at most one of each. */
export const COMPANY_PAYMENT_TYPES: readonly PlannedPaymentType[] = Object.values(PlannedPaymentType).filter(
  (type) => !type.includes('VOLUNTARY_PAYMENT'),
);

/** A one-time payment is neither this nor a company payment: the API may return one, but the plan never offers it. */
export const isVoluntaryPayment = ({ type }: Pick<PlannedPaymentVM, 'type'>): boolean =>
  type === 'RECURRING_VOLUNTARY_PAYMENT';

export const isCompanyPayment = ({ type }: PlannedPaymentVM): boolean => COMPANY_PAYMENT_TYPES.includes(type);

export const hasPositiveAmount = ({ amount }: PlannedPaymentVM): boolean => (amount.value ?? 0) > 0;

export const createPlannedPayment = (
  { type, amount = {}, periodicity }: PlannedPaymentRecord,
  id: number,
): PlannedPaymentVM => ({
  id,
  type,
  amount,
  periodicity,
  isPeriodicityEditable: isVoluntaryPayment({ type }),
});

export const paymentsOf = (plan?: ActionPlanVM | null): readonly PlannedPaymentVM[] =>
  plan?.effortToSave?.plannedPayments ?? [];

export const freeCompanyTypes = (payments: readonly PlannedPaymentVM[]): PlannedPaymentType[] =>
  COMPANY_PAYMENT_TYPES.filter((type) => !payments.some((payment) => payment.type === type));

/** A plan has at most one recurring payment of each periodicity. */
export const freePeriodicities = (payments: readonly PlannedPaymentVM[]): PaymentFrequency[] =>
  Object.values(PaymentFrequency).filter(
    (periodicity) =>
      !payments.some((payment) => isVoluntaryPayment(payment) && payment.periodicity === periodicity),
  );
