/*
 * Chooses between toggles on desktops and select lists on other screens, and hands the same detail
 * to either. Each variant keeps its own grouping and unit, so when the screen crosses the desktop
 * boundary the new one starts again at funds and euros.
 */
import { Component, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { AvailabilityDetail } from '../models/availability';
import { AvailabilityDetailSelect } from './availability-detail-select';
import { AvailabilityDetailToggle } from './availability-detail-toggle';

/** A detail with the controls that suit the screen. */
@Component({
  selector: 'app-availability-detail-container',
  imports: [AvailabilityDetailSelect, AvailabilityDetailToggle],
  host: { class: 'block' },
  template: `
    @if (media.isDesktop()) {
      <app-availability-detail-toggle [availabilityDetail]="availabilityDetail()" />
    } @else {
      <app-availability-detail-select [availabilityDetail]="availabilityDetail()" />
    }
  `,
})
export class AvailabilityDetailContainer {
  readonly availabilityDetail = input.required<AvailabilityDetail>();
  protected readonly media = inject(MediaProvider);
}
