import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { SavingEstimateMobile } from '../components/saving-estimate-mobile';
import type { SavingEstimateItemType } from '../models/saving-estimate';

/** The ways to release each plan, which lead to what it would be worth after taxes. */
@Component({
  selector: 'app-estimate-page',
  imports: [ExternalLinks, LoadState, PageLayout, SavingEstimateMobile, TranslatePipe],
  template: `
    <app-page-layout>
      <p class="mb-4 px-1" [appExternalLinks]="'component.saving-estimate.subtitle' | translate"></p>
      <app-load-state [load]="load">
        @if (load.value()) {
          <app-saving-estimate-mobile
            (cardClick)="onItemClick($event)"
            (archiveTaxesClick)="onOpenArchiveTaxesDialog()"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class EstimatePage {
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);

  /**
   * The value is not passed to the cards as an input; it only decides whether they are rendered.
   */
  protected readonly load = loadOnVisit(() =>
    this.savings.getSaving(true).pipe(this.requests.reportFailure('unavailable')),
  );

  /**
   * The type becomes the last segment of the path, so a new kind of item also needs a route that
   * accepts it.
   */
  protected onItemClick(type: SavingEstimateItemType): void {
    // `void` marks the result as unused on purpose: nothing here waits for the navigation.
    void this.pages.forward(`${SavingRoute.ESTIMATE_LINK}/${type}`);
  }

  protected onOpenArchiveTaxesDialog(): void {
    void this.pages.forward(ArchiveTaxesRoute.ARCHIVE_TAXES);
  }
}
