/*
 * Shows an alert's action as a link that opens in a new tab through the facade, and shows nothing
 * when the alert offers no usable address.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Link } from '@design-system/links/link';
import { isWebAddress } from '../builders/addresses';
import { AggregatorFacade } from '../data/aggregator-facade';
import type { AccountAlert } from '../models/aggregation';

/** Leads to where the employee can end an account’s trouble, if there is such a page. */
@Component({
  selector: 'app-account-alert-link',
  imports: [Link],
  host: { class: 'block' },
  template: `
    @if (action(); as action) {
      <app-link
        class="mt-1 block w-fit max-w-full"
        weight="bold"
        icon="tq5:link"
        (click)="aggregator.openUrl(action.url, '_blank')"
        >{{ action.label }}</app-link
      >
    }
  `,
})
export class AccountAlertLink {
  readonly alert = input.required<AccountAlert>();

  protected readonly aggregator = inject(AggregatorFacade);
  /**
   * An action can exist with an empty or unusable url, so the address is tested as well; undefined
   * removes the link from the template.
   */
  protected readonly action = computed(() => {
    const { action } = this.alert();
    return isWebAddress(action?.url) ? action : undefined;
  });
}
