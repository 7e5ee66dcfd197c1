import { inject } from '@angular/core';
import { ShareholdingAnalyticsTable } from '@core/analytics/catalogue/shareholding-traces';
import type { TraceParams } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';

/** Gives the function that traces a click on the card or the page of the share offer. */
export function injectClickTracer(): (
  code: keyof typeof ShareholdingAnalyticsTable,
  params?: TraceParams,
) => void {
  const traces = inject(TraceService);
  return (code, params) =>
    traces.trace({ type: 'ACTION', analyticsData: ShareholdingAnalyticsTable[code], params });
}
