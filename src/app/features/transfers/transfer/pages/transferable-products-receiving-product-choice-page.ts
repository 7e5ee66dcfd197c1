/*
 * Shows the plans that can receive the savings and leads to their funds, to the directed scheme or
 * to the synthesis. The state lives in the facade; this page reads it through signals and stores
 * nothing itself. On each visit it works out where the header's back arrow leads, and it watches
 * whether the selection still exists. If that selection is gone, or a saved demand took its place,
 * the page returns to the choice of the issuing product with a notice.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, take } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute as Route } from '@core/navigation/routes/transferable-products-route';
import type { PageLoad } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { TransferGauge } from '../components/receiving/transfer-gauge';
import { TransferableProductsReceivingProductChoiceComponent } from '../components/receiving/transferable-products-receiving-product-choice-component';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';

@Component({
  selector: 'app-transferable-products-receiving-product-choice-page',
  imports: [
    LoadState,
    PageLayout,
    TransferableProductsReceivingProductChoiceComponent,
    TransferGauge,
    TranslatePipe,
  ],
  template: `
    <app-page-layout
      [steps]="steps"
      [currentStep]="currentStep"
      [primaryAction]="primaryAction"
      [stickyHeaderContent]="gauge"
    >
      <app-load-state [load]="choice">
        <app-transferable-products-receiving-product-choice-component
          (selectProduct)="onSelectProduct()"
          (navigateToDirectedScheme)="onNavigateToDirectedScheme()"
        />
      </app-load-state>
    </app-page-layout>
    <ng-template #gauge>
      @if (options()[0]; as option) {
        <app-transfer-gauge
          label="component.transferable-products.receiving.available-saving-from"
          [labelArgs]="{ optionLabel: option.label | translate, productCode: option.productCode }"
        />
      }
    </ng-template>
  `,
})
export class TransferableProductsReceivingProductChoicePage {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.ALLOCATION;
  /**
   * `requireSync` makes the signal throw at creation unless the stream emits at once, so the code
   * below can count on a list and needs no check for undefined.
   */
  protected readonly options = toSignal(this.facade.selectedIssuingOptions$, { requireSync: true });
  /** Follows the store: after a change of directed scheme or a refused demand, nothing is typed before the new plans. */
  protected readonly choice = {
    status: toSignal(this.facade.choiceStatus$, { requireSync: true }),
    value: this.options,
    // The load is only started here: the promise resolves at once, and progress is seen through
    // `status`.
    reload: () => {
      this.facade.loadTransferableProductsChoice();
      return Promise.resolve();
    },
  } satisfies PageLoad<unknown>;
  /** An earlier demand was opened in the draft's place. */
  private readonly isSaved = toSignal(this.facade.hasSelectedTransfer$, { requireSync: true });
  private readonly totalEntered = toSignal(this.facade.totalEntered$, { requireSync: true });
  protected readonly primaryAction = new ButtonConfig({
    label: 'component.common.i-continue',
    // A sum of 0 blocks the button, and so does a status other than 'ready', even if an amount had
    // been entered before.
    disabled: () => !this.totalEntered() || this.choice.status() !== 'ready',
    onClick: () => this.onValidate(),
  });

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // `take(1)` reads the setting once per visit, so a later change of it does not alter the
    // header of a page that is already open.
    onEachVisit(() => this.facade.floorValueEnabled$.pipe(take(1))).subscribe((isTicked) => {
      // The arrow leads to the floor value step if that step applied to at least one option. With
      // the box ticked and two options, one of them forbidding floor values, it leads there; if
      // both forbid them, or the box is not ticked, it leads to the issuing product.
      const hasFloorValueStep = isTicked && this.options().some((option) => !option.forbiddenFloorValue);
      const back = hasFloorValueStep ? Route.FLOOR_VALUE_FULL : Route.ISSUING_PRODUCT_CHOICE_FULL;
      breadcrumbs.setBreadcrumb(header({ title: this.currentStep, back }));
    });
    // The products serve as the signal to check again; their value is not used. Without the test
    // for 'ready', an empty selection during a reload would already count as lost.
    onEachVisit(() =>
      this.facade.transferableProducts$.pipe(
        filter(() => this.choice.status() === 'ready' && (!this.options().length || this.isSaved())),
        this.pages.afterMove(),
      ),
    ).subscribe(() => void this.leaveLostSelection());
  }

  protected onSelectProduct(): void {
    void this.pages.forward(Route.RECEIVING_OPTION_CHOICE_FULL);
  }

  protected onNavigateToDirectedScheme(): void {
    void this.pages.forward(Route.DIRECTED_SCHEME_FULL);
  }

  private async leaveLostSelection(): Promise<void> {
    // Awaited, so that the notice comes after the move and not over the page that is being left.
    await this.pages.backTo(Route.ISSUING_PRODUCT_CHOICE_FULL);
    this.notices.notifyMessage('component.transferable-products.receiving.selection-lost');
  }

  private onValidate(): void {
    // Started before the move and not waited for: the synthesis opens without the result of the
    // simulation.
    this.facade.postTransferEventSimulation();
    void this.pages.forward(Route.SYNTHESIS_FULL);
  }
}
