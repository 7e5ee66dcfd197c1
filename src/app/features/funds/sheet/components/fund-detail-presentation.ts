/*
 * Shows a fund's presentation video and publishes a trace when it is clicked. The template unwraps
 * the optional input once and passes the result to the click handler, which therefore needs no
 * check of its own. Without a presentation nothing is rendered, and on desktop the video comes
 * without its heading.
 */
import { Component, inject, input } from '@angular/core';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { Heading } from '@design-system/text/heading';
import { Video } from '@design-system/video/video';
import { TranslatePipe } from '@ngx-translate/core';
import { tracedSheet } from '../builders/traced-sheet';
import type { FundDetailPresentation } from '../models/fund-detail';

@Component({
  selector: 'app-fund-detail-presentation',
  imports: [Heading, TranslatePipe, Video],
  host: { class: 'block' },
  template: `
    @if (fundDetailPresentation(); as presentation) {
      @if (!media.isDesktop()) {
        <app-heading variant="h3">{{ 'component.fund.presentation-title' | translate }}</app-heading>
      }
      <app-video
        class="overflow-hidden rounded-lg bg-white shadow-xs"
        type="youtube"
        [src]="presentation.url"
        [height]="350"
        (click)="traceClick(presentation)"
      />
    }
  `,
})
export class FundDetailPresentationComponent {
  protected readonly media = inject(MediaProvider);
  private readonly bus = inject(EventBus);

  readonly fundDetailPresentation = input<FundDetailPresentation>();

  /**
   * Publishes one action per click event, with the address of the video in the trace; repeated
   * clicks are not merged.
   */
  protected traceClick(presentation: FundDetailPresentation): void {
    // Built at the time of the click, so it takes the media state of that moment.
    const sheet = tracedSheet(this.media.isAppMobile(), presentation);
    this.bus.publish('ACTION', FundSheetTraceBuilder.createFundSheetVideoTrace(sheet, presentation.url));
  }
}
