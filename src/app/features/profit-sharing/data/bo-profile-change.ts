import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, of, startWith, tap } from 'rxjs';
import { NavigationService } from '@core/navigation/navigation-service';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { ProfileFacade } from '@features/profile/public';

/** A change of bank account or address that starts from this page's payout ends here, not in the profile. */
export function returnAfterProfileChange(): void {
  const navigation = inject(NavigationService);
  const profile = inject(ProfileFacade);
  // At each visit: the profile pages forget the routes once they have used them.
  onEachVisit(() => of(navigation.getCurrentRouteUrl() ?? null)).subscribe((here) => {
    profile.setBackRoute(here);
    profile.setAfterSuccessRoute(here);
  });
}

/** The notice that such a change leaves. It shows during one visit of one page. */
export function injectProfileNotice(): Signal<Alert | undefined> {
  const profile = inject(ProfileFacade);
  return toSignal(
    onEachVisit(() =>
      profile.otpSuccessNotification$.pipe(
        filter(Boolean),
        tap(() => profile.setOtpSuccessNotification(null)),
        startWith(undefined),
      ),
    ),
  );
}
