/*
 * Draws a block of messages, either laid out in full or reduced to one button that opens them in a
 * bottom sheet. Both forms take their colour classes from the alert type. A followed link leaves
 * through `navigationClick` in either case: straight from the message in the full form, and by way
 * of the sheet's dismissal result in the reduced one. Nothing is drawn while `alerts` is null or
 * undefined.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { EventBus } from '@core/events/event-bus';
import { Icon } from '../text/icon';
import type { Alert } from './alert';
import { AlertsBottomSheet, AlertsBottomSheetData } from './alerts-bottom-sheet';
import { AlertsMessage } from './alerts-message';

/** Several messages under one title: all in sight, or behind a row that opens them in a bottom sheet. */
@Component({
  selector: 'app-alerts',
  imports: [AlertsMessage, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (alerts(); as alerts) {
      @if (isAccordion()) {
        <div role="alert">
          <button
            type="button"
            aria-haspopup="dialog"
            class="tq5-component-alerts-accordion"
            [class]="[color(), background()]"
            (click)="open(alerts)"
          >
            <span class="min-w-0">{{ alerts.title ?? '' | translate }}</span>
            @if (alerts.icon) {
              <app-icon [name]="alerts.icon" />
            }
          </button>
        </div>
      } @else {
        <div role="alert" class="tq5-component-alerts-block" [class]="[color(), background()]">
          <div class="flex gap-[12px]">
            <app-icon [name]="alerts.icon ?? 'none'" />
            <div class="min-w-0 flex-1">
              @if (alerts.title) {
                <p class="mb-1 font-bold">{{ alerts.title | translate }}</p>
              }
              @for (message of alerts.alertMessages; track message; let first = $first) {
                @if (showDividers() && !first) {
                  <hr class="tq5-component-alerts-messages-divider" />
                }
                <app-alerts-message
                  [message]="message"
                  [isHtmlContent]="isHtmlContent()"
                  (navigationClick)="navigationClick.emit($event)"
                />
              }
            </div>
          </div>
          <ng-content />
        </div>
      }
    }
  `,
})
export class Alerts {
  readonly alerts = input<Alert | null>();
  /** The messages come from the CMS. */
  readonly isHtmlContent = input(false);
  /**
   * As a row, the block leaves out projected content and ignores `showDividers`, since the sheet
   * draws its own dividers.
   */
  readonly isAccordion = input(false);
  readonly showDividers = input(true);
  /** The address of a message's link that the employee followed. */
  readonly navigationClick = output<string>();
  /**
   * Emits on each press of the row, even when there are no messages and no sheet opens.
   */
  readonly bottomSheetClick = output();

  /**
   * Without an alert type this is undefined, and so are both class names below, which the class
   * binding skips. WARNING, for example, gives tq5-warning-color and
   * tq5-component-alerts-container-warning-color.
   */
  private readonly kind = computed(() => this.alerts()?.alertType?.toLowerCase());
  protected readonly color = computed(() => this.kind() && `tq5-${this.kind()}-color`);
  protected readonly background = computed(
    () => this.kind() && `tq5-component-alerts-container-${this.kind()}-color`,
  );

  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly bus = inject(EventBus);

  /**
   * The inputs are read once, at the press, so a later change of `isHtmlContent` or of the colour
   * does not reach a sheet that is already open.
   */
  protected open(alerts: Alert): void {
    if (alerts.alertMessages.length) {
      this.bottomSheet
        .open<AlertsBottomSheet, AlertsBottomSheetData, string>(AlertsBottomSheet, {
          panelClass: 'tq5-component-white-bottom-sheet',
          data: { alerts, isHtmlContent: this.isHtmlContent(), titleClass: this.color() },
        })
        .afterDismissed()
        .subscribe((url) => {
          // There is no url when the sheet closes without a followed link, for instance through
          // its header. The stream completes with the dismissal, so the subscription needs no
          // clean-up.
          if (url) this.navigationClick.emit(url);
        });
      // Published as the sheet opens, without waiting for its dismissal, and only for a block that
      // carries a trace.
      if (alerts.bottomSheetTrace) this.bus.publish('ACTION', alerts.bottomSheetTrace);
    }
    this.bottomSheetClick.emit();
  }
}
