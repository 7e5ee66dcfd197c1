import type { AdvisableProductAlert } from './advisable-product-alert';

/** A savings plan that the keeper can watch and advise on. */
export interface AdvisableProduct {
  id: string;
  family: string;
  code: string;
  displayableCode: string;
  label: string;
  amount: number;
  alert: AdvisableProductAlert | null;
}

export interface AdviceProject {
  aim: string;
  /** In years. */
  horizon: number | string;
  id: string;
  productDisplayableCode?: string;
}

export interface ArbitrationProject {
  horizon: number | string;
  displayableProductCode: string;
}

export interface ArbitrationAdvice {
  type: 'PORTFOLIO';
  productId: string;
  orders: { issuingOrder: FundRate; receivingOrders: FundRate[] }[];
}

export interface FundRate {
  fundId: string;
  fundLabel: string;
  ratePercentage: number;
}

export interface ProfitSharingAdviceView {
  id: string;
  assetsDistribution: AssetClassShare[];
  repartitionByAssetClasses: AssetClassShare['repartition'][];
  /** The slices of a donut. `libelle` is the fund's name as plain text. */
  repartitionByFunds: { amount: number; libelle: string; color: string }[];
}

export interface AssetClassShare {
  type: string;
  repartition: { ratio: number; bgColor: string };
}

/** What the advice says to buy within one plan. */
export interface ProductOrders {
  productId: string;
  orders: AdvisedOrder[];
}

export interface AdvisedOrder {
  fundId: string;
  fundIdPrefix: string;
  fundLabel: string;
  amount: number;
  adviceId: string;
}

/** By the position of the fund, the largest share first. */
export const AdviceChartColor: readonly string[] = [
  '#8029C5',
  '#D1005D',
  '#00807F',
  '#1192E9',
  '#FC7278',
  '#520408',
  '#1F9C45',
  '#062499',
  '#F5A3C7',
  '#E0AB08',
  '#00B7B3',
  '#094276',
];
