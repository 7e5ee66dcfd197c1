/*
 * Turns the savings compartments of one tab into entries for a ring chart and its captions.
 * compartmentsOfTab filters and sorts, buildOriginEntries merges compartments that share an
 * origin, and originSlices and originCaptions read the resulting entries without changing them.
 * Rounding happens while the entries are built, so the ring and the captions work from the same
 * amounts. employeeSavingsFamilies stands apart and reads the compartments directly.
 */
import { orderBy, sortBy, uniq } from 'es-toolkit';
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { DonutData } from '@widgets/charts/donut-model';
import { ProductHelper } from '@widgets/savings/product-helper';
import type { SavingOriginCompartment, SavingOriginDetail } from '../models/saving-origin';
import { inOrderOf } from './origin-groups';
import { remainderOf } from './shares';

/** An origin in the ring and its captions. One with sub-origins has no colour of its own. */
export interface OriginEntry extends DonutData {
  /** The origin. */
  libelle: string;
  amount: number;
  subDatas: OriginEntry[];
}

/** Positions in the theme's palette of origins. */
const originColors: Readonly<Partial<Record<string, number>>> = {
  EMPLOYEE_SAVINGS: 0,
  COMPULSORY_CONTRIBUTIONS: 1,
  ALLOWABLE_PAYMENTS: 2,
  PER_INVESTMENTS: 3,
  PEE_INVESTMENTS: 4,
  VOLUNTARY_INVESTMENT: 5,
  PERCO_INVESTMENTS: 6,
  PERCO_INVESTMENTS_ANCIEN: 6,
};

/**
 * Used for origins and again for the sub-origins inside them; a name missing here follows the
 * listed ones.
 */
const originOrder = [
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
  'PEE_INVESTMENTS',
  'PERCO_INVESTMENTS',
  'PER_INVESTMENTS',
  'ALLOWABLE_PAYMENTS',
];

/** Those of a saving tab, the largest first. */
export function compartmentsOfTab(
  detail: SavingOriginDetail,
  tab: SavingTraceOrigin = SavingTraceOrigin.TOTAL,
): SavingOriginCompartment[] {
  // TOTAL keeps everything, ENTREPRISE keeps the PEE family, and another tab keeps the families
  // other than PEE.
  const ofTab = detail.savingOriginCompartments.filter(
    ({ family }) =>
      tab === SavingTraceOrigin.TOTAL ||
      (family === ProductHelper.PEE) === (tab === SavingTraceOrigin.ENTREPRISE),
  );
  return orderBy(ofTab, ['savingAmount'], ['desc']);
}

/** One entry for each origin, in the order of the compartments. */
export function buildOriginEntries(
  compartments: readonly SavingOriginCompartment[],
  palette: readonly string[],
): OriginEntry[] {
  // An origin without a position reads palette[-1], which is undefined, so its entry has no
  // colour.
  const entryOf = (libelle: string, amount: number): OriginEntry => ({
    libelle,
    amount,
    color: palette[originColors[libelle] ?? -1],
    subDatas: [],
  });
  const entries = new Map<string, OriginEntry>();
  for (const { origin, savingAmount, subCompartments } of compartments) {
    const parts = subCompartments.map((part) => entryOf(part.origin, part.savingAmount));
    const entry = entries.get(origin);
    if (entry) {
      // The entry was made in this function, so adding to it in place leaves the compartments as
      // they were.
      entry.amount = AmountHelper.sum([entry.amount, savingAmount]);
      for (const part of parts) addPart(entry, part);
    } else {
      // Ascending, which puts the largest part last, where roundParts looks for the part to
      // adjust, as long as no later compartment adds to this origin.
      entries.set(origin, { ...entryOf(origin, savingAmount), subDatas: sortBy(parts, ['amount']) });
    }
  }
  const all = [...entries.values()];
  roundParts(all.find(({ subDatas }) => subDatas.length));
  // A divided origin loses its colour here, because the ring and the captions take the colours
  // from its parts.
  return all.map((entry) => (entry.subDatas.length ? { ...entry, color: undefined } : entry));
}

function addPart(entry: OriginEntry, part: OriginEntry): void {
  const known = entry.subDatas.find(({ libelle }) => libelle === part.libelle);
  if (known) known.amount = AmountHelper.sum([known.amount, part.amount]);
  else entry.subDatas = orderBy([...entry.subDatas, part], ['amount'], ['desc']);
}

function roundParts(entry?: OriginEntry): void {
  // A part of 0 or less can't take the remainder; without a positive part nothing is rounded.
  const last = entry?.subDatas.filter(({ amount }) => amount > 0).at(-1);
  if (!entry || !last) return;
  const others = entry.subDatas.filter((part) => part !== last).map(({ amount }) => amount);
  // With parts of 20.004 and 30.002 the whole is 50.006, rounded to 50.01; the first counts as
  // 20.00, so the last becomes 30.01.
  last.amount = remainderOf(AmountHelper.roundedAmount(entry.amount), others);
}

/** The origin families in the first compartment of employee savings, unless an insurer keeps it. */
export function employeeSavingsFamilies(compartments: readonly SavingOriginCompartment[]): string[] {
  const first = compartments.find(({ origin }) => origin === 'EMPLOYEE_SAVINGS');
  if (!first || first.isInsuranceProduct) return [];
  const origins = first.investmentOptions
    .flatMap(({ availabilities }) => availabilities)
    .flatMap((availability) => availability.origins);
  // An origin without a family adds nothing to the list.
  return uniq(origins.flatMap(({ originFamily }) => originFamily ?? []));
}

/** The largest first; a single slice of `emptyColor` when nothing is held. */
export function originSlices(entries: readonly OriginEntry[], emptyColor?: string): DonutData[] {
  // A divided origin is replaced by its sub-origins, so its amount isn't drawn twice; amounts of 0
  // or less have no slice.
  const held = entries
    .flatMap((entry) => (entry.subDatas.length ? entry.subDatas : [entry]))
    .filter(({ amount }) => amount > 0);
  const slices = held.length ? orderBy(held, ['amount'], ['desc']) : [{ amount: 1, color: emptyColor }];
  // The order counts down: of three slices, the largest gets 3 and the smallest 1.
  return slices.map(({ amount, color }, index) => ({ amount, color, order: slices.length - index }));
}

/** In the order of the captions. A lone sub-origin only lends its colour to its origin. */
export const originCaptions = (entries: readonly OriginEntry[]): OriginEntry[] =>
  inOrderOf(originOrder, entries, ({ libelle }) => libelle).map((entry) =>
    entry.subDatas.length === 1
      ? { ...entry, color: entry.subDatas[0]?.color, subDatas: [] }
      : { ...entry, subDatas: originCaptions(entry.subDatas) },
  );
