/*
 * Shows the locked savings of the one date named in the route, or an empty state when no group has
 * that date. The groups are taken once, at creation, from the locked detail in the store, so
 * `updateDetails` must have run before the page opens for anything to be found.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { EmptyState } from '@design-system/feedback/empty-state';
import { PageLayout } from '@design-system/page/page-layout';
import { AvailabilityDetailSelect } from '../components/availability-detail-select';
import { ReleaseLabelPipe } from '../components/release-label-pipe';
import { AvailabilityStore } from '../data/availability-store';
import { type AvailabilityDetail, RETIREMENT } from '../models/availability';

/** What is released on one day, or at retirement. */
@Component({
  selector: 'app-availability-date-page',
  imports: [AvailabilityDetailSelect, EmptyState, PageLayout],
  template: `
    <app-page-layout>
      @if (detail.availabilitiesByDate.length) {
        <app-availability-detail-select [availabilityDetail]="detail" />
      } @else {
        <app-empty-state
          class="py-8"
          title="page.availability.empty-title"
          text="page.availability.empty-text"
        />
      }
    </app-page-layout>
  `,
})
export class AvailabilityDatePage {
  private readonly param = inject(ActivatedRoute).snapshot.paramMap.get('date') ?? RETIREMENT;
  /**
   * Groups locked until retirement have no date, so the marker becomes undefined and the strict
   * comparison below finds them.
   */
  private readonly date = this.param === RETIREMENT ? undefined : this.param;
  private readonly groups = inject(AvailabilityStore).getBlockedAssetsDetail()?.availabilitiesByDate ?? [];

  /**
   * Dates are compared as plain text: "2028-06-01" in the route matches a group of "2028-06-01",
   * and no other spelling of that day.
   */
  protected readonly detail: AvailabilityDetail = {
    availabilitiesByDate: this.groups.filter(({ date }) => date === this.date),
  };

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // The pipe gives an empty text for an unreadable date, hence `||` and not `??` before the
    // general title.
    const title = inject(ReleaseLabelPipe).transform(this.date) || 'component.availability.locked-title';
    onEachVisit(() => of(header({ title, back: SavingRoute.AVAILABILITY_LINK }))).subscribe((bar) =>
      breadcrumbs.setBreadcrumb(bar),
    );
  }
}
