/*
 * Shows a confirmation overlay while a flag in `ProfileFacade` is true, and deletes the rescue
 * e-mail once the employee agrees. Since the flag lives in the facade, code elsewhere opens the
 * overlay, and this component closes it by setting the flag back to false. Confirming runs
 * `deletion`: it logs the click, sends the request, closes the overlay, then leaves a success
 * message and goes back to the connection and security page. Opening is logged separately from
 * confirming.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { AlertFactory } from '@design-system/alerts/alert';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { filter, Observable, tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { RESCUE_MAIL_TEXTS } from '../models/rescue-email-texts';

/**
 * Published when the overlay opens, whereas `CLICK_TRACE` goes out only on confirmation.
 */
const LOAD_TRACE = {
  analyticsData: ProfileContactTraces[ProfileTraceCode.UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL],
};
const CLICK_TRACE = {
  analyticsData:
    ProfileContactTraces[ProfileTraceCode.UPDATE_RESCUE_MAIL_INPUT_POPUP_DELETE_RESCUE_MAIL_CLICK],
  logData: { navigationLog: { featureCode: MobileLogFeatureCode.EP_ADRMAIL_SOS_SUPP } },
};

/** Asks before the rescue e-mail is deleted. */
@Component({
  selector: 'app-page-delete-rescue-email-component',
  imports: [Button, ConfirmationOverlay, TranslatePipe],
  template: `
    @if (isOpen()) {
      <app-confirmation-overlay
        icon="delete"
        [title]="texts + '.delete.title'"
        [open]="true"
        [busy]="deletion.pending()"
        (dismissed)="close()"
      >
        <p>{{ texts + '.delete.introduction' | translate }}</p>
        <app-button [label]="texts + '.delete.confirm'" (click)="deletion.run()" />
        <app-button variant="outline" [label]="texts + '.delete.cancel'" (click)="close()" />
      </app-confirmation-overlay>
    }
  `,
})
export class PageDeleteRescueEmailComponent {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(ProfileFacade);
  private readonly requests = inject(Requests);
  private readonly pages = inject(PageStack);

  protected readonly texts = RESCUE_MAIL_TEXTS;
  /**
   * Undefined until the stream first emits, which the template treats as closed.
   */
  protected readonly isOpen = toSignal(this.facade.showMobileDeleteRescueMailModal$);
  /**
   * The first function makes the request and the second follows its success. While the request is
   * pending, the overlay is marked busy.
   */
  protected readonly deletion = createWrite(
    () => this.delete(),
    () => {
      // The message is handed to the facade before the move, because this component's page is
      // being left and the page gone back to has to show it.
      this.facade.setConnectionAndSecurityNotification(
        AlertFactory.success([`${this.texts}.delete.success`]),
      );
      return this.pages.backTo(ProfileRoute.CONNECTION_AND_SECURITY_LINK);
    },
  );

  constructor() {
    // `filter(Boolean)` lets only openings through, so closing the overlay logs nothing.
    this.facade.showMobileDeleteRescueMailModal$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.bus.publish('POPIN_LOAD', TraceBuilder.createTrace(LOAD_TRACE)));
  }

  /**
   * Changes only the shared flag. `isOpen` follows from the stream, so cancelling, dismissing and
   * the end of a request take the same path.
   */
  protected close(): void {
    this.facade.setShowMobileDeleteRescueMailModal(false);
  }

  /**
   * The click is logged before the request is sent, so it counts even when the deletion fails.
   */
  private delete(): Observable<unknown> {
    this.bus.publish('ACTION', TraceBuilder.createTrace(CLICK_TRACE));
    const close = () => this.close();
    // The overlay closes on success and on failure alike, so a failure notice is not left behind
    // it. `tap` has to stand before `reportFailure`, where it still sees the error whatever that
    // operator makes of it.
    return this.facade
      .deleteRescueEmail()
      .pipe(tap({ next: close, error: close }), this.requests.reportFailure('notice'));
  }
}
