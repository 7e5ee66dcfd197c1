/*
 * Finds the entry of one plan code in the rights response and shows its label, or nothing when
 * there is no entry or no label.
 */
import { Component, computed, input } from '@angular/core';
import { ContributionOffer } from '@widgets/placement/contribution-offer';
import type { GlobalEmployerContributionVm } from '../../models/employer-contribution';

/** Heads the plans of one code with what is left of their own ceiling. */
@Component({
  selector: 'app-product-employer-contribution-product-computation',
  imports: [ContributionOffer],
  template: `
    @if (label(); as label) {
      <app-contribution-offer class="card-text">{{ label }}</app-contribution-offer>
    }
  `,
})
export class ProductComputation {
  readonly employerContributionSimulationResponse = input<GlobalEmployerContributionVm | null>();
  /** The plan code. */
  readonly investmentProduct = input.required<string>();

  /**
   * A missing response or productContribution gives undefined, but productContributionList is read
   * unchecked and must exist whenever its parent does. If a code occurs twice, the first entry
   * wins.
   */
  protected readonly label = computed(
    () =>
      this.employerContributionSimulationResponse()?.productContribution?.productContributionList.find(
        ({ productCode }) => productCode === this.investmentProduct(),
      )?.contributionSimulationLabel,
  );
}
