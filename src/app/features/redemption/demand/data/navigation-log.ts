import { inject } from '@angular/core';
import type { MobileLogFeatureCode, WebLogFeatureCode } from '@core/analytics/log-feature-codes';
import { EventBus } from '@core/events/event-bus';

/** Posts a navigation log for a choice that opens no page of its own. */
export function injectNavigationLog(): (featureCode: MobileLogFeatureCode | WebLogFeatureCode) => void {
  const bus = inject(EventBus);
  return (featureCode) => bus.publish('VIEW', { logData: { navigationLog: { featureCode } } });
}
