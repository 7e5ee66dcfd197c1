import type { ContextUnit } from '@core/models/context-unit';
import type { InvestmentPeriodUnit } from '@core/models/fund-values';
import type { AvailableFund, AvailableProduct } from '@core/models/saving';
import type { FundByFcp } from './fund-by-fcp';
import type { FundInvestmentOptionVm } from './fund-investment-option';

/** A plan with the funds that it offers. Its blocked current account comes first among them, with the id 0. */
export interface AvailableProductVm extends AvailableProduct {
  funds: AvailableProductFundVm[];
}
export type AvailableProductFundVm = AvailableFund;
export type AvailableProductBcaVm = NonNullable<AvailableProduct['bca']>;

/** An entry of the product filter. Each composition has its own instances: compare them by `key`. */
export interface FundGroupKey {
  key: string;
  label: string;
}

/** One column of the synthesis chart: the funds of the same risk and the same recommended period. */
export interface FundSynthesisChartData {
  levelOfRisk: number;
  minimumInvestmentPeriod: number;
  periodUnit: InvestmentPeriodUnit;
  fundDetails: FundByFcp[];
  labels: string[];
}

/** The data of the fund page. The `selected…` fields are the page's initial choices. */
export interface FundSynthesisDetailData {
  composition: ReadonlyMap<FundGroupKey, FundByFcp[]>;
  fundsByFilter: ReadonlyMap<FundGroupKey, FundByFcp[]>;
  fundSynthesisChartDatas: ReadonlyMap<FundGroupKey, FundSynthesisChartData[]>;
  productFilters: FundGroupKey[];
  /** By fund id, with each fund's figures over all products. */
  investmentOptions: ReadonlyMap<number, FundInvestmentOptionVm>;
  selectedProduct: FundGroupKey;
  selectedFunds?: FundByFcp[];
  selectedChart?: FundSynthesisChartData[] | null;
  selectedUnit: ContextUnit;
}
