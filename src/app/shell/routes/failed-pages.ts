import { inject } from '@angular/core';
import { RouterFeatures, withNavigationErrorHandler } from '@angular/router';
import { EventBus } from '@core/events/event-bus';

/** A page whose code does not arrive would leave the employee with a button that does nothing. */
export const withNoticeOfFailedPages = (): RouterFeatures =>
  withNavigationErrorHandler(() => inject(EventBus).publish('HTTP_UNKNOWN'));
