/*
 * Builds the analytics traces for the savings estimate.
 */
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import type { Trace } from '@core/analytics/trace';

export const archiveTaxesTrace = (isAppMobile: boolean): Trace =>
  SavingTraceBuilder.createSavingCompleteTrace(isAppMobile, SavingTraceCode.SAVING_ESTIMATE_ARCHIVE_TAXES);

/**
 * Items share one trace code, so clicLabel is what tells them apart.
 */
export const estimateItemTrace = (isAppMobile: boolean, clicLabel: string): Trace =>
  SavingTraceBuilder.createSavingCompleteTrace(isAppMobile, SavingTraceCode.SAVING_ESTIMATE_ITEM, {
    clicLabel,
  });
