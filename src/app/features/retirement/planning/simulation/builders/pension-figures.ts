import type { Dayjs } from 'dayjs';
import { Decimal } from 'decimal.js';
import { NUMBER_OF_MONTHS_IN_A_YEAR } from '../../models/planned-payment';
import type { PensionSimulationVM, PensionVM, RetirementSimulationVM } from '../../models/retirement-plan';

/** The parts of a pension, in the order of the bar and its legend. */
export const PENSION_PLANS = [
  { plan: 'basicPlan', name: 'basic', legend: 'legend-1', color: '#2b6897' },
  { plan: 'complementaryPlan', name: 'complementary', legend: 'legend-2', color: '#0098c7' },
] as const;

/** The longer bar of the synthesis takes half its line, in percent. */
const LONGEST_INCOME_BAR = 50;

const ratio = (part?: number | null, whole?: number | null, scale = 100): number =>
  part && whole ? (part / whole) * scale : 0;

export const simulationAt = (
  simulation: RetirementSimulationVM | undefined,
  age: number | undefined,
): PensionSimulationVM | undefined => simulation?.pensionSimulations?.find((entry) => entry.age === age);

export const hasReachedAge = (birthDate: Dayjs, age: number, now: Dayjs): boolean =>
  birthDate.isBefore(now.subtract(Math.round(age * NUMBER_OF_MONTHS_IN_A_YEAR), 'month'));

/** In percent: the pension of the largest one, and each of its plans of the pension. */
export const pensionBarOf = (pension: PensionVM, maxPensionAmount?: number) => ({
  globalRatio: ratio(pension.amount.value, maxPensionAmount),
  segments: PENSION_PLANS.flatMap((part) => {
    const amount = pension[part.plan]?.amount;
    return amount
      ? [{ ...part, amount: amount.value, ratio: ratio(amount.value, pension.amount.value) }]
      : [];
  }),
});

/** What each plan takes off the pension, then what each adds. */
export const adjustmentsOf = (pension: PensionVM) =>
  (['malus', 'bonus'] as const)
    .flatMap((kind) =>
      PENSION_PLANS.map(({ plan, name }) => ({
        kind,
        name,
        amount: pension[plan]?.[`${kind}Amount`]?.value ?? 0,
        years: kind === 'malus' ? (pension[plan]?.malusYears ?? 0) : 0,
      })),
    )
    .filter(({ amount }) => amount > 0);

/** The last salary, the pension and the gap between them, each only when above 0. A gap needs both. */
export function incomeBarsOf(salary?: number | null, pension?: number | null) {
  const areKnown = typeof salary === 'number' && typeof pension === 'number';
  const largest = areKnown ? Math.max(salary, pension) : 0;
  const bars = [
    { id: 'last-estimated-salary', amount: salary ?? 0 },
    { id: 'selected-pension', amount: pension ?? 0 },
    { id: 'income-delta', amount: areKnown ? Decimal.sub(salary, pension).toNumber() : 0 },
  ] as const;
  return bars
    .filter(({ amount }) => amount > 0)
    .map((bar) => ({ ...bar, ratio: ratio(bar.amount, largest, LONGEST_INCOME_BAR) }));
}
