/*
 * Shows an alert, hides its host while there is none, and scrolls to it when it changes.
 */
import { afterRenderEffect, Component, ElementRef, inject, input } from '@angular/core';
import type { Alert } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';

/** An alert that scrolls into view each time it is given anew. */
@Component({
  selector: 'app-revealed-alerts',
  imports: [Alerts],
  host: { class: 'block scroll-my-32', '[class.hidden]': '!alerts()' },
  template: '<app-alerts [alerts]="alerts()" />',
})
export class RevealedAlerts {
  readonly alerts = input.required<Alert | null>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Waits for rendering because the host is hidden until the alert arrives, and a hidden element
    // has no position to scroll to.
    afterRenderEffect(() => {
      if (this.alerts()) host.scrollIntoView({ block: 'nearest' });
    });
  }
}
