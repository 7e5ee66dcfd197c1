import { inject } from '@angular/core';
import { merge } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { NavigationService } from '@core/navigation/navigation-service';
import { onEachVisit } from '@core/page/on-each-visit';
import { ProfileStore } from './profile-store';

/** A change of the bank details or the address that starts on the calling page ends there, not in the profile. */
export function returnHereAfterProfileUpdate(): void {
  const bus = inject(EventBus);
  const navigation = inject(NavigationService);
  const store = inject(ProfileStore);
  onEachVisit(() =>
    merge(bus.of('PRE_UPDATE_BANK_DETAILS_EVENT'), bus.of('PRE_UPDATE_POSTAL_DETAILS_EVENT')),
  ).subscribe(() => {
    const here = navigation.getCurrentRouteUrl() ?? null;
    store.patchState({ backRoute: here, afterSuccessRoute: here });
  });
}
