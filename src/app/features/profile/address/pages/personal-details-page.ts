/*
 * Shows the employee's personal details and opens the pages that change the postal address, the
 * tax address or the birth details. Those pages report success by leaving a notice in the shared
 * profile facade. Each run of the visit callback clears what an earlier visit left, then takes
 * such notices out of the facade and puts them in the local alert that the template shows.
 * Cancelling a change request only publishes an event on the bus.
 */
import { Component, DestroyRef, inject, signal, viewChild } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { PageLayout } from '@design-system/page/page-layout';
import { filter, merge, type Observable, tap } from 'rxjs';
import { BirthInformationFacade } from '../../birth/data/birth-information-facade';
import { ProfileFacade } from '../../data/profile-facade';
import { DETAILS_SAVED, hasText } from '../../data/profile-notice';
import { ProfileExit } from '../../models/profile-exit';
import { PersonalDetailsComponent } from '../components/personal-details-component';

/**
 * Turns a facade slot into a one-time message: the slot is emptied before the alert reaches the
 * subscriber, so a later visit does not find it again. Null values are dropped, which also absorbs
 * the null written here. The setter is called as a plain function, so it must work without its
 * facade as `this`.
 */
const takeFrom = (slot$: Observable<Alert | null>, set: (alert: null) => void): Observable<Alert> =>
  slot$.pipe(
    filter(Boolean),
    tap(() => set(null)),
  );

@Component({
  selector: 'app-personal-details-page',
  imports: [PageLayout, PersonalDetailsComponent],
  template: `
    <app-page-layout>
      <app-personal-details-component
        [alert]="alert()"
        (updatePostalAddress)="goToUpdatePostalAddress()"
        (updateTaxAddress)="goToUpdateTaxAddress()"
        (updateBirthDetails)="goToUpdateBirthDetails()"
        (cancelChangeRequest)="showCancelChangeRequestDialog()"
      />
    </app-page-layout>
  `,
})
export class PersonalDetailsPage {
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  private readonly frame = viewChild.required(PageLayout);

  protected readonly alert = signal<Alert | null>(null);

  constructor() {
    const facade = inject(ProfileFacade);
    const birth = inject(BirthInformationFacade);
    onEachVisit(() => {
      // The old alert goes first, because the merged streams below may emit a waiting notice as
      // soon as they are subscribed.
      this.alert.set(null);
      facade.resetWipAddress();
      birth.updateBirthInformationToCertify(null);
      // A notice whose text is not the saved one is filtered out before the clearing step, so it
      // stays in its slot.
      return merge(
        takeFrom(
          facade.otpSuccessNotification$.pipe(filter(hasText(DETAILS_SAVED))),
          facade.setOtpSuccessNotification,
        ),
        takeFrom(
          facade.cancelAddressChangeRequestSuccessNotification$,
          facade.setCancelAddressChangeRequestSuccessNotification,
        ),
      );
    }).subscribe((alert) => {
      this.alert.set(alert);
      this.frame().scrollToTop();
    });
    // The back route lives in the shared facade and would otherwise outlast this page.
    inject(DestroyRef).onDestroy(() => facade.setBackRoute(null));
  }

  protected goToUpdatePostalAddress(): void {
    void this.pages.forward(ProfileRoute.UPDATE_POSTAL_DETAILS_LINK);
  }

  protected goToUpdateTaxAddress(): void {
    void this.pages.forward(ProfileRoute.UPDATE_TAX_DETAILS_LINK);
  }

  protected goToUpdateBirthDetails(): void {
    void this.pages.forward(ProfileRoute.UPDATE_BIRTH_DETAILS_LINK);
  }

  protected showCancelChangeRequestDialog(): void {
    this.bus.publish(ProfileExit.CANCEL_ADDRESS_MODIFICATION);
  }
}
