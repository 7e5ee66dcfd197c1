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
  /** Called when the employee asks for an alert; the fund shown is already stored for the form. */
  createOrUpdateFundAlert?: () => void;
}
