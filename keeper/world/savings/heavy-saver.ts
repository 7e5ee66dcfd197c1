/*
 * Fills a portfolio with plans that share one list of funds and yearly payments.
 */
import { SERIES_FUNDS } from './funds';
import type { Portfolio } from './portfolio';

const PLANS = 12;

/** For measuring speed: adds twelve plans of forty funds, paid into for ten years. */
export function makeHeavy(portfolio: Portfolio, companyNumber: string): void {
  // A second call adds nothing. The check recognises the shared array itself, so the plans must
  // keep that array and not a copy.
  if (portfolio.ledger.plans.some(({ funds }) => funds === SERIES_FUNDS)) return;
  // Equal parts: 100 / 40 gives 2.5 percent for each fund.
  const into = SERIES_FUNDS.map((fund) => [fund, 100 / SERIES_FUNDS.length] as const);
  for (let index = 1; index <= PLANS; index++) {
    const plan = portfolio.add({
      id: `${companyNumber}-${100 + index}`,
      convention: 100 + index,
      manager: 'KVO',
      code: 'PEE',
      shownCode: 'PEE',
      label: `Plan d’épargne ${index}`,
      family: 'PEE',
      lock: 5,
      funds: SERIES_FUNDS,
    });
    portfolio.yearly(plan, { on: '05-16', from: 10, cents: 400_000, origin: 'INT', into });
  }
}
