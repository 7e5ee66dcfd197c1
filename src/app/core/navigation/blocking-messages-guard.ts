/*
 * Turns a route's feature code into a navigation answer: `true` lets the page open, and a UrlTree
 * makes the router redirect. Only the first emission of the alerts counts.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { map, of, take } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { LoggerService } from '../logging/logger-service';
import { waitVisibly } from '../page/wait-visibly';
import { BLOCKING_ALERTS } from './blocking-alerts';
import type { RouteData } from './route-data';
import { SavingRoute } from './routes/saving-route';

/** Shows the keeper's message in place of a page while it closes the page's feature. */
export const BlockingMessagesCanActivate: CanActivateFn = (route) => {
  const { blockingMessagesFeatureCode: code } = route.data as RouteData;
  if (!code) {
    inject(LoggerService).warning('Missing feature code in BlockingMessagesCanActivate');
    return of(true);
  }
  // Built before the alerts arrive, because `inject` works only while the guard runs
  // synchronously, not later inside the `map` callback.
  const messages = inject(Router).parseUrl(`/${SavingRoute.BLOCKING_MESSAGES_LINK}`);
  return inject(BLOCKING_ALERTS)(code).pipe(
    take(1),
    waitVisibly(inject(EventBus)),
    map((alerts) => (alerts ? messages : true)),
  );
};
