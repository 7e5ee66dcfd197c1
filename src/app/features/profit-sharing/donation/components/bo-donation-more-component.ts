/*
 * Renders the explanations around a donation, most of them fixed translations followed by a worked
 * example. Two parts depend on the loaded options: the block with the logo and the sentence on the
 * tax rate. Both derive from the same `options` signal, so they follow it without any subscription
 * here.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';
import { injectDonationOptions, taxBenefitText } from '../data/donation-terms';
import { BoDonationExampleTab } from './bo-donation-example-tab';

/** How a donation out of an allocation works, and what it costs after taxes. */
@Component({
  selector: 'app-bo-donation-more-component',
  imports: [BoDonationExampleTab, ExternalLinks, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    <div>
      <h2 class="tq5-component-heading mt-2 mb-1">{{ 'page.more.title' | translate }}</h2>
      <p class="soft">{{ 'page.more.subtitle' | translate }}</p>
    </div>
    <h3 class="tq5-component-heading mt-4 mb-0">{{ 'page.more.how-to-make-a-don.title' | translate }}</h3>
    <p [appExternalLinks]="'page.more.how-to-make-a-don.placement-complement' | translate"></p>
    <p>{{ 'page.more.how-to-make-a-don.solidarity-rounding' | translate }}</p>
    <p class="soft italic">{{ 'page.more.how-to-make-a-don.example' | translate }}</p>
    @if (showMicroDon()) {
      <div class="tq5-theme-layer-xs flex flex-col items-start gap-4 p-4 md:flex-row md:items-center">
        <img width="64" height="64" [src]="microDonLogo" [alt]="'page.more.microdon.logo' | translate" />
        <div>
          <p [appExternalLinks]="'page.more.microdon.title' | translate"></p>
          <p class="soft tq5-theme-p2">{{ 'page.more.microdon.content' | translate }}</p>
        </div>
      </div>
    }
    <h3 class="tq5-component-heading mt-4 mb-0">{{ 'page.more.tax-reduction.title' | translate }}</h3>
    @if (taxRateLabel(); as label) {
      <p [appExternalLinks]="label.key | translate: label.params"></p>
    }
    <p [appExternalLinks]="'page.more.tax-reduction.donation-bonus' | translate"></p>
    <app-bo-donation-example-tab />
    <p class="soft tq5-theme-p2 italic">{{ 'page.more.nb-non-taxable' | translate }}</p>
  `,
})
export class BoDonationMoreComponent {
  private readonly transactionFacade = inject(ProfitSharingTransactionFacade);
  /**
   * Has to stay a field initializer or move to the constructor, because the function calls
   * `inject` and `toSignal`, which need an injection context. It also starts the loading.
   */
  private readonly options = injectDonationOptions();

  protected readonly microDonLogo = EnvironmentHelper.getImagesUrl('microdon.png');
  /**
   * Stays false until the options arrive, so the facade is not asked about a missing list.
   */
  protected readonly showMicroDon = computed(() => {
    const options = this.options();
    return !!options && this.transactionFacade.getIntermediaryPayment(options);
  });
  /**
   * Taken over the options of all allocations, with no filter by id. Rates of 0.6 and 0.75 give
   * the `double` key with both values; 0.6 twice gives the `single` key with `taxBenefitRate` 0.6.
   * If either rate is null there is no label, and the template leaves the paragraph out.
   */
  protected readonly taxRateLabel = computed(() =>
    taxBenefitText(this.transactionFacade.getMinAndMaxTaxBenefitRate(this.options() ?? []), {
      single: 'page.more.tax-reduction.single-tax-rate-label',
      double: 'page.more.tax-reduction.double-tax-rate-label',
    }),
  );
}
