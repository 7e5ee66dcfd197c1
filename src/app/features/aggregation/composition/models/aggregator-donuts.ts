import type { DonutModel } from '@widgets/charts/donut-model';

/** By product, then by account manager. Without an amount there is no donut. */
export type AggregatorDonuts = { title: string; donut: DonutModel | null }[];

export interface DashboardAggregatorDonut {
  amount: number;
  gainsOrLossAmount: number;
  donut: DonutModel | null;
  /** The earliest valuation. */
  validityDate?: string;
}

export interface DashboardAggregatorDonuts {
  byProductDonut: DashboardAggregatorDonut;
  byAccountManagerDonut: DashboardAggregatorDonut;
  urlSaving: string;
  hasInsurerProducts: boolean;
}
