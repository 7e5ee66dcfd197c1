/*
 * Frames the home component in a page layout and turns its outputs into routes on the page stack.
 * It also starts the loading: alerts once, when the page is created, and the list of transfers
 * whenever the facade gives none. On coming back, it compares the home component's deletion notice
 * with the one last seen, to decide whether to scroll up.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TransferableProductsHomeComponent } from './transferable-products-home-component';

@Component({
  selector: 'app-transferable-products-home-page',
  imports: [PageLayout, TransferableProductsHomeComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMDTRF_08">
      <app-transferable-products-home-component
        (navigate)="navigateToNewDemand()"
        (navigateToDemandDetail)="navigateToTransfer()"
        (navigateToOperationHistory)="navigateToOperationHistory()"
      />
    </app-page-layout>
  `,
})
export class TransferableProductsHomePage {
  private readonly pages = inject(PageStack);
  private readonly layout = viewChild.required(PageLayout);
  /**
   * A required view query throws if read before the view exists, so it is used in ionViewDidEnter
   * and not in the constructor.
   */
  private readonly home = viewChild.required(TransferableProductsHomeComponent);
  /**
   * Compared by identity, not content: two deletions give two objects, so the second scrolls the
   * page again, while a return without a new deletion keeps its position.
   */
  private shownDeletion: unknown = null;

  constructor() {
    const facade = inject(TransferableProductsFacade);
    facade.loadMessagesAlerts();
    // Null means the list is to be loaded, as after a failed save or deletion. An empty list is
    // truthy and does not ask again, so an employee without demands causes no repeated loading.
    onEachVisit(() => facade.transfers$).subscribe((transfers) => {
      if (!transfers) facade.loadTransfers();
    });
  }

  /** The page comes back scrolled to the list, far below a deletion's notice, and cannot scroll while it is hidden. */
  ionViewDidEnter(): void {
    const deletion = this.home().deletion();
    if (deletion !== this.shownDeletion) this.layout().scrollToTop();
    this.shownDeletion = deletion;
  }

  protected navigateToNewDemand(): void {
    void this.pages.forward(TransferableProductsRoute.ISSUING_PRODUCT_CHOICE_FULL);
  }

  protected navigateToTransfer(): void {
    void this.pages.forward(TransferableProductsRoute.SYNTHESIS_FULL);
  }

  protected navigateToOperationHistory(): void {
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY);
  }
}
