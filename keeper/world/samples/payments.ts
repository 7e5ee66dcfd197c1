import type { Account } from '../account';
import { euros, type Cents } from '../savings/amounts';
import { FUNDS, type Fund } from '../savings/funds';
import { Payments } from '../savings/payments';

export interface PaymentsData {
  readonly payments: Payments;
}

/** Under way: a payment by mandate into two plans, and one by card. */
const payIn = (payments: Payments): void => {
  const company = '3307-11';
  const insured = '3307-22';
  const into = (plan: string, fund: Fund, amount: Cents) => ({
    id: plan,
    investmentOptions: [{ id: `${plan}.${fund.id}`, amount: euros(amount) }],
  });
  const { id: mandateId } = payments.addMandate({
    bban: '30004008250001234567843',
    bic: 'BRVLFRPPXXX',
    ibanCountryCode: 'FR',
    ibanKey: 76,
  });
  payments.pay({
    type: 'ONE_TIME',
    products: [into(company, FUNDS.money, 30_000), into(insured, FUNDS.insurer, 12_000)],
    mandateId,
    periodicity: 0,
  });
  payments.confirmCard(payments.payByCard([into(company, FUNDS.money, 8_000)]));
};

export const createPaymentsData = ({ name, portfolio }: Account): PaymentsData => {
  const payments = new Payments(portfolio, name === 'camille');
  if (name === 'ines') payIn(payments);
  return { payments };
};
