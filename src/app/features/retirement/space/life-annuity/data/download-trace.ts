/*
 * Supplies a function that traces the download of an annuity document; obtain it in an injection
 * context, after which it can be called at any time, since it already holds the service.
 */
import { inject } from '@angular/core';
import { LifeAnnuityTraces } from '@core/analytics/catalogue/retirement-traces';
import { TraceEventType } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';

export function injectDownloadTrace(): (documentLabel?: string | null) => void {
  const traces = inject(TraceService);
  const analyticsData = LifeAnnuityTraces.LIFE_ANNUITY_DOCUMENT_DOWNLOAD;
  return (documentLabel) =>
    traces.trace({ type: TraceEventType.ACTION, analyticsData, params: { documentLabel } });
}
