import { range } from 'es-toolkit';
import { type SavingEstimateItem, SavingEstimateItemType } from '../models/saving-estimate';

export const TABLE_TEXTS = 'component.saving-estimate.tables';

/** Columns count from 1: employee savings, two kinds of voluntary payments, compulsory payments. */
export interface TaxCell {
  column: number;
  span: number;
  /** `excluded` marks money that cannot be released this way. */
  kind: 'line' | 'arrow' | 'empty' | 'excluded' | 'block';
  /** A translation key, with the rate in percent as `tax`. */
  text?: string;
  tax?: number;
  tone?: 'blue' | 'green' | 'net';
}

export interface TaxTable {
  numColumns: number;
  /** False greys the fourth column. */
  mandatoryInvestColumnActive: boolean;
  reverseDeductibility: boolean;
  /** The key of the gross amount; an annuity has none. */
  brut?: string;
  rows: TaxCell[][];
}

const cell = (column: number, kind: TaxCell['kind']): TaxCell => ({ column, span: 1, kind });
const block = (column: number, span: number, tone: TaxCell['tone'], text: string, tax?: number): TaxCell => ({
  column,
  span,
  kind: 'block',
  tone,
  text: `${TABLE_TEXTS}.${text}`,
  tax,
});

/** How each kind of money in a PER is taxed on its way from the gross to the net amount. */
export function buildTaxTable(item: SavingEstimateItem): TaxTable {
  const isResidence = item.type === SavingEstimateItemType.PERCOL_RESIDENCE;
  const isRent = item.type === SavingEstimateItemType.PERCOL_RENT;
  const suffix = isResidence || isRent ? item.type : 'percol-accident';
  const showMandatoryInvestColumn = (item.compulsoryContributionsAmount?.value ?? 0) > 0;
  const numColumns = showMandatoryInvestColumn ? 4 : 3;
  const flow = (kind: 'line' | 'arrow'): TaxCell[] =>
    [1, 2, 3, 4].map((column) => cell(column, column === 4 && isResidence ? 'empty' : kind));

  const levies = (): TaxCell[][] => {
    if (isRent) return [[block(1, 2, 'blue', 'rent-paid'), block(3, 2, 'green', 'rent-free')]];
    const social = (span: number) => block(1, span, 'green', 'gains-social', item.socialContributionRate);
    if (!isResidence) return [[social(4)]];
    return [
      [cell(1, 'line'), block(2, 1, 'blue', 'tax'), cell(3, 'line'), cell(4, 'empty')],
      flow('line'),
      [social(3), cell(4, 'excluded')],
      flow('line'),
      [cell(1, 'line'), block(2, 2, 'green', 'gains-forfait', item.singleContributionRate), cell(4, 'empty')],
    ];
  };
  const rows = [
    flow('line'),
    ...levies(),
    flow('line'),
    flow('arrow'),
    [block(1, 4, 'net', `${suffix}.net`)],
  ];
  return {
    numColumns,
    mandatoryInvestColumnActive: !isResidence,
    reverseDeductibility: isRent,
    brut: isRent ? undefined : `${TABLE_TEXTS}.${suffix}.brut`,
    rows: rows.map((row) =>
      row
        .filter(({ column }) => column <= numColumns)
        .map((one) => ({ ...one, span: Math.min(one.span, numColumns - one.column + 1) })),
    ),
  };
}

/** For narrow screens: a block stands in each column that it spans. */
export const splitSpans = (row: readonly TaxCell[]): TaxCell[] =>
  row.flatMap((one) => range(one.span).map((offset) => ({ ...one, column: one.column + offset, span: 1 })));

/** In percent: the active column, and a strip of each neighbour. */
export function narrowColumnWidth(column: number, activeColumn: number, numColumns: number): number {
  const distance = Math.abs(column - activeColumn);
  if (distance === 0) return 80;
  if (distance > 1) return 0;
  return activeColumn === 1 || activeColumn === numColumns ? 20 : 10;
}
