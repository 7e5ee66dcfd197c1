import type { Dayjs } from 'dayjs';

export type DateRangeKey = 'five' | 'three' | 'one' | 'start';
/** What the employee can choose: a period up to today, or a range of months. */
export type DateUnit = DateRangeKey | 'range';

/** The history of the savings, ready for the chart. Amounts are in euros. */
export interface SavingEvolutionDetail {
  /** Four bands that do not overlap, the oldest first. */
  series: SavingEvolutionSeries[];
  /** Plan codes, as they are shown. */
  enterpriseProducts: string[];
  retirementProducts: string[];
}

export interface SavingEvolutionSeries {
  rangeKey: DateRangeKey;
  /** Ascending by date. */
  points: SavingEvolutionPoint[];
}

export interface SavingEvolutionPoint {
  date: Dayjs;
  total: number;
  /** By plan code; absent when all plans are of one kind. */
  products?: ReadonlyMap<string, number>;
  movements?: SavingEvolutionMovement[];
}

export interface SavingEvolutionMovement {
  /** A translation key. */
  label: string;
  date: Dayjs;
  /** Negative when money left. */
  value: number;
  productCode: string;
  displayableProductCode?: string;
  /** Of a voluntary payment: when it was asked for. */
  requestingDate?: Dayjs;
}

export interface SavingEvolutionFilterOption {
  /** A plan code; empty for the total and for headings. */
  value: string;
  /** A translation key or a plan code. */
  displayName: string;
  /** A heading. */
  disabled: boolean;
}

export interface SavingEvolutionGraphBottomSheet {
  /** The key of a text with the parameter `count`; the titles of the lines are keys too. */
  title: string;
  movementsViewData: { title: string; date: Dayjs; value: number }[];
}
