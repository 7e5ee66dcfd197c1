import { Component, inject } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute as Route } from '@core/navigation/routes/transferable-products-route';
import { injectHostPage } from '@core/page/host-page';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';
import { TransferableProductsFacade } from '../data/transferable-products-facade';

/** Changes a plan's directed scheme in the middle of a transfer. */
@Component({
  selector: 'app-transferable-products-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: `
    <app-directed-scheme-update-routing-container-component
      class="tq5-mobile-page-transferable-products-directed-scheme-container"
    />
  `,
})
export class TransferableProductsDirectedSchemePage {
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  private readonly transferableProductsFacade = inject(TransferableProductsFacade);

  constructor() {
    const { isInFront } = injectHostPage();
    followSchemeUpdate(async () => {
      // It empties the figures, and must not reach those typed on the next page.
      await this.reload();
      if (isInFront()) await this.pages.back();
    });
  }

  private async reload(): Promise<void> {
    const isEmptied$ = this.transferableProductsFacade.reloadReceivingProducts().pipe(
      map((selection) => !selection.length),
      this.requests.write(),
    );
    const isEmptied = await firstValueFrom(isEmptied$, { defaultValue: false });
    if (!isEmptied || !this.pages.has(Route.RECEIVING_PRODUCT_CHOICE_FULL)) return;
    await this.pages.backTo(Route.ISSUING_PRODUCT_CHOICE_FULL);
    this.notices.notifyMessage('component.transferable-products.receiving.selection-lost');
  }
}
