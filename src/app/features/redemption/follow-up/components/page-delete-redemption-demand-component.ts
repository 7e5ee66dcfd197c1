/*
 * Asks for confirmation in an overlay, then deletes the demand in progress or backs out. Whether
 * the overlay is open is held in the facade, so both paths close it by writing that flag and not
 * by local state. Confirming runs the write, and its follow-up stores a success alert, closes the
 * overlay and replaces the page with the redemption home.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { createWrite } from '@core/page/create-write';
import { AlertFactory } from '@design-system/alerts/alert';
import { Button } from '@design-system/buttons/button';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { InProgressDemandViewModel } from '../../builders/in-progress-demand-view-model';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.redemption-in-progress-demand';

/** Asks before the demand in progress is deleted. */
@Component({
  selector: 'app-page-delete-redemption-demand-component',
  imports: [Button, ConfirmationOverlay],
  template: `
    @if (isOpen()) {
      <app-confirmation-overlay
        icon="delete"
        title="${TEXTS}.delete-dialog.title"
        [open]="true"
        [busy]="deletion.pending()"
        (dismissed)="cancel()"
      >
        <p>{{ message() }}</p>
        <app-button label="${TEXTS}.delete-dialog.confirm" (click)="deletion.run()" />
        <app-button variant="outline" label="${TEXTS}.delete-dialog.cancel" (click)="cancel()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageDeleteRedemptionDemandComponent {
  private readonly facade = inject(RedemptionFacade);
  private readonly viewModel = inject(InProgressDemandViewModel);
  private readonly traces = inject(TraceService);
  private readonly pages = inject(PageStack);
  /** A deleted demand leaves the store before the overlay closes. */
  private readonly lastDemand = toSignal(this.facade.inProgressDemand$.pipe(filter(Boolean)));

  protected readonly isOpen = toSignal(this.facade.showMobileDeleteRedemptionDemand$);
  /**
   * Built from the last demand that was not empty. When the store goes from a demand to null after
   * the deletion, the text stays as it was while the overlay is still shown. Before a first demand
   * arrives the message is undefined.
   */
  protected readonly message = computed(() => {
    const demand = this.lastDemand();
    return demand && this.viewModel.getDeleteDemandMessage(demand);
  });

  /**
   * The first function performs the write and the second follows its success. `pending()` feeds
   * the overlay's busy state meanwhile.
   */
  protected readonly deletion = createWrite(
    () => {
      // Traced before the deletion is requested, so the click is recorded whatever the outcome.
      this.traces.trace({
        analyticsData: RedemptionTraces.REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CONFIRM_CLICK,
        type: 'ACTION',
      });
      return this.facade.deleteInProgressDemand();
    },
    () => {
      // The alert is put in the store before the navigation, ready for the home page to show.
      this.facade.setRedemptionHomeAlerts(AlertFactory.success([`${TEXTS}.demand-deleted`]));
      this.facade.setShowMobileDeleteRedemptionDemand(false);
      // The page below has nothing left to show.
      return this.pages.replace(RedemptionRoute.REDEMPTION_HOME);
    },
  );

  /**
   * Reached both from the cancel button and from the overlay's own dismissal, so either one is
   * traced as a cancel click.
   */
  protected cancel(): void {
    this.facade.setShowMobileDeleteRedemptionDemand(false);
    this.traces.trace({
      analyticsData: RedemptionTraces.REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_CANCEL_CLICK,
      type: 'ACTION',
    });
  }
}
