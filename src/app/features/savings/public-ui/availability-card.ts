/*
 * Shows the current and the next availability as donuts inside a link card, with a footer for the
 * next release. It takes no inputs: both figures come from the facade as streams, turned into
 * signals that the template reads.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CardFooter } from '@design-system/cards/card-footer';
import { DetailLinkCard } from '@design-system/cards/detail-link-card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { AvailabilityDonuts } from '../availability/components/availability-donuts';
import { AvailabilityFacade } from '../availability/data/availability-facade';

/** What is available, what is locked and what is released next. The home page listens to its click. */
@Component({
  selector: 'app-availability-card',
  imports: [
    AvailabilityDonuts,
    CardFooter,
    ContextUnitPipe,
    DetailLinkCard,
    LocalDateFormatPipe,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @let release = next();
    <app-detail-link-card>
      <app-availability-donuts
        [current]="current()"
        [next]="release"
        [showTitle]="false"
        [centerDonut]="true"
        [donutsWidthTablet]="94"
      />
      @if (release?.showNext) {
        <app-card-footer class="text-center" backgroundColor="blue" data-testid="next">
          {{ 'component.availability-mobile.next' | translate }}<br />
          <b class="amount">{{ release?.amount | contextUnit }}</b>
          {{ 'component.common.at' | translate }}
          <b class="amount">{{ release?.date | localDateFormat }}</b>
        </app-card-footer>
      }
    </app-detail-link-card>
  `,
})
export class AvailabilityCard {
  private readonly facade = inject(AvailabilityFacade);

  /**
   * Undefined until the stream first emits. `toSignal` needs the injection context of a field, and
   * ends the subscription with the component.
   */
  protected readonly current = toSignal(this.facade.availability$);
  /**
   * The template reads it once as `release`. While it is undefined, or its `showNext` is false,
   * the footer with amount and date is left out.
   */
  protected readonly next = toSignal(this.facade.availabilityNext$);
}
