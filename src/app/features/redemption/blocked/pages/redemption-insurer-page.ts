/*
 * Hosts the insurer component and carries out what it asks for. A document address is turned into
 * a download request and published on the event bus, and the life-annuity link moves on to the
 * retirement page. The page holds no data of its own.
 */
import { Component, inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { buildDocumentDownload } from '../builders/document-download';
import { RedemptionInsurerComponent } from '../components/redemption-insurer-component';

@Component({
  selector: 'app-redemption-insurer-page',
  imports: [PageLayout, RedemptionInsurerComponent],
  template: `
    <app-page-layout>
      <app-redemption-insurer-component
        (openDocument)="openDocument($event)"
        (navigateToLifeAnnuityClick)="navigateToLifeAnnuity()"
      />
    </app-page-layout>
  `,
})
export class RedemptionInsurerPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  constructor() {
    showCourseHeader();
  }

  protected openDocument(url: string): void {
    const download = buildDocumentDownload(url);
    // The builder may return nothing for an address, and then no event is published and the press
    // has no effect.
    if (download) this.bus.publish('DOWNLOAD_FROM_API', download);
  }

  protected navigateToLifeAnnuity(): void {
    void this.pages.forward(RetirementRoute.RETIREMENT_LIFE_ANNUITY_FULL);
  }
}
