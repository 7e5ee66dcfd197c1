/*
 * Groups the lines of one origin for display, with funds or with plans inside each group. Both
 * views go through buildGroups, which splits the lines, totals and orders the groups, and then
 * corrects the last group that isn't 0 so that the totals add up to the rounded whole. The lines
 * of that group are in turn fitted to its new total by a callback of the view.
 */
import { sortBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { SavingOriginLine } from '../models/saving-origin';
import { giveRemainder } from './shares';

export interface OriginGroup<Line> {
  /** The origin family; of voluntary investments, the sub-origin. */
  origin?: string;
  /**
   * The remainder in the last group that isn't 0; the other groups keep their exact sum.
   */
  totalAmount: number;
  totalUnits: number;
  /**
   * Empty when the amounts of the group cancel out.
   */
  lines: Line[];
}

/**
 * The lines that share a plan label, added up, with the lines themselves kept as funds.
 */
export interface OriginProductLine {
  productLabel?: string;
  productCode: string;
  productAmount: number;
  productUnits: number;
  funds: SavingOriginLine[];
}

/** Of groups and of plans alike. What is not listed follows, in the order met. */
const ORDER = [
  'EMPLOYEE_SAVINGS',
  'RSP',
  'PEE',
  'PERCO',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
  'PEE_INVESTMENTS',
  'PERCO_INVESTMENTS',
  'PER_INVESTMENTS',
  'ALLOWABLE_PAYMENTS',
];

/** A stable sort by the position of each item's key in `order`; unknown keys go last. */
export const inOrderOf = <T extends object>(
  order: readonly (string | undefined)[],
  items: readonly T[],
  keyOf: (item: T) => string | undefined,
): T[] =>
  sortBy(items, [(item) => (order.includes(keyOf(item)) ? order.indexOf(keyOf(item)) : order.length)]);

export const amountOfLines = (lines: readonly SavingOriginLine[]): number =>
  AmountHelper.sum(lines.map(({ amount }) => amount));

const unitsOfLines = (lines: readonly SavingOriginLine[]): number =>
  AmountHelper.sum(lines.map(({ units }) => units));

/** The lines of one origin by family and fund. The given lines stay as they are. */
export const groupByFund = (lines: readonly SavingOriginLine[]): OriginGroup<SavingOriginLine>[] =>
  buildGroups(
    lines,
    (ofGroup) => ofGroup.filter(({ amount }) => amount !== 0),
    (whole, funds) =>
      giveRemainder(
        whole,
        funds,
        ({ amount }) => amount,
        (fund, amount) => ({ ...fund, amount }),
      ),
  );

/** The lines of one origin by family and plan. */
export const groupByProduct = (lines: readonly SavingOriginLine[]): OriginGroup<OriginProductLine>[] =>
  buildGroups(lines, productLinesOf, (whole, products) =>
    giveRemainder(
      whole,
      products,
      ({ productAmount }) => productAmount,
      (product, productAmount) => ({ ...product, productAmount }),
    ),
  );

/**
 * Lines are grouped by label alone, so the code, which also decides the place in ORDER, is that of
 * the label's first line.
 */
const productLinesOf = (lines: SavingOriginLine[]): OriginProductLine[] =>
  Array.from(
    ObjectUtils.groupBy(lines, ({ productLabel }) => productLabel),
    ([productLabel, funds]) => ({
      productLabel,
      productCode: funds[0].productCode,
      productAmount: amountOfLines(funds),
      productUnits: unitsOfLines(funds),
      funds,
    }),
  );

function buildGroups<Line extends { productCode: string }>(
  lines: readonly SavingOriginLine[],
  linesOf: (ofGroup: SavingOriginLine[]) => Line[],
  roundLines: (whole: number, lines: Line[]) => Line[],
): OriginGroup<Line>[] {
  // The first line decides for all of them, so a call must not mix voluntary investments with
  // other origins. Without lines the result is an empty list.
  const key = lines[0]?.type === 'VOLUNTARY_INVESTMENT' ? 'subType' : 'originFamily';
  const groups = Array.from(
    ObjectUtils.groupBy(lines, (line) => line[key]),
    ([origin, ofGroup]): OriginGroup<Line> => {
      const totalAmount = amountOfLines(ofGroup);
      // Amounts such as 50 and -50 cancel out: the group stays, with no lines and no units, and
      // giveRemainder passes over it.
      if (totalAmount === 0) return { origin, totalAmount, totalUnits: 0, lines: [] };
      const ordered = inOrderOf(ORDER, linesOf(ofGroup), ({ productCode }) => productCode);
      return { origin, totalAmount, totalUnits: unitsOfLines(ofGroup), lines: ordered };
    },
  );
  // The groups must be in their final order here, since the last one that isn't 0 takes the
  // remainder. Totals of 10.006 and 20.006 make 30.01, so the last becomes 20 and its lines are
  // then fitted to 20.
  return giveRemainder(
    AmountHelper.roundedAmount(amountOfLines(lines)),
    inOrderOf(ORDER, groups, ({ origin }) => origin),
    ({ totalAmount }) => totalAmount,
    (group, totalAmount) => ({ ...group, totalAmount, lines: roundLines(totalAmount, group.lines) }),
  );
}
