import type { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import type { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';

/** Where a fund sheet was opened, for its traces. */
export interface FundSheetContext {
  fundOrigin: FundSheetOrigin;
  productLabel?: string;
  savingOrigin?: SavingTraceOrigin;
}

/** What a host gives to the fund sheet. */
export interface FundDialogData extends FundSheetContext {
  /** The fund shown first. */
  fundId: number;
  /** The funds that the arrows step through, in order. */
  fundIds?: readonly number[];
  punctualInvestment?: boolean;
  isBoMandatory?: boolean;
  /** Tells the host that an alert was asked for. The fund is stored and the form is opening: do neither again. */
  createOrUpdateFundAlert?: () => void;
}
