import type { Dayjs } from 'dayjs';
import type { FundRecord } from '@core/models/fund';
import type { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { DocumentItem } from '@design-system/links/document-item';
import type { FundAlertOptionVm } from '../../alerts/models/fund-alert';
import type { FundRangeKey } from '../builders/fund-date-range-helper';
import type { FundSheetContext } from './fund-dialog-data';

/** Everything that the sheet shows of one fund. */
export interface FundDetailModel {
  fund: FundRecord;
  fundDetailAssets: FundDetailAssets;
  fundDetailValueParts: FundDetailValueParts;
  fundDetailDocuments: FundDetailDocuments;
  fundDetailPresentation?: FundDetailPresentation;
  /** Absent until the history has loaded. */
  fundDetailEvolution?: FundDetailEvolution;
  fundAlertOption?: FundAlertOptionVm;
}

export interface FundDetailAssets {
  assetsClass?: AssetClass;
  levelOfRisk?: number;
  minimumInvestmentPeriod?: number;
  periodUnit?: InvestmentPeriodUnit;
  performances: FundDetailPerformance[];
}

export interface FundDetailPerformance {
  /** Translated. */
  label: string;
  percentagePerformance: number;
}

export interface FundDetailValueParts {
  /** Newest first. */
  parts: FundDetailValuePart[];
  /** How often the fund is valued, translated. */
  valorization: string;
}

export interface FundDetailValuePart {
  amount: number;
  /** As `contextUnit` reads it, such as "1.4-4". */
  digitsInfo?: string;
  /** Translated. */
  label: string;
  date: Dayjs;
}

export interface FundDetailDocuments extends Partial<FundSheetContext> {
  listeDocuments: DocumentItem[];
}

export interface FundDetailPresentation extends Partial<FundSheetContext> {
  /** Of the video. */
  url: string;
}

export interface FundDetailEvolution extends Partial<FundSheetContext> {
  /** Disjoint periods, the oldest first. */
  series: FundEvolutionSeries[];
}

export interface FundEvolutionSeries {
  rangeKey: FundRangeKey;
  /** Oldest first. */
  points: FundEvolutionPoint[];
}

export interface FundEvolutionPoint {
  date: Dayjs;
  value: number;
  label?: string;
}
