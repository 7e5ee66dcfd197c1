/*
 * Wraps the floor value checkboxes in a confirmation overlay and deletes the ticked ones. The
 * checkbox component and this one do not exchange the selection directly: the child writes it to
 * the facade and this class reads it back from there. Confirming passes the current ids to the
 * write, whose follow-up sets the alert message and closes the overlay through the facade flag.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { createWrite } from '@core/page/create-write';
import { Button } from '@design-system/buttons/button';
import { Texts } from '@design-system/formatters/texts';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionDeleteFloorValuesComponent } from './redemption-delete-floor-values-component';

const TEXTS = 'component.redemption.redemption-in-progress-demand';

/** Asks which floor values of the demand in progress are to go, and deletes them. */
@Component({
  selector: 'app-page-redemption-delete-floor-values-component',
  imports: [Button, ConfirmationOverlay, RedemptionDeleteFloorValuesComponent],
  template: `
    @if (isOpen()) {
      <app-confirmation-overlay
        icon="delete"
        title="${TEXTS}.delete-floor-values-dialog.title"
        [open]="true"
        [busy]="deletion.pending()"
        (dismissed)="cancel()"
      >
        @if (demand(); as demand) {
          <app-redemption-delete-floor-values-component
            [inProgressDemand]="demand"
            [inert]="deletion.pending()"
          />
        }
        <app-button
          label="${TEXTS}.delete-floor-values-dialog.confirm"
          [disabled]="selection().length === 0"
          (click)="deletion.run(selection())"
        />
        <app-button variant="outline" label="${TEXTS}.delete-floor-values-dialog.cancel" (click)="cancel()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageRedemptionDeleteFloorValuesComponent {
  private readonly facade = inject(RedemptionFacade);
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);

  protected readonly isOpen = toSignal(this.facade.showMobileDeleteFloorValuesDialog$);
  protected readonly demand = toSignal(this.facade.inProgressDemand$);
  /**
   * `requireSync` makes `toSignal` throw unless the stream emits on subscription. In return the
   * signal is never undefined, so the template can read `selection().length` at once.
   */
  protected readonly selection = toSignal(this.facade.investmentOptionIdsWithFloorValueToDelete$, {
    requireSync: true,
  });

  /**
   * The ids come in as an argument, so one run works on the selection as it was at the click. The
   * confirm button is disabled for an empty selection.
   */
  protected readonly deletion = createWrite(
    (optionIds: readonly string[]) => {
      this.traces.trace({
        analyticsData: RedemptionTraces.REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CONFIRM_CLICK,
        type: 'ACTION',
      });
      // The response is replaced by the number of ids sent, which the follow-up needs to pick its
      // message.
      return this.facade.deleteInvestmentOptionFloorValues(optionIds).pipe(map(() => optionIds.length));
    },
    (count) => {
      // Three ids give the plural text and one id gives the singular. Zero would also fall to the
      // singular, but the disabled button keeps it from getting here.
      const key = count > 1 ? `${TEXTS}.multiple-floor-values-deleted` : `${TEXTS}.one-floor-value-deleted`;
      this.facade.setInProgressDemandAlertMessage(this.texts.get(key));
      this.facade.setShowMobileDeleteFloorValuesDialog(false);
    },
  );

  /**
   * Closes through the store flag, for the cancel button and for the overlay's dismissal alike.
   */
  protected cancel(): void {
    this.facade.setShowMobileDeleteFloorValuesDialog(false);
    this.traces.trace({
      analyticsData: RedemptionTraces.REDEMPTION_DELETE_FLOOR_VALUE_POPUP_CANCEL_CLICK,
      type: 'ACTION',
    });
  }
}
