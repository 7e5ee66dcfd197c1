/*
 * Shows the messages of one alert block in a Material bottom sheet, with a divider between
 * neighbours. The opener passes the block in as the injected data, and the answer goes back
 * through the dismissal: a string when a message's link is followed, undefined when the header
 * closes the sheet.
 */
import { Component, inject } from '@angular/core';
import { MAT_BOTTOM_SHEET_DATA, MatBottomSheetRef } from '@angular/material/bottom-sheet';
import { SheetHeader } from '../dialogs/sheet-header';
import type { Alert } from './alert';
import { AlertsMessage } from './alerts-message';

export interface AlertsBottomSheetData {
  alerts: Alert;
  isHtmlContent: boolean;
  /** Gives the title its colour. */
  titleClass?: string;
}

/** The messages of one group. Closes with the address of the link that the employee followed, or with nothing. */
@Component({
  selector: 'app-alerts-bottom-sheet',
  imports: [AlertsMessage, SheetHeader],
  host: { class: 'block', '[class]': 'data.titleClass' },
  template: `
    <app-sheet-header
      [title]="data.alerts.titleBottomSheet ?? data.alerts.title"
      (closed)="sheet.dismiss()"
    />
    @for (message of data.alerts.alertMessages; track message; let last = $last) {
      <app-alerts-message
        [message]="message"
        [isHtmlContent]="data.isHtmlContent"
        (navigationClick)="sheet.dismiss($event)"
      />
      @if (!last) {
        <hr class="tq5-component-alerts-messages-divider" />
      }
    }
  `,
})
export class AlertsBottomSheet {
  protected readonly data = inject<AlertsBottomSheetData>(MAT_BOTTOM_SHEET_DATA);
  /**
   * The second type argument is the dismissal result, which `Alerts.open` reads from
   * `afterDismissed` and emits when there is one.
   */
  protected readonly sheet = inject<MatBottomSheetRef<AlertsBottomSheet, string>>(MatBottomSheetRef);
}
