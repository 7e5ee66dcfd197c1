/*
 * Shows one navigation card for each date group of the detail it is given. A group without a date
 * gets the lock icon, and its click emits the retirement marker in place of a date, so the
 * listener always receives a string. It keeps no state of its own: the detail comes in, the
 * clicked date goes out.
 */
import { Component, input, output } from '@angular/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { type AvailabilityDetail, RETIREMENT } from '../models/availability';
import { ReleaseLabelPipe } from './release-label-pipe';

/** The locked savings, one card for each release date. */
@Component({
  selector: 'app-availability-summary',
  imports: [ContextUnitPipe, NavigationCard, ReleaseLabelPipe],
  host: { class: 'grid grid-cols-1 gap-4 md:grid-cols-2' },
  template: `
    @for (group of availabilityDetail().availabilitiesByDate; track group.date) {
      <app-navigation-card
        [card]="{
          isDisplayed: true,
          icon: group.date ? 'event' : 'lock',
          label: group.savingAmount | contextUnit,
          suffix: group.date | releaseLabel,
        }"
        (navClick)="dateClick.emit(group.date ?? retirement)"
      />
    }
  `,
})
export class AvailabilitySummary {
  readonly availabilityDetail = input.required<AvailabilityDetail>();
  /** The group's date, or `RETIREMENT`. */
  readonly dateClick = output<string>();

  /**
   * Held as a field because the template can read class members, not imported constants.
   */
  protected readonly retirement = RETIREMENT;
}
