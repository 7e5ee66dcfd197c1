/*
 * Lists the useful links of the employee's annuity products as download buttons. The links are
 * part of the products' answer, so the page makes sure that products are held and then follows the
 * links in the store. A click publishes the document's url on the bus and traces the download.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { loadOnVisit } from '@core/page/load-on-visit';
import { DownloadButton } from '@design-system/buttons/download-button';
import { LoadState } from '@design-system/feedback/load-state';
import type { DocumentItem } from '@design-system/links/document-item';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { injectDownloadTrace } from '../data/download-trace';
import { LifeAnnuityFacade } from '../data/life-annuity-facade';

const TEXTS = 'component.retirement.life-annuity.useful-links';

@Component({
  selector: 'app-life-annuity-useful-links-page',
  imports: [DownloadButton, Heading, LoadState, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-load-state [load]="links" emptyTitle="${TEXTS}.empty-title" emptyText="${TEXTS}.empty-text">
        <app-heading class="[&>*]:my-1" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
        <p class="soft">{{ '${TEXTS}.download-label' | translate }}</p>
        <div class="mt-4 grid gap-3">
          @for (link of links.value(); track $index) {
            <app-download-button
              class="min-w-0!"
              [label]="link.title ?? ''"
              (click)="onClickUseFulLinkDownloadBtn(link)"
            />
          }
        </div>
      </app-load-state>
    </app-page-layout>
  `,
})
export class LifeAnnuityUsefulLinksPage {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(LifeAnnuityFacade);
  private readonly traceDownloadDocument = injectDownloadTrace();

  /**
   * The links are read only after the products are there; otherwise the initial empty list would
   * pass for a result. Products held from the previous page are used again, and a direct visit
   * loads them. After a failed load the switch never happens, so no links are emitted.
   */
  protected readonly links = loadOnVisit(() =>
    this.facade.ensureProducts().pipe(switchMap(() => this.facade.usefulLinks$)),
  );

  /**
   * The trace is sent even for a link without a url, for which no download is published. It
   * carries the title shown on the button.
   */
  protected onClickUseFulLinkDownloadBtn({ urlDocument, title }: DocumentItem): void {
    if (urlDocument) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', urlDocument);
    this.traceDownloadDocument(title);
  }
}
