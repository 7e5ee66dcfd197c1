/*
 * Shows the recap of the chosen case and goes on to the eligible-savings step. The case itself is
 * read inside the recap component, so this page deals with the header, the button and downloads.
 * An attestation address becomes a download request on the event bus.
 */
import { Component, inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { buildDocumentDownload } from '../builders/document-download';
import { RedemptionReleaseRecapComponent } from '../components/redemption-release-recap-component';

@Component({
  selector: 'app-redemption-release-recap-page',
  imports: [PageLayout, RedemptionReleaseRecapComponent],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-redemption-release-recap-component (openAttestation)="openAttestation($event)" />
    </app-page-layout>
  `,
})
export class RedemptionReleaseRecapPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  /**
   * The button has no disabled rule: the recap asks for no input that could be incomplete.
   */
  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    onClick: () => void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS),
  });

  constructor() {
    showCourseHeader();
  }

  protected openAttestation(url: string): void {
    const download = buildDocumentDownload(url);
    // An address from which no download can be built is ignored, and no event is published.
    if (download) this.bus.publish('DOWNLOAD_FROM_API', download);
  }
}
