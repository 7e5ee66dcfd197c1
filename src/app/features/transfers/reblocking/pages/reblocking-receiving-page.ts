/*
 * Shows the products that can receive the transfer and leads on from there. Choosing a product
 * stores it in ReblockingFacade and opens its options page, while the footer leads to the
 * deductibility or synthesis step. The facade's streams decide whether the footer appears and
 * which step follows. The same facade reports a lost selection, which sends the user back to the
 * issuing step with a message.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { PageLayout } from '@design-system/page/page-layout';
import { ReblockingReceivingComponent } from '../components/receiving/reblocking-receiving-component';
import { ReblockingFacade } from '../data/reblocking-facade';
import type { ReblockingReceivingProductVM } from '../models/reblocking';

@Component({
  selector: 'app-reblocking-receiving-page',
  imports: [PageLayout, ReblockingReceivingComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [fullWidth]="true" [stickyFooterContent]="canContinue() ? footer : undefined">
      <app-reblocking-receiving-component
        (selectProduct)="onProductSelected($event)"
        (navigateToDirectedScheme)="onNavigateToDirectedScheme()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-continue"
        [disabled]="false"
        (validate)="onValidate()"
      />
    </ng-template>
  `,
})
export class ReblockingReceivingPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly status = toSignal(this.facade.receivingStatus$);
  private readonly totalEntered = toSignal(this.facade.totalEntered$, { initialValue: 0 });
  private readonly deductibleProducts = toSignal(this.facade.placeProductsWithAmountAndDeductibility$);
  /**
   * False both before the first list arrives and for an empty list, so onValidate then goes
   * straight to the synthesis.
   */
  private readonly useDeductibilty = computed(() => !!this.deductibleProducts()?.length);

  /**
   * Both conditions are needed: amounts may already be entered while the status is not 'ready',
   * and a ready page with a total of 0 has nothing to continue with.
   */
  protected readonly canContinue = computed(() => this.status() === 'ready' && this.totalEntered() > 0);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    const texts = inject(Texts);
    const amounts = inject(ContextUnitPipe);
    // The title carries the amount to transfer, so it is rebuilt whenever the facade emits a new
    // total during a visit.
    onEachVisit(() => this.facade.totalAmountToTransfer$).subscribe((available) => {
      const key = 'component.investment.reblocking.receiving.title-mobile';
      const title = texts.get(key, { amount: amounts.transform(available) });
      breadcrumbs.setBreadcrumb(header({ title, back: ReblockingRoute.ISSUING_FULL }));
    });
    // The filter drops false, so the page is left only when the selection is reported lost.
    onEachVisit(() => this.facade.isSelectionLost$.pipe(filter(Boolean), this.pages.afterMove())).subscribe(
      () => void this.leaveLostSelection(),
    );
  }

  protected onProductSelected(product: ReblockingReceivingProductVM): void {
    // The product is stored before moving, because the options route is guarded by placeProduct
    // and would otherwise lead back to the issuing step.
    this.facade.updatePlaceProduct(product);
    void this.pages.forward(ReblockingRoute.RECEIVING_OPTIONS_FULL);
  }

  protected onNavigateToDirectedScheme(): void {
    void this.pages.forward(ReblockingRoute.DIRECTED_SCHEME_FULL);
  }

  private async leaveLostSelection(): Promise<void> {
    // Awaited so that the message is raised once the move back has finished, not on the page being
    // left.
    await this.pages.backTo(ReblockingRoute.ISSUING_FULL);
    this.notices.notifyMessage('component.transferable-products.receiving.selection-lost');
  }

  protected onValidate(): void {
    // The simulation is requested before moving on, and the navigation does not wait for its
    // result.
    this.facade.postTransferEventSimulation();
    void this.pages.forward(
      this.useDeductibilty() ? ReblockingRoute.DEDUCTIBILITY_FULL : ReblockingRoute.SYNTHESIS_FULL,
    );
  }
}
