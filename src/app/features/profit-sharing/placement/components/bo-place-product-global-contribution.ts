/*
 * Stacks up to two offers, the share offer first and then the employer's ceiling, with a divider
 * between them. The first may render nothing although the contribution announces it; the divider
 * watches it as its peer and disappears when it is empty.
 */
import { Component, computed, input } from '@angular/core';
import { ContributionOffer } from '@widgets/placement/contribution-offer';
import type { BoProductContribution } from '../../models/bo-contribution';
import { hasEmployerCeiling } from '../builders/bo-fund-entry';
import { BoPlaceProductGlobalEmployerContributionComponent } from './bo-place-product-global-employer-contribution-component';
import { BoPlaceProductGlobalShareholdingContributionComponent } from './bo-place-product-global-shareholding-contribution-component';

/** The ceilings of the employer's contribution: on the share offer, then on the other funds. */
@Component({
  selector: 'app-bo-place-product-global-contribution',
  imports: [
    BoPlaceProductGlobalEmployerContributionComponent,
    BoPlaceProductGlobalShareholdingContributionComponent,
    ContributionOffer,
  ],
  host: { class: 'card-text block' },
  template: `
    <app-contribution-offer>
      @if (contribution().hasShareholding) {
        <app-bo-place-product-global-shareholding-contribution-component
          class="peer"
          [contribution]="contribution()"
        />
      }
      @if (hasCeiling()) {
        @if (contribution().hasShareholding) {
          <hr class="divider peer-empty:hidden" />
        }
        <app-bo-place-product-global-employer-contribution-component
          [contribution]="contribution()"
          [productCode]="productCode()"
        />
      }
    </app-contribution-offer>
  `,
})
export class BoPlaceProductGlobalContribution {
  readonly contribution = input.required<BoProductContribution>();
  /**
   * Passed on to the employer's text only, which names the product when a code is given.
   */
  readonly productCode = input<string>();

  /**
   * Decides whether the employer's component is created at all, and with it the divider, which
   * also needs a share offer above it.
   */
  protected readonly hasCeiling = computed(() => hasEmployerCeiling(this.contribution()));
}
