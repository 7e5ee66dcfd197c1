/*
 * Gives the shapes of a fund, of the pages of its past values and of the alerts set on it. The
 * alert shapes point to their fund by number and carry no `FundRecord`.
 */
import type { Amount } from './common';
import type { FundAlertCondition } from './demands';
import type {
  AssetClass,
  FundAlertChannel,
  FundAlertStatus,
  FundCode,
  InvestmentPeriodUnit,
} from './fund-values';
import type { UnitValue } from './saving';

export interface FundRecord {
  id: number;
  label: string;
  assetClass?: AssetClass;
  levelOfRisk?: number;
  /**
   * Has no meaning without `periodUnit`: 5 with `YEAR` is five years, 5 with `MONTH` five months.
   * Either field may be absent.
   */
  minimumInvestmentPeriod?: number;
  periodUnit?: InvestmentPeriodUnit;
  /** In percent. */
  percentagePerformanceSinceLastValorization?: number;
  percentagePerformanceSinceBeginningOfYear?: number;
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
  percentagePerformanceSinceInception?: number;
  valueAtLaunch?: UnitValue;
  value1year?: UnitValue;
  value3years?: UnitValue;
  value5years?: UnitValue;
  /** At the end of last year. */
  value3112?: UnitValue;
  lastValue?: UnitValue;
  numberDecimalToDisplay?: number;
  /** How often the fund is valued. */
  valorization?: string;
  /** Only when asked for as "DOCUMENTATION". */
  documents?: { type: FundCode; url: string }[];
}

/**
 * One page of past values. `last` tells when to stop asking for more, and `content` may be absent,
 * so allow for that before joining pages.
 */
export interface FundHistoryPage {
  content?: UnitValue[];
  last: boolean;
  totalPages: number;
}

export interface FundAlert {
  id: number;
  fundId: number;
  label: string;
  channel: FundAlertChannel;
  condition?: FundAlertCondition;
  createdDate?: string;
  lastModificationDate?: string;
  expirationDate?: string;
  lastValuationAmount?: Amount;
  lastValuationDate?: string;
  referenceValuationAmount?: Amount;
  status: FundAlertStatus;
}

/** A fund for which an alert can be set. */
export interface FundAlertOption {
  fundId: number;
  lastValuationAmount?: Amount;
  lastValuationDate?: string;
  /**
   * Its `id` is that of the alert, not of the fund. The whole field may be absent.
   */
  alert?: { id: number; status: FundAlertStatus };
}
