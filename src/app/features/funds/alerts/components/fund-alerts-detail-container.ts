/*
 * Lays out the alert list: a confirmation if there is one, the active cards, then the ended cards
 * under their own heading. When both groups are empty, a message and a help button take their
 * place. The component loads and stores nothing; it draws its inputs and passes a card's request
 * to manage its alert up to the host.
 */
import { Component, inject, input, output } from '@angular/core';
import type { AlertNotifications } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Button } from '@design-system/buttons/button';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { EmptyState } from '@design-system/feedback/empty-state';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { FundAlertData, FundAlertsDetail } from '../models/fund-alert';
import { FUND_ALERT_HELP } from './fund-alert-form-help';
import { FundAlertsDataCard } from './fund-alerts-data-card';

/** The employee's alerts: the active ones, then those that have ended. */
@Component({
  selector: 'app-fund-alerts-detail-container',
  imports: [Alerts, Button, EmptyState, FundAlertsDataCard, Heading, Icon, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    @if (fundAlertNotifications(); as notifications) {
      <app-alerts [alerts]="notifications.alertMessages" />
    }
    @if (detail(); as detail) {
      @for (alert of detail.activeAlerts; track alert.alertId) {
        <app-fund-alerts-data-card [data]="alert" (manageAlert)="manageAlertData.emit($event)" />
      }
      @if (detail.expiredAlerts.length) {
        <app-heading class="not-first:mt-4 [&>*]:mb-0" variant="h3">
          <app-icon class="mr-1" name="tq5:alertIcon" color="primary" />
          {{ 'component.fund-alert-management.alert-sorted.EXPIRED' | translate }}
        </app-heading>
        @for (alert of detail.expiredAlerts; track alert.alertId) {
          <app-fund-alerts-data-card [data]="alert" (manageAlert)="manageAlertData.emit($event)" />
        }
      } @else if (!detail.activeAlerts.length) {
        <div class="flex flex-col items-center gap-6 py-8">
          <app-empty-state title="component.no-alert.title" text="component.no-alert.text" />
          <app-button
            variant="outline"
            label="component.no-alert.button"
            icon="tq5:alertIcon"
            dataTestId="help-button"
            (click)="showHelp()"
          />
        </div>
      }
    }
  `,
})
export class FundAlertsDetailContainer {
  /**
   * While this is empty, neither cards nor the "no alert" message appear, so a list still to come
   * is not announced as an empty one. With two active alerts and none ended, the cards stand
   * alone, without heading or message.
   */
  readonly detail = input<FundAlertsDetail | null>();
  /** The confirmation of the last write, which the page takes from the store once. */
  readonly fundAlertNotifications = input<AlertNotifications | null>();
  /**
   * Fed by the cards of both groups, so the host receives ended alerts here as well and has to
   * look at `alertStatus` to tell them apart.
   */
  readonly manageAlertData = output<FundAlertData>();
  /** For a host that routes to the help page. The list itself opens the help in a dialog. */
  readonly goToFundAlertHelp = output();

  private readonly dialogs = inject(DialogHelper);

  /**
   * Reuses the title and component paired in the help data, so the dialog needs no texts of its
   * own.
   */
  protected showHelp(): void {
    const { title, component } = FUND_ALERT_HELP;
    this.dialogs.showClosableFullScreenDialog({ title, component, smallTitleDialog: true });
  }
}
