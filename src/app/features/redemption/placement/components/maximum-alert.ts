/*
 * Shows a warning that quotes the maximum in euros when that maximum is strictly below the total.
 * With equal amounts nothing is rendered, and the empty:hidden class on the host then takes the
 * block out of the parent's layout.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Texts } from '@design-system/formatters/texts';

/** Names the ceiling where it is below the savings; otherwise it takes no room. */
@Component({
  selector: 'app-redemption-maximum-alert',
  imports: [Alerts],
  host: { class: 'block empty:hidden' },
  template: `
    @if (maximumAmount() < totalAmount()) {
      <app-alerts data-testid="maximum-lower-than-total-alerts" [alerts]="maximumLowerThanTotalAlerts()" />
    }
  `,
})
export class MaximumAlert {
  readonly totalAmount = input.required<number>();
  readonly maximumAmount = input.required<number>();

  private readonly texts = inject(Texts);
  protected readonly maximumLowerThanTotalAlerts = computed(() => {
    const amount = this.texts.euros(this.maximumAmount());
    return AlertFactory.warning([
      this.texts.get('component.redemption.maximum-lower-than-total', { amount }),
    ]);
  });
}
