import type { Account, ByAccount } from '../account';
import { addDays, businessDayUntil } from '../day';
import type { Cents } from '../savings/amounts';
import { FUNDS, priceOf, type Fund } from '../savings/funds';
import { purchase, type Portfolio } from '../savings/portfolio';

/** A payment still under way, asked on the fund’s dearest day of late, so that it tends to stand at a loss. */
const retractable =
  (fund: Fund, cents: Cents) =>
  (portfolio: Portfolio): void => {
    const [plan] = portfolio.ledger.plans;
    if (!plan) return;
    const day = Array.from({ length: 20 }, (_, ago) =>
      businessDayUntil(addDays(portfolio.valuationDay, -ago - 1)),
    ).reduce((best, one) => (priceOf(fund, one) > priceOf(fund, best) ? one : best));
    const id = `INVESTMENT_DEMANDS-${plan.id}-retractable`;
    const subCompartment = plan.family === 'PEE' ? 'PEE_INVESTMENTS' : 'PERCO_INVESTMENTS';
    const planned = purchase(plan, day, { origin: 'VVO', cents, into: [[fund, 100]], subCompartment }, id);
    portfolio.record({
      id,
      kind: 'INVESTMENT_DEMANDS',
      askedOn: day,
      status: 'SAVED',
      nature: 'VOLUNTARY_INVESTMENT',
      planned,
    });
  };

/** One payment bore charges, and one opened a year of the blocked account. */
const chargedAndBlocked = (portfolio: Portfolio): void => {
  const charged = portfolio.operations
    .filter(({ id, donation }) => id.startsWith('INVESTMENT_DEMANDS-1204-11') && !donation)
    .at(-1);
  if (charged) charged.charges = { fees: 250, socialContributions: 5_398 };

  const exercise = portfolio.ledger.interests.find(({ treatment }) => treatment === 'CAPITALIZATION');
  if (!exercise) return;
  const { plan, cents, start } = exercise;
  portfolio.record({
    id: `INVESTMENT_DEMANDS-${plan.id}-${start}`,
    kind: 'INVESTMENT_DEMANDS',
    askedOn: start,
    status: 'INVESTED',
    nature: 'VOLUNTARY_INVESTMENT',
    asked: { cents },
    blocked: { plan, cents },
  });
};

const SAMPLES: ByAccount<(portfolio: Portfolio) => void> = {
  camille: chargedAndBlocked,
  camilleSecond: retractable(FUNDS.balance, 15_000),
  georges: retractable(FUNDS.bonds, 25_000),
  hugo: retractable(FUNDS.ostrel, 40_000),
  lucie: retractable(FUNDS.balance, 20_000),
};

/** The payments that show each case of the history's detail and of the retraction. The ledger stays as it is. */
export const addPastPayments = ({ name, portfolio }: Pick<Account, 'name' | 'portfolio'>): void =>
  SAMPLES[name]?.(portfolio);
