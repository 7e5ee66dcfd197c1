import { inject } from '@angular/core';
import { of } from 'rxjs';
import { NavigationService } from '@core/navigation/navigation-service';
import { onEachVisit } from '@core/page/on-each-visit';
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
