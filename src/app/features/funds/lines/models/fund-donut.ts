import type { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import type { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import type { ValueOf } from '@core/models/value-set';
import type { FundByAssetsClass, FundByFcp } from '../../models/fund-by-fcp';

export const FundDonutType = { FUND: 'fund', ASSETS_CLASS: 'assetsClass' } as const;
export type FundDonutType = ValueOf<typeof FundDonutType>;

/** What a dialog or a host gives to the fund donut. Its lists count where the donut's own inputs are absent. */
export interface FundDonutData {
  byFcps?: readonly FundByFcp[] | null;
  byAssetClasses?: readonly FundByAssetsClass[] | null;
  traceOrigin: FundSheetOrigin;
  traceSavingOrigin?: SavingTraceOrigin;
  /** The savings tab on screen, for the traces. */
  currentTab?: string;
  isDialog?: boolean;
}
