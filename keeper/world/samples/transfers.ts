import type { Account } from '../account';
import { FUNDS } from '../savings/funds';
import type { Payments } from '../savings/payments';
import { Transfers } from '../savings/transfers';

export interface TransfersData {
  readonly transfers: Transfers;
}

/** Under way: money that moves into another fund of the company plan. */
const moveSavings = (transfers: Transfers): void => {
  const plan = '3307-11';
  transfers.ask({
    issuingProduct: { id: plan, issuingInvestmentOption: { id: `${plan}.${FUNDS.balance.id}` } },
    receivingProduct: {
      id: plan,
      receivingInvestmentOptions: [{ id: `${plan}.${FUNDS.bonds.id}`, rate: 40 }],
    },
  });
};

export const createTransfersData = ({ name, portfolio }: Account, payments: Payments): TransfersData => {
  const transfers = new Transfers(portfolio, payments);
  if (name === 'ines') moveSavings(transfers);
  return { transfers };
};
