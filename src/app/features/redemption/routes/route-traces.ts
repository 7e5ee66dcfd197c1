/*
 * Describes to analytics which store a page's trace reads and how its data is made from that
 * store's state, either for the chosen family and case or for the ending.
 */
import {
  createRedemptionEndingData,
  createRedemptionReleaseData,
  type RedemptionTraceCode,
} from '@core/analytics/catalogue/redemption-traces';
import type { AnalyticsDataProvider } from '@core/analytics/trace';
import { RedemptionStore } from '../data/redemption-store';
import type { RedemptionState } from '../models/redemption-state';

/** For a page that is named after the chosen family and case. */
export const releaseTrace = (code: RedemptionTraceCode): AnalyticsDataProvider<RedemptionState> => ({
  storeType: RedemptionStore,
  // With no family or case chosen, the label is passed as undefined instead of throwing.
  provide: (state) =>
    createRedemptionReleaseData(code, {
      family: state.selectedRedemptionEarlyReleaseFamily?.label,
      release: state.selectedRedemptionEarlyRelease?.label,
    }),
});

export const endingTrace: AnalyticsDataProvider<RedemptionState> = {
  storeType: RedemptionStore,
  provide: (state) => createRedemptionEndingData(state.excludeDeductibleVoluntaryPayments),
};
