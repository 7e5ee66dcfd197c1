import type { Amount } from '@core/models/common';
import type { AssetClass, FundCode } from '@core/models/fund-values';
import { addYears, businessDayUntil, daysBetween, yearOf, type Day } from '../day';
import type { Cents, Units } from './amounts';

export interface Fund {
  id: number;
  label: string;
  assetClass: AssetClass;
  /** From 1 to 7. */
  risk: number;
  /** The article of the European rules on sustainable finance that the fund follows. */
  esg: number;
  /** Years for which the money should stay. */
  horizon: number;
  tags?: readonly string[];
  /** The days of its first and last price, as seen from a day. Absent: priced from `OPENING` on. */
  life?: (day: Day) => Life;
  /** Takes no more money. */
  isClosed?: boolean;
  /** Offered beside the plan, not in it. No alert can be set on it. */
  isOutsidePlan?: boolean;
  /** Absent: the usual three. */
  documents?: readonly FundCode[];
  /** Absent: "DAILY". */
  valorization?: string;
  /** The price of a unit in euros when the funds were opened, how it grows in a year, and how far it swings. */
  start: number;
  drift: number;
  swing: number;
}

interface Life {
  first: Day;
  last: Day;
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

  // Nobody holds the following ones: each shows a fund sheet that the others don't.
  launchedThisYear: {
    ...fund(3109, 'Quillane Transition Énergétique', ['ACTION', 5, 9, 5], [48, 0.06, 0.1]),
    life: (day) => ({ first: earliest(`${yearOf(day)}-02-01`, day), last: day }),
  },
  dormant: {
    ...fund(3110, 'Quillane Garanti 2018', ['AUTRE', 2, 6, 5], [20, 0.015, 0.01]),
    life: (day) => ({ first: OPENING, last: earliest('2018-12-31', day) }),
    isClosed: true,
  },
  pricedOnce: {
    ...fund(3111, 'Quillane Relais', ['MONETAIRE', 1, 6, 1], [10, 0, 0]),
    life: (day) => ({ first: day, last: day }),
    isClosed: true,
    valorization: 'MONTHLY',
  },
  withoutReport: {
    ...fund(3112, 'Quillane Euro Sérénité', ['FONDS_EURO', 1, 8, 8], [10, 0.018, 0]),
    documents: ['NOTICE'],
  },
  documented: {
    ...fund(3113, 'Quillane Solidaire', ['MIXTE', 4, 9, 5], [32, 0.04, 0.08]),
    documents: [
      'FICHE',
      'RAPPORT',
      'NOTICE',
      'PRODUIT',
      'REGLEMENT',
      'PERF',
      'FICHE_EXTRA_FINANCIER',
      'VIDEO',
    ],
  },
  // Its price never moves, and no article 7 exists.
  outsidePlan: {
    ...fund(3114, 'Quillane Réserve', ['MONETAIRE', 1, 7, 1], [100, 0, 0]),
    isClosed: true,
    isOutsidePlan: true,
  },
} satisfies Record<string, Fund>;

const earliest = (a: Day, b: Day): Day => (a < b ? a : b);

export const lifeOf = ({ life }: Fund, day: Day): Life => life?.(day) ?? { first: OPENING, last: day };

/** Only the heavy saver's plans offer these. */
export const SERIES_FUNDS: readonly Fund[] = Array.from({ length: 40 }, (_, index) =>
  fund(3201 + index, `Quillane Série ${index + 1}`, ['MIXTE', 4, 8, 5], [20 + index, 0.03, 0.08]),
);

export const ALL_FUNDS: readonly Fund[] = [...Object.values(FUNDS), ...SERIES_FUNDS];
export const orderOf = (wanted: Fund): number => ALL_FUNDS.indexOf(wanted) + 1;

/** The price of a unit in whole ten-thousandths of a euro. A formula, so that no day of the past needs a table. */
export const priceOf = ({ id, start, drift, swing }: Fund, day: Day): number => {
  const years = daysBetween(OPENING, businessDayUntil(day)) / 365.25;
  return Math.round(10_000 * start * (1 + drift) ** years * (1 + swing * Math.sin(2.1 * years + id)));
};

export const eurosPerUnit = (one: Fund, day: Day): number => priceOf(one, day) / 10_000;

export const unitPriceOf = (one: Fund, day: Day): Amount => ({
  value: eurosPerUnit(one, day),
  currencyCode: 'EUR',
});

/** How many units of a shareholding fund make one share of the company. */
const UNITS_IN_SHARE = 2;
export const sharePriceOf = (one: Fund, day: Day): Cents =>
  Math.round((priceOf(one, day) * UNITS_IN_SHARE) / 100);

export const unitsFor = (paid: Cents, price: number): Units => Math.round((paid * 10_000_000) / price);
export const worthOf = (units: Units, price: number): Cents => Math.round((units * price) / 10_000_000);

/** How much the price has grown since a day, in percent with two decimals. */
export const performanceSince = (one: Fund, since: Day, day: Day): number =>
  Math.round((10_000 * priceOf(one, day)) / priceOf(one, since) - 10_000) / 100;

/** Whether the fund was priced all the way from one day to the other. */
export const wasPriced = (one: Fund, since: Day, day: Day): boolean => {
  const { first, last } = lifeOf(one, day);
  return first <= since && day <= last;
};

export const performanceOver = (one: Fund, years: number, day: Day): number | undefined => {
  const since = addYears(day, -years);
  return wasPriced(one, since, day) ? performanceSince(one, since, day) : undefined;
};

/** In the words of every answer that describes a fund. */
export const performancesOf = (one: Fund, day: Day) => ({
  percentagePerformance1year: performanceOver(one, 1, day),
  percentagePerformance3years: performanceOver(one, 3, day),
  percentagePerformance5years: performanceOver(one, 5, day),
});
