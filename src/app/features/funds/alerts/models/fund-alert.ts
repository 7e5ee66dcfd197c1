import type { FundAlert, FundAlertOption } from '@core/models/fund';
import type { FundAlertStatus } from '@core/models/fund-values';

export type FundAlertVm = FundAlert;

/** The employee's alert situation on one fund. */
export type FundAlertOptionVm = FundAlertOption;

/** One card of the alert list. A `…Field` is a translated label, a `…Value` the text beside it. */
export interface FundAlertData {
  alertId: number;
  fundId: number;
  fundLabel: string;
  valuePartField: string;
  valuePartValue: string;
  lastValuationAmount?: number;
  lastValuationDate?: string;
  referenceValuePartField: string;
  referenceValuePartValue: string;
  referenceValuationAmount?: number;
  /** The thresholds, in the alert's unit. */
  topVal?: number | null;
  lowVal?: number | null;
  topValue: string;
  lowValue: string;
  /** Translated. */
  status: string;
  alertStatus: FundAlertStatus;
  /** As received; `expirationDate` is its display text. */
  expirationDateValue?: string;
  expirationDate: string;
}

export interface FundAlertsDetail {
  activeAlerts: FundAlertData[];
  /** The expired alerts, then those whose threshold was reached. */
  expiredAlerts: FundAlertData[];
}
