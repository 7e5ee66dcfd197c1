import { Component, inject } from '@angular/core';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageEnding } from '@widgets/ending/page-ending';
import { TransferableProductsEndComponent } from '../components/transferable-products-end-component';

declare module '@core/events/app-events' {
  interface AppEvents {
    EXIT_TRANSFER_ENDING: undefined;
  }
}

@Component({
  selector: 'app-transferable-products-end-page',
  imports: [PageEnding, TransferableProductsEndComponent],
  template: `
    <app-page-ending title="page.ending.greetings" (exitAction)="onExitAction()">
      <app-transferable-products-end-component />
    </app-page-ending>
  `,
})
export class TransferableProductsEndPage {
  private readonly pages = inject(PageStack);
  private readonly rateStore = inject(RateStoreHelper);

  constructor() {
    // The bar stays hidden; its exit event makes the phone's back button do what the close button does.
    inject(BreadcrumbStore).setBreadcrumb(header({ back: false, exitEvent: 'EXIT_TRANSFER_ENDING' }));
    const bus = inject(EventBus);
    onEachVisit(() => bus.of('EXIT_TRANSFER_ENDING')).subscribe(() => this.onExitAction());
  }

  protected onExitAction(): void {
    this.rateStore.showRateStorePopin();
    void this.pages.root(OperationsRoute.ROOT);
  }
}
