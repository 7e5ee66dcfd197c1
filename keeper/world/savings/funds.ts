import type { AssetClass } from '@core/models/fund-values';
import { addYears, businessDayUntil, daysBetween, type Day } from '../day';
import type { Cents, Units } from './amounts';

export interface Fund {
  id: number;
  label: string;
  assetClass: AssetClass;
  /** From 1 to 7. */
  risk: number;
  /** The article of the European rules on sustainable finance that the fund follows. */
  esg: 6 | 8 | 9;
  /** Years for which the money should stay. */
  horizon: number;
  tags?: readonly string[];
  /** The price of a unit in euros when the funds were opened, how it grows in a year, and how far it swings. */
  start: number;
  drift: number;
  swing: number;
}

export const OPENING: Day = '2014-01-01';

const fund = (
  id: number,
  label: string,
  [assetClass, risk, esg, horizon]: readonly [AssetClass, number, Fund['esg'], number],
  [start, drift, swing]: readonly [number, number, number],
  ...tags: readonly string[]
): Fund => ({ id, label, assetClass, risk, esg, horizon, start, drift, swing, tags });

/** Every fund, in the order in which the screens list them. */
export const FUNDS = {
  money: fund(3101, 'Quillane Monétaire', ['MONETAIRE', 1, 6, 1], [102, 0.012, 0.001]),
  bonds: fund(3102, 'Quillane Obligations', ['OBLIGATIONS', 2, 8, 3], [98, 0.018, 0.03]),
  balance: fund(3103, 'Quillane Équilibre', ['MIXTE', 3, 8, 5], [25, 0.035, 0.07]),
  shares: fund(3104, 'Quillane Actions Monde', ['ACTION', 5, 8, 5], [41, 0.062, 0.14]),
  climate: fund(3105, 'Quillane Actions Climat', ['ACTION', 6, 9, 5], [30, 0.071, 0.18]),
  corvane: fund(
    3106,
    'Corvane Actionnariat',
    ['TITRE_ENTREPRISE', 7, 6, 5],
    [88, -0.03, 0.2],
    'SHAREHOLDING',
  ),
  ostrel: fund(
    3108,
    'Ostrel Actionnariat',
    ['TITRE_ENTREPRISE', 7, 6, 5],
    [64, -0.045, 0.06],
    'SHAREHOLDING',
  ),
  insurer: fund(3107, 'Brevalt Euro', ['FONDS_EURO', 1, 6, 8], [10, 0.02, 0]),
} as const;

export const ALL_FUNDS: readonly Fund[] = Object.values(FUNDS);
export const orderOf = (wanted: Fund): number => ALL_FUNDS.indexOf(wanted) + 1;

/** The price of a unit in whole ten-thousandths of a euro. A formula, so that no day of the past needs a table. */
export const priceOf = ({ id, start, drift, swing }: Fund, day: Day): number => {
  const years = daysBetween(OPENING, businessDayUntil(day)) / 365.25;
  return Math.round(10_000 * start * (1 + drift) ** years * (1 + swing * Math.sin(2.1 * years + id)));
};

export const unitsFor = (paid: Cents, price: number): Units => Math.round((paid * 10_000_000) / price);
export const worthOf = (units: Units, price: number): Cents => Math.round((units * price) / 10_000_000);

/** How much the price has grown since a day, in percent with two decimals. */
export const performanceSince = (one: Fund, since: Day, day: Day): number =>
  Math.round((10_000 * priceOf(one, day)) / priceOf(one, since) - 10_000) / 100;

/** Absent for years before the fund was opened. */
export const performanceOver = (one: Fund, years: number, day: Day): number | undefined => {
  const since = addYears(day, -years);
  return since < OPENING ? undefined : performanceSince(one, since, day);
};
