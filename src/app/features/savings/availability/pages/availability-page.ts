/*
 * Loads the savings on a visit, feeds them to the availability store and shows the resulting state
 * in the container. The template draws from the loaded value, so the container appears once there
 * is one, and the layout turns full width at the same moment. Clicks come back as events and lead
 * to the early release page or to the page of one date, which reads the locked detail stored here.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { AvailabilityContainer } from '../components/availability-container';
import { AvailabilityStore } from '../data/availability-store';

/** Which savings are available now, and when the others will be. */
@Component({
  selector: 'app-availability-page',
  imports: [AvailabilityContainer, LoadState, PageLayout],
  template: `
    @let state = load.value();
    <app-page-layout [fullWidth]="!!state">
      <app-load-state [load]="load">
        @if (state) {
          <app-availability-container
            [availability]="state.availability"
            [availabilityNext]="state.availabilityNext"
            [availableAssetsDetail]="state.availableAssetsDetail"
            [blockedAssetsDetail]="state.blockedAssetsDetail"
            [centerDonut]="true"
            [applyPadding]="true"
            (earlyUnlockingNavigate)="openEarlyRelease()"
            (availableDateNavigate)="openDate($event)"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class AvailabilityPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);
  private readonly store = inject(AvailabilityStore);

  /**
   * The state is read after both updates, so it holds the amounts as well as the two details of
   * the savings just received. Reading it earlier could hand the container missing or older
   * details.
   */
  protected readonly load = loadOnVisit(() =>
    this.savings.getSaving(true).pipe(
      map((saving) => {
        this.store.updateAvailability(saving);
        this.store.updateDetails(saving);
        return this.store.state;
      }),
      this.requests.reportFailure('unavailable'),
    ),
  );

  /**
   * The trace is published before the navigation starts, and the outcome of the navigation is not
   * awaited.
   */
  protected openEarlyRelease(): void {
    const code = SavingTraceCode.SAVING_AVAILABILITY_BLOCKED_ACTION_EARLY_RELEASE;
    this.bus.publish('ACTION', SavingTraceBuilder.createSavingMobileTrace(code));
    void this.pages.forward(EarlyReleaseRoute.EARLY_RELEASE);
  }

  /**
   * Receives a date or the retirement marker and makes it the last path segment, as in
   * "…/2028-06-01". Encoding keeps a character such as a slash from splitting the segment.
   */
  protected openDate(date: string): void {
    void this.pages.forward(`${SavingRoute.AVAILABILITY_DATE_LINK}/${encodeURIComponent(date)}`);
  }
}
