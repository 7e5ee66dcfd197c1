import { Component, inject } from '@angular/core';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { filter, map, switchMap, take, tap } from 'rxjs';
import { ReblockingIssuingComponent } from '../components/issuing/reblocking-issuing-component';
import { ReblockingFacade } from '../data/reblocking-facade';

@Component({
  selector: 'app-reblocking-issuing-page',
  imports: [LoadState, PageLayout, ReblockingIssuingComponent],
  template: `
    <app-page-layout>
      <app-load-state [load]="load">
        <app-reblocking-issuing-component
          (continue)="onProductClick($event)"
          (demandClick)="onGoSynthesisPage()"
        />
      </app-load-state>
    </app-page-layout>
  `,
})
export class ReblockingIssuingPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  protected readonly load = loadOnVisit(() => {
    const { facade } = this;
    facade.initRelockableIssuingInvestmentOptions();
    facade.initRelockingInvestments();
    return facade.issuingProducts$.pipe(
      switchMap((products) =>
        facade.additionalInformation$.pipe(map((about) => !!products || about.transferNotAvailable)),
      ),
      take(1),
      tap((isAnswered) => {
        if (!isAnswered) this.reportUnavailable();
      }),
      filter(Boolean),
    );
  });

  protected onProductClick(productId: string): void {
    void this.pages.forward(`${ReblockingRoute.ISSUING_PRODUCT_FULL}/${encodeURIComponent(productId)}`);
  }

  protected onGoSynthesisPage(): void {
    void this.pages.forward(ReblockingRoute.SYNTHESIS_FULL);
  }

  private reportUnavailable(): void {
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
    this.bus.publish('VIEW', {
      logData: { navigationLog: { featureCode: MobileLogFeatureCode.TRB_UNAVAILABLE } },
    });
  }
}
