/*
 * Waits for the delete event on the bus, reads the fund of the alert form from the store and asks
 * for confirmation. The question is held in a signal, and the overlay is open exactly while that
 * signal has a value. Confirming clears it and sends the deletion; after success the form's page
 * is replaced by the fund list, provided it is still the current one.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { PageStack, type StackedPage } from '@core/navigation/page-stack';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { createWrite } from '@core/page/create-write';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';
import { FundAlertHelper } from '../builders/fund-alert-helper';
import { FundAlertFacade } from '../data/fund-alert-facade';

/** Asks before the alert of the stored fund is deleted. */
@Component({
  selector: 'app-page-delete-fund-alert',
  imports: [Button, ConfirmationOverlay, EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  template: `
    @if (question(); as asked) {
      @let fundLabel = asked.fundLabel | translate;
      <app-confirmation-overlay
        icon="delete"
        title="component.fund-alert-delete.title"
        [open]="true"
        (dismissed)="question.set(null)"
      >
        <p
          [appExternalLinks]="'component.fund-alert-delete.content' | translate: ({ fundLabel } | escapeHtml)"
        ></p>
        <app-button label="component.fund-alert-delete.confirm" (click)="confirm(asked.alertId)" />
        <app-button
          variant="outline"
          label="component.fund-alert-delete.cancel"
          (click)="question.set(null)"
        />
      </app-confirmation-overlay>
    }
  `,
})
export class PageDeleteFundAlert {
  private readonly facade = inject(FundAlertFacade);
  private readonly pages = inject(PageStack);

  /** Taken at the opening, so that the alert deleted is the one that was named. */
  protected readonly question = signal<{ alertId: number; fundLabel: string } | null>(null);
  /**
   * The page passed to `run` travels with the request and comes back as its result, so the success
   * handler can compare it with the page current at that time.
   */
  private readonly deletion = createWrite(
    (alertId: number, form?: StackedPage) => this.facade.deleteFundAlertData(alertId).pipe(map(() => form)),
    // The employee may have left the form before the answer came, and opened another one.
    (form) => this.pages.current === form && this.pages.replace(FundsRoute.FUNDS),
  );

  constructor() {
    inject(EventBus)
      .of(FundAlertHelper.ALERT_DELETE)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        const fund = this.facade.getFundAlertStateSnapshot().fundDetailByFcp;
        const alert = fund?.fundAlertOption?.alert;
        // Without a fund or an alert there is nothing to name, so the overlay stays closed, and a
        // question still open is withdrawn.
        this.question.set(alert ? { alertId: alert.id, fundLabel: fund.title } : null);
      });
  }

  protected confirm(alertId: number): void {
    // Closing first removes the confirm button, so a second click cannot send the deletion again.
    this.question.set(null);
    // The page is read now, not when the answer arrives; read later, it would always equal the
    // current page and the check would be pointless.
    this.deletion.run(alertId, this.pages.current);
  }
}
