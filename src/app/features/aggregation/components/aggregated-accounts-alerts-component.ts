/*
 * Shows the alerts about linked accounts and lets the employee reload the figures once a
 * synchronisation is running. The facade supplies the alerts, the input removes unwanted levels,
 * and the level of each remaining one picks its form: success gets a refresh button, anything else
 * a warning with a link. The button stays disabled while any savings or aggregator call is under
 * way.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, map } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { SavingPendingKey } from '@features/savings/public';
import { AggregatedSavingFacade } from '../data/aggregated-saving-facade';
import { AggregatorPendingKey } from '../data/aggregator-effects';
import { AggregatorFacade } from '../data/aggregator-facade';
import type { AccountAlert } from '../models/aggregation';
import { AccountAlertLink } from './account-alert-link';

/**
 * Covers the calls of both features, because a refresh touches savings and aggregator data alike.
 */
const PENDING_KEYS = [...Object.values(SavingPendingKey), ...Object.values(AggregatorPendingKey)];

/**
 * Rows are tracked by id and type together, so two alerts that share an id but differ in type
 * remain separate rows.
 */
@Component({
  selector: 'app-aggregated-accounts-alerts-component',
  imports: [AccountAlertLink, AlertComponent, Button],
  host: { class: 'grid grid-cols-1 gap-3', '[hidden]': '!alerts().length' },
  template: `
    @for (alert of shownAlerts(); track alert.id + alert.type) {
      @if (alert.level === 'success') {
        <app-alert
          type="success"
          icon="check"
          title="component.aggregator.alert-messages.ongoing-synchronisation.title"
          [text]="alert.label"
          [additionalContent]="true"
        >
          <app-button
            variant="ghost"
            icon="autorenew"
            [label]="alert.action?.label"
            [disabled]="isPending()"
            (click)="refresh()"
          />
        </app-alert>
      } @else {
        <app-alert
          type="warning"
          title="component.aggregator.alert-messages.common.savings-outdated-title"
          [text]="alert.label"
          [additionalContent]="true"
          ><app-account-alert-link [alert]="alert"
        /></app-alert>
      }
    }
  `,
})
export class AggregatedAccountsAlertsComponent {
  /**
   * Levels a host page does not want to see here; by default nothing is left out.
   */
  readonly excludedAlertLevels = input<readonly AccountAlert['level'][]>([]);

  private readonly aggregator = inject(AggregatorFacade);
  private readonly calls = inject(ApiProvider);
  private readonly savings = inject(AggregatedSavingFacade);

  /**
   * With requireSync the stream must emit on subscription, otherwise creating the component
   * throws. In return the signal is never undefined.
   */
  protected readonly alerts = toSignal(this.aggregator.aggregatedAccountsAlerts$, { requireSync: true });
  protected readonly shownAlerts = computed(() =>
    this.alerts().filter(({ level }) => !this.excludedAlertLevels().includes(level)),
  );
  /**
   * combineLatest waits for a first value from every key, so each pending stream has to emit at
   * once for requireSync to hold. A single true among the flags is enough to disable the button.
   */
  protected readonly isPending = toSignal(
    combineLatest(PENDING_KEYS.map((key) => this.calls.isPending(key))).pipe(
      map((flags) => flags.includes(true)),
    ),
    { requireSync: true },
  );

  /**
   * Starts all four loads without waiting for one another; the pending flags, not this method,
   * guard against a second click.
   */
  protected refresh(): void {
    this.savings.loadProducts();
    this.savings.loadInvestments();
    this.aggregator.loadAggregatedAccounts();
    this.aggregator.loadAggregatedAccountsAlerts();
  }
}
