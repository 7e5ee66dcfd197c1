import { AssetClass, FundAlertStatus, InvestmentPeriodUnit } from '@core/models/fund-values';
import { ValueOf, valueSet } from '@core/models/value-set';
import type { FundAlertOptionVm } from '../alerts/models/fund-alert';
import type { EsgAllocation } from './esg-allocation';

/** Alias of `AssetClass`, the name that the option widgets use. */
export const AssetsClass = AssetClass;
export type AssetsClass = AssetClass;

/** What the alert button of an option card does. */
export const InvestmentOptionAlertAction = valueSet('CREATE', 'UPDATE', 'VIEW');
export type InvestmentOptionAlertAction = ValueOf<typeof InvestmentOptionAlertAction>;

const ALERT_ACTIONS: Readonly<Partial<Record<FundAlertStatus, InvestmentOptionAlertAction>>> = {
  ACTIVE: 'UPDATE',
  EXPIRED: 'UPDATE',
  TERMINATED: 'VIEW',
};

/** `null` where no alert can be set, and for a cancelled or invalid one. */
export function alertActionOf(
  option: FundAlertOptionVm | null | undefined,
): InvestmentOptionAlertAction | null {
  if (!option) return null;
  return option.alert ? (ALERT_ACTIONS[option.alert.status] ?? null) : 'CREATE';
}

/** One option card. */
export interface FundInvestmentOptionVm {
  id: number;
  /** Translated. */
  label: string;
  /** False for the blocked current account. */
  isFund: boolean;
  amount: number;
  shares?: number;
  gainOrLoss?: number | null;
  assetClass?: AssetsClass;
  levelOfRisk?: number;
  alertAction: InvestmentOptionAlertAction | null;
  esgAllocation: EsgAllocation | null;
  /** In percent, over one, three and five years. */
  performances: { one?: number | null; three?: number | null; five?: number | null };
  horizon: { amount: number; type: Lowercase<InvestmentPeriodUnit> } | null;
}
