/*
 * Closes a transfer with a greeting and a way out to the operations. The exit button and the back
 * action share one method, so both ask for the rating popin and both land on the operations.
 */
import { Component, inject } from '@angular/core';
import { RateStoreHelper } from '@core/device/rate-store-helper';
import { PageStack } from '@core/navigation/page-stack';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { onEndingBack } from '@widgets/ending/on-ending-back';
import { PageEnding } from '@widgets/ending/page-ending';
import { TransferableProductsEndComponent } from '../components/transferable-products-end-component';

@Component({
  selector: 'app-transferable-products-end-page',
  imports: [PageEnding, TransferableProductsEndComponent],
  template: `
    <app-page-ending
      title="page.ending.greetings"
      exitLabel="page.ending.see-operations"
      (exitAction)="onExitAction()"
    >
      <app-transferable-products-end-component />
    </app-page-ending>
  `,
})
export class TransferableProductsEndPage {
  private readonly pages = inject(PageStack);
  private readonly rateStore = inject(RateStoreHelper);

  constructor() {
    onEndingBack(() => this.onExitAction());
  }

  protected onExitAction(): void {
    // Comes before the move, which is not awaited: nothing here depends on how the navigation
    // ends.
    this.rateStore.showRateStorePopin();
    void this.pages.root(OperationsRoute.ROOT);
  }
}
