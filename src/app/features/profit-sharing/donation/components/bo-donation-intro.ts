/*
 * Shows a short sentence on tax benefit rates with a link that asks the parent to navigate. The
 * rates come from the options of one allocation, picked out of the list that
 * `injectDonationOptions` loads. Without a text the template renders no element, and
 * `empty:hidden` then takes the host out of the layout.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';
import { injectDonationOptions, taxBenefitText } from '../data/donation-terms';

/** Announces the tax benefit of a donation; nothing while no rate is known for the allocation. */
@Component({
  selector: 'app-bo-donation-intro',
  imports: [Icon, Link, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (text(); as text) {
      <div class="tq5-theme-layer-xs grid gap-3 p-4">
        <p>{{ text.key | translate: text.params }}</p>
        <div class="flex items-center gap-3">
          <span class="ring-icon"><app-icon name="tq5:donation" /></span>
          <app-link class="min-w-0" variant="p1" (click)="navigate.emit()">
            {{ 'component.common.more-info' | translate }}
          </app-link>
        </div>
      </div>
    }
  `,
})
export class BoDonationIntro {
  readonly profitSharingId = input.required<string>();
  /**
   * Emitted on a click of the link; the destination is left to the parent.
   */
  readonly navigate = output();

  private readonly transactionFacade = inject(ProfitSharingTransactionFacade);
  private readonly options = injectDonationOptions();

  /**
   * While the options are not there yet, `own` is undefined and an empty list is passed on
   * instead.
   */
  protected readonly text = computed(() => {
    const own = this.options()?.filter(({ profitSharingId }) => profitSharingId === this.profitSharingId());
    return taxBenefitText(this.transactionFacade.getMinAndMaxTaxBenefitRate(own ?? []), {
      single: 'component.transaction.bo.donation.intro-single-rate',
      double: 'component.transaction.bo.donation.intro-double-rate',
    });
  });
}
