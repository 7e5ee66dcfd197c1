/*
 * Checks the pure functions that turn a pension into bars, lines of reductions and increases, and
 * an age test. They take plain values, so no Angular setup is needed, and the current time is
 * passed in to keep the age test repeatable.
 */
import dayjs from 'dayjs';
import { euros } from '../../builders/wire';
import type { PensionVM } from '../../models/retirement-plan';
import { adjustmentsOf, hasReachedAge, incomeBarsOf, pensionBarOf } from './pension-figures';

const pension = (plans: Partial<PensionVM>): PensionVM => ({
  amount: euros(1500),
  periodicity: 'MONTHLY',
  ...plans,
});

describe('the figures of a pension', () => {
  // Each expected bar reads id, amount, ratio. The larger amount gets 50, so 1500 against 2000
  // gives 1500 / 2000 * 50 = 37.5. A negative gap is left out, and with one amount unknown there
  // is nothing to compare with, hence ratio 0.
  it.each<[number | undefined, number, string[]]>([
    [2000, 1500, ['last-estimated-salary 2000 50', 'selected-pension 1500 37.5', 'income-delta 500 12.5']],
    [1500, 2000, ['last-estimated-salary 1500 37.5', 'selected-pension 2000 50']],
    [1500, 1500, ['last-estimated-salary 1500 50', 'selected-pension 1500 50']],
    [undefined, 1500, ['selected-pension 1500 0']],
    [0, 0, []],
  ])('sets a salary of %s against a pension of %s', (salary, amount, bars) => {
    expect(incomeBarsOf(salary, amount).map((bar) => `${bar.id} ${bar.amount} ${bar.ratio}`)).toEqual(bars);
  });

  it('gives a gap of whole euros without stray decimals', () => {
    // The gap is the last bar. Binary floating point cannot hold 2048.3 or 1048.3 exactly, so the
    // subtraction goes through Decimal.
    expect(incomeBarsOf(2048.3, 1048.3).at(-1)?.amount).toBe(1000);
  });

  it('draws a pension against the largest one, and leaves out a plan that it lacks', () => {
    const basicOnly = pension({ basicPlan: { amount: euros(1200) }, complementaryPlan: null });
    // 1500 of 2000 is 75 percent, and 1200 of 1500 is 80.
    expect(pensionBarOf(basicOnly, 2000)).toMatchObject({
      globalRatio: 75,
      segments: [{ plan: 'basicPlan', ratio: 80 }],
    });
    // A largest pension of 0 must give 0, not a division by zero.
    expect(pensionBarOf(basicOnly, 0).globalRatio).toBe(0);
  });

  it('lists the reductions above 0, then the increases', () => {
    const lines = adjustmentsOf(
      pension({
        basicPlan: { bonusAmount: euros(40), malusAmount: euros(-5) },
        complementaryPlan: { bonusAmount: euros(0), malusAmount: euros(30), malusYears: 3 },
      }),
    );
    // toMatchObject also compares array lengths, so this proves that the -5 and the 0 are gone.
    expect(lines).toMatchObject([
      { kind: 'malus', name: 'complementary', amount: 30, years: 3 },
      { kind: 'bonus', name: 'basic', amount: 40 },
    ]);
  });

  it.each([
    ['1963-09-10', true],
    ['1963-09-11', false],
  ])('on 10 March 2026, born on %s has reached 62.5 years: %s', (born, isReached) => {
    // 62.5 years are 750 months, which leads back to 10 September 1963 at 09:00. Midnight of the
    // 10th lies before that, midnight of the 11th does not.
    expect(hasReachedAge(dayjs(born), 62.5, dayjs('2026-03-10T09:00'))).toBe(isReached);
  });
});
