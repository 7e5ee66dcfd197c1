import type { InvestmentCode } from '@core/models/payment-values';
import type { Day } from '../../day';
import { sumOf, type Cents } from '../amounts';
import type { Fund } from '../funds';
import type { Plan } from '../ledger';

/** What each kind of interrogation tells the employee of their days. */
export const GATEWAYS = {
  1: { type: 'TIME_SAVING_ACCOUNT_NO_DAY_NO_AMOUNT', tellsDays: false, tellsValue: false },
  2: { type: 'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT', tellsDays: true, tellsValue: true },
  3: { type: 'TIME_SAVING_ACCOUNT_WITH_DAYS_NO_AMOUNT', tellsDays: true, tellsValue: false },
  4: { type: 'RESTING_DAYS_WITH_DAYS_AND_AMOUNT', tellsDays: true, tellsValue: true },
  5: { type: 'RESTING_DAYS_WITH_DAYS_NO_AMOUNT', tellsDays: true, tellsValue: false },
  6: { type: 'RESTING_DAYS_NO_DAY_NO_AMOUNT', tellsDays: false, tellsValue: false },
} as const satisfies Record<number, { type: InvestmentCode; tellsDays: boolean; tellsValue: boolean }>;

export interface DayType {
  id: string;
  label: readonly [french: string, english: string];
  quantity?: number;
  /** The ledger needs it also where the employee is not told. */
  value: Cents;
  isGross?: boolean;
}

/** What the employer asks of one employee. */
export interface DaysTerms {
  id: number;
  gateway: keyof typeof GATEWAYS;
  closesOn: Day;
  dayTypes: readonly DayType[];
  /** In days a year. */
  limits?: Readonly<Partial<Record<Plan['family'], { remaining: number; max: number }>>>;
  isUnmatched?: boolean;
  /** Offered, but among the savings only once days go into them. */
  unopened?: readonly Plan[];
  /** By plan id: the funds that lock money for another number of years than their plan. */
  locks?: Readonly<Record<string, ReadonlyMap<Fund, number>>>;
  /** By plan id: the fund behind its article 83 option. */
  article83?: Readonly<Record<string, Fund>>;
}

/** Days are counted in whole hundredths, as money is in cents. */
export const hundredths = (days: number): number => Math.round(days * 100);

export const worthOfDays = (
  { dayTypes }: DaysTerms,
  days: readonly { id: string; quantity?: number }[],
): Cents =>
  Math.round(
    sumOf(
      days,
      ({ id, quantity = 0 }) => hundredths(quantity) * (dayTypes.find((one) => one.id === id)?.value ?? 0),
    ) / 100,
  );

/** A limit in days as an amount, at the dearest day: whatever fits in days fits in euros. */
export const worthOfLimit = ({ dayTypes }: DaysTerms, days: number): Cents =>
  Math.round(days * Math.max(...dayTypes.map(({ value }) => value)));
