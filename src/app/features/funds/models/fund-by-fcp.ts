import type { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { FundAlertOptionVm } from '../alerts/models/fund-alert';
import type { EsgAllocationCode } from './esg-allocation';

/** One line of a fund list: a fund (FCP), summed over the employee's positions in it. */
export interface FundByFcp extends FundAlertFields {
  /** 0 for a line without a fund sheet, such as the blocked current account. */
  id: number;
  /** A label or a translation key. */
  title: string;
  subTitle?: string | null;
  order?: number;
  productCode?: string | null;
  displayableProductCode?: string | null;
  displayableProductLabel?: string | null;
  assetsClass?: AssetClass | null;
  /** The wording received for a class that is no `AssetClass`; `assetsClass` is then AUTRE. */
  otherAssetsClass?: string;
  /** From 1 to 7. */
  levelOfRisk?: number;
  minimumInvestmentPeriod?: number | null;
  periodUnit?: InvestmentPeriodUnit | null;
  /** Free wording, shown when the period or its unit is missing. */
  minimumInvestmentPeriodLabel?: string;
  performances?: FundPerformances;
  /** "HORS_PE" for a fund held outside the savings plan. */
  planStatus?: string;
  /** Share of the line in an allocation. */
  percent?: number;
  /** Translation key of the valuation frequency. */
  periodicity?: string;
  valuePart?: FundValuePart;
  /** In euros. */
  amount: number;
  shares?: number;
  /** `null` when no position reports one, which is not the same as gains that add up to 0. */
  gainOrLoss?: number | null;
  /** Part of the holding is locked. */
  isBlocked?: boolean;
  availabilityDate?: string | null;
  subscribed?: boolean;
  esgAllocationCode?: EsgAllocationCode;
}

/** What the alert icon and the alert form read. The sentences are translated HTML, their values escaped. */
export interface FundAlertFields {
  /** Present only where an alert can be set. */
  fundAlertOption?: FundAlertOptionVm;
  fundAlertFormFundTitle?: string;
  fundAlertFormPartValue?: string;
  /** The unit values of the existing alert, in euros. */
  referenceValuePart?: number;
  lastValuePart?: number;
  fundAlertFormPartReferenceValue?: string;
  fundAlertFormPartLastValue?: string;
}

/** In percent, over rolling periods that end at the last valuation. */
export interface FundPerformances {
  percentagePerformance1year?: number | null;
  percentagePerformance3years?: number | null;
  percentagePerformance5years?: number | null;
}

/** A unit value in euros, with its valuation date. */
export interface FundValuePart {
  amount?: number;
  date?: string;
}

export interface FundByAssetsClass {
  assetsClass?: AssetClass | null;
  fundIds: number[];
  amount: number;
}

/** A line with the initial values of the fields that are not given. */
export const createFundByFcp = (fields: Pick<FundByFcp, 'id' | 'title'> & Partial<FundByFcp>): FundByFcp => ({
  order: 0,
  amount: 0,
  shares: 0,
  gainOrLoss: null,
  isBlocked: false,
  fundAlertFormPartValue: '',
  ...fields,
});
