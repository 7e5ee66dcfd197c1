/*
 * Recaps a transfer as the last step before it is sent, and serves as the detail page of a saved
 * demand. Recap and demand are snapshots taken from the facade at creation; `savedDemand` decides
 * between the button that sends and the one that deletes. Sending replaces the stack with the
 * ending, while deleting asks for confirmation and then leaves by `leaveDeletedDemand`. The same
 * exit serves a deletion that was started on an earlier visit.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, filter, map, startWith, switchMap, take } from 'rxjs';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { UserProvider } from '@core/context/user-provider';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute as Route } from '@core/navigation/routes/transferable-products-route';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { TransferableProductsFeatureCodes } from '../../models/feature-codes';
import { buildTransferRecap } from '../builders/transfer-recap';
import { TransferableProductsSynthesisComponent } from '../components/synthesis/transferable-products-synthesis-component';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';

const TEXTS = 'component.transferable-products.synthesis';

/** Sends a new demand, or shows a saved one and offers to delete it. */
@Component({
  selector: 'app-transferable-products-synthesis-page',
  imports: [PageLayout, TransferableProductsSynthesisComponent],
  template: `
    <app-page-layout [steps]="steps" [currentStep]="currentStep" [primaryAction]="primaryAction()">
      <app-transferable-products-synthesis-component [recap]="recap()" [savedDemand]="savedDemand()" />
    </app-page-layout>
  `,
})
export class TransferableProductsSynthesisPage {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(TransferableProductsFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly user = inject(UserProvider);

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.SYNTHESIS;

  // Both are read once: a save or a deletion empties the selection while the page is still on screen.
  protected readonly savedDemand = toSignal(this.facade.selectedTransfer$.pipe(take(1)));
  /**
   * `products` must stay first. `combineLatest` subscribes in the order of the keys, so a list the
   * facade emits at once replaces the empty start value before the other sources complete the
   * first set. Placed last, the empty list would complete that set and `take(1)` would keep it.
   * Without `startWith`, a source that is still silent would hold back the set and `requireSync`
   * would throw.
   */
  protected readonly recap = toSignal(
    combineLatest({
      products: this.facade.selectedReceivingProducts$.pipe(startWith([])),
      isSaved: this.facade.hasSelectedTransfer$,
      options: this.facade.selectedIssuingOptions$,
      unit: this.facade.selectedUnit$,
      totalEntered: this.facade.totalEntered$,
      totalToPlace: this.facade.totalToPlace$,
      totalAmountToTransfer: this.facade.totalAmountToTransfer$,
      hasTriggerFloorValue: this.facade.hasTriggerFloorValue$,
    }).pipe(take(1), map(buildTransferRecap)),
    { requireSync: true },
  );

  /**
   * The move to the ending is part of the write, so the write lasts until the navigation has
   * settled. If the post fails, `switchMap` is never reached and the employee stays on the recap.
   */
  private readonly save = createWrite(() =>
    this.facade.postOneTransfer().pipe(switchMap(() => this.pages.root(Route.END_FULL))),
  );
  /**
   * The exit is handed over together with the request. That is why the listener in the constructor
   * ignores a success while this write is pending: the page would otherwise be left twice.
   */
  private readonly deletion = createWrite(
    () => this.facade.deleteSelectedTransfer(),
    () => this.leaveDeletedDemand(),
  );
  /**
   * There are three outcomes: a new demand gets the send button, disabled as long as the recap has
   * no products; a saved demand that can be deleted gets the delete button; any other saved demand
   * gets no button.
   */
  protected readonly primaryAction = computed(() => {
    const demand = this.savedDemand();
    if (!demand) {
      const disabled = !this.recap().products.length;
      return new ButtonConfig({ label: `${TEXTS}.validate`, disabled, onClick: this.save.run });
    }
    const onClick = () => this.onDelete();
    return demand.isDeletable ? new ButtonConfig({ label: `${TEXTS}.delete`, onClick }) : undefined;
  });

  constructor() {
    // The log code follows the facade's state at each visit, read once, so a save or deletion
    // during the visit does not log a second view.
    onEachVisit(() => this.facade.hasSelectedTransfer$.pipe(take(1))).subscribe((isSaved) =>
      this.log(isSaved ? MobileLogFeatureCode.TRF_INVESTMENT : MobileLogFeatureCode.TRF_RECAP),
    );
    // Asked for on an earlier visit: the demand was opened again while its deletion was under way.
    onEachVisit(() =>
      this.facade.deleteCurrentTransferSuccessAction$.pipe(
        filter(({ id }) => id === this.savedDemand()?.id && !this.deletion.pending()),
        this.pages.afterMove(),
      ),
    ).subscribe(() => void this.leaveDeletedDemand());
  }

  /**
   * The log entry is written when the question is opened, so it also counts the employees who then
   * do not confirm. The deletion runs from the callback of the confirmation.
   */
  private onDelete(): void {
    this.log(MobileLogFeatureCode.EP_OP_DMDTRF_SUP);
    this.bus.publish('NOTIFICATION', {
      content: `${TEXTS}.delete-dialog.content`,
      action: 'CONFIRMATION',
      actionLabel: `${TEXTS}.delete-dialog.confirm`,
      callbackAction: () => this.deletion.run(),
    });
  }

  /** The home page tells of the deletion. Who may not open it came from the history, and is told there. */
  private async leaveDeletedDemand(): Promise<void> {
    // This branch returns before the notice below, because there the next page reports the
    // deletion itself; without the `return` the employee would also be taken one page further
    // back.
    if (this.user.isAuthorizedForAnyOf(TransferableProductsFeatureCodes)) {
      await this.pages.backTo(Route.HOME_FULL);
      return;
    }
    // Waits for the move, so the notice appears over the page that was returned to.
    await this.pages.back();
    this.notices.notifyMessage(`${TEXTS}.deleted`);
  }

  private log(featureCode: MobileLogFeatureCode): void {
    this.bus.publish('VIEW', { logData: { navigationLog: { featureCode } } });
  }
}
