import type { Account, ByAccount } from '../account';
import { Bonuses, type Grant } from '../savings/bonuses';
import type { Payments } from '../savings/payments';

export interface ProfitSharingData {
  readonly bonuses: Bonuses;
  /** The company offers its shares at the moment. */
  readonly hasShareholding: boolean;
}

const GRANTS: ByAccount<readonly Grant[]> = {
  camille: [
    { type: 'COMPLEMENTARY_PROFIT_SHARING', cents: 184_035, choice: 'PAYMENT_AND_INVESTMENT' },
    {
      type: 'MANDATORY_PROFIT_SHARING',
      cents: 96_210,
      choice: 'PAYMENT_AND_INVESTMENT',
      isAnswered: true,
    },
  ],
  ines: [
    {
      type: 'COMPLEMENTARY_PROFIT_SHARING',
      cents: 95_000,
      choice: 'PAYMENT_ONLY_OR_INVESTMENT_ONLY',
      processing: 'COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP',
    },
  ],
  hugo: [{ type: 'MANDATORY_PROFIT_SHARING', cents: 61_480, choice: 'INVESTMENT_ONLY', daysLeft: 2 }],
  lucie: [
    {
      type: 'MANDATORY_PROFIT_SHARING',
      cents: 6_240,
      choice: 'PAYMENT_ONLY',
      isSmall: true,
      processing: 'MANDATORY_PROFIT_SHARING_BALANCE',
    },
  ],
};

export const createProfitSharingData = (
  { name, company, portfolio }: Account,
  payments: Payments,
): ProfitSharingData => {
  const hasShareholding = name === 'camille';
  return {
    bonuses: new Bonuses(portfolio, payments, company, hasShareholding, GRANTS[name] ?? []),
    hasShareholding,
  };
};
