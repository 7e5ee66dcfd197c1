import type { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { SavedFund } from '@core/models/saving';

/** A fund as one line of a list. */
export interface FundByFcp {
  id: number;
  title: string;
  subTitle?: string | null;
  order?: number;
  productCode?: string;
  displayableProductCode?: string;
  displayableProductLabel?: string;
  assetsClass?: AssetClass | null;
  /** In the words of whoever holds it, when it is none of ours. */
  otherAssetsClass?: string;
  levelOfRisk?: number;
  minimumInvestmentPeriod?: number;
  minimumInvestmentPeriodLabel?: string;
  periodUnit?: InvestmentPeriodUnit;
  performances?: FundPerformances;
  planStatus?: string;
  subscribed?: boolean;
  availabilityDate?: string | null;
  amount: number;
  shares?: number;
  gainOrLoss?: number | null;
}

export type FundPerformances = Pick<
  SavedFund,
  'percentagePerformance1year' | 'percentagePerformance3years' | 'percentagePerformance5years'
>;
