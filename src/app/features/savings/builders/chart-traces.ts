import {
  SavingDetailMobileTraceBuilder,
  SavingDetailTraceBuilder,
  SavingDetailTraceCode,
} from '@core/analytics/catalogue/saving-detail-traces';
import { SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import type { Trace } from '@core/analytics/trace';
import type { SavingTab } from '../models/saving-detail';

/** A click on a card of the home page, in the phone app. */
export const homeCardTrace = (label: string): Trace =>
  SavingDetailMobileTraceBuilder.createSavingDetailContextualTrace(
    SavingTraceCode.SAVING_DETAIL_TOTAL,
    label,
  );

/** A click on a chart outside the phone app; without a tab, on the total savings. */
export const webChartTrace = (label: string, tab?: SavingTab): Trace =>
  SavingDetailTraceBuilder.createSavingDetailContextualTrace(
    SavingDetailTraceCode.SAVING_DETAIL_DEFAULT_TAG,
    label,
    tab && SavingDetailTraceBuilder.getPageNameAndPageSousCategorieFromCurrentSavingTab(tab),
  );
