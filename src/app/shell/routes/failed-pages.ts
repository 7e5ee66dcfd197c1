import { inject } from '@angular/core';
import { RouterFeatures, withNavigationErrorHandler } from '@angular/router';
import { EventBus } from '@core/events/event-bus';

/** Reports a failed lazy load, which would otherwise look like a dead button. */
export const withNoticeOfFailedPages = (): RouterFeatures =>
  withNavigationErrorHandler(() => inject(EventBus).publish('HTTP_UNKNOWN'));
