/*
 * Turns each exit event of the update pages into a confirmation question on the event bus. The
 * question carries a callback that goes back to the page belonging to that event. All
 * subscriptions are made in the constructor, so no event is answered until the class has been
 * injected somewhere.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { cancelConfirmation } from '../builders/cancel-confirmation';
import { ProfileExit } from '../models/profile-exit';

/**
 * Pairs each exit with the page it returns to; postal, tax and birth share the personal details
 * page.
 */
const EXITS = [
  [ProfileExit.EXIT_IBAN, ProfileRoute.BANK_DETAILS_LINK],
  [ProfileExit.EXIT_POSTAL, ProfileRoute.PERSONAL_DETAILS_LINK],
  [ProfileExit.EXIT_TAX, ProfileRoute.PERSONAL_DETAILS_LINK],
  [ProfileExit.EXIT_BIRTH, ProfileRoute.PERSONAL_DETAILS_LINK],
  [ProfileExit.EXIT_MAIL, ProfileRoute.CONNECTION_AND_SECURITY_LINK],
] as const;

/** Answers the close button of the update pages. One instance for the run, so that each event asks once. */
@Injectable({ providedIn: 'root' })
export class ProfileExitListener {
  /**
   * `takeUntilDestroyed()` without an argument needs an injection context, so the subscriptions
   * have to be made here.
   */
  constructor() {
    const bus = inject(EventBus);
    const pages = inject(PageStack);
    for (const [event, target] of EXITS) {
      // Built once for each exit; every event publishes the same object again.
      const question = cancelConfirmation(() => void pages.backTo(target));
      bus
        .of(event)
        .pipe(takeUntilDestroyed())
        .subscribe(() => bus.publish('MOBILE_CONFIRMATION_POPUP', question));
    }
  }
}
