/*
 * Turns three bus events into moves on the page stack, with subscriptions that last until the
 * injector owning the service is destroyed. Publishers get no answer, and the results of the
 * navigations are not awaited.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { NavigationService } from '@core/navigation/navigation-service';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';

/** Navigates on events of the bus, for pages that don't know the target route. */
@Injectable({ providedIn: 'root' })
export class EventBasedNavigationService {
  constructor() {
    const bus = inject(EventBus);
    const history = inject(NavigationService);
    const pages = inject(PageStack);
    bus
      .of('BACK_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        // With a known previous route the stack goes back to that URL; without one it falls to a
        // plain back().
        const previous = history.getPreviousRouteUrl();
        void (previous ? pages.backTo(previous) : pages.back());
      });
    bus
      .of('UPDATE_POSTAL_DETAILS_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe(() => void pages.forward(`/${ProfileRoute.UPDATE_POSTAL_DETAILS_LINK}`));
    bus
      .of('UPDATE_BANK_DETAILS_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe(() => void pages.forward(`/${ProfileRoute.UPDATE_BANK_DETAILS_LINK}`));
  }
}
