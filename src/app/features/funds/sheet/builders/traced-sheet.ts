import type { FundSheet } from '@core/analytics/catalogue/fund-sheet-traces';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import type { FundSheetContext } from '../models/fund-dialog-data';

/** What `FundSheetTraceBuilder` needs, from a model that carries the context of its sheet. */
export const tracedSheet = (
  isAppMobile: boolean,
  { fundOrigin = FundSheetOrigin.FUND, productLabel, savingOrigin }: Partial<FundSheetContext> = {},
  isBoMandatory?: boolean,
): FundSheet => ({ isAppMobile, fundOrigin, productLabel, savingOrigin, isBoMandatory });
