/*
 * Records two past interest payouts for one plan, each covering several financial years counted
 * back from the current one.
 */
import { businessDayUntil, yearOf } from '../day';
import type { Cents } from './amounts';
import type { Interest, Plan } from './ledger';
import type { Portfolio } from './portfolio';

/** Interest on several financial years at once. Their capital has been released since, so the ledger has none of it. */
export function addPastIncomes(portfolio: Portfolio, plan: Plan): void {
  const year = yearOf(portfolio.today);
  // Any capitalised part, such as 2_500 of 125_000, makes the whole exercise a CAPITALIZATION.
  const exercise = (ago: number, cents: Cents, capitalised: Cents = 0): Interest => ({
    plan,
    start: `${year - ago}-01-01`,
    end: `${year - ago}-12-31`,
    cents,
    capitalised,
    rate: 2,
    treatment: capitalised ? 'CAPITALIZATION' : 'DISTRIBUTION',
  });
  const announce = (ago: number, exercises: Interest[]) => {
    const askedOn = businessDayUntil(`${year - ago}-04-15`);
    portfolio.record({
      id: `INCOMES-${plan.id}-${askedOn}`,
      kind: 'INCOMES',
      askedOn,
      status: 'PAID',
      nature: 'PAID',
      exercises,
    });
  };
  // The same object goes into both announcements, so changing it in one would change the other.
  const last = exercise(8, 110_000);
  announce(4, [last, exercise(10, 64_000), exercise(9, 91_500)]);
  announce(3, [last, exercise(7, 125_000, 2_500)]);
}
