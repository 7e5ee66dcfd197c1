/*
 * Shows the total of a simulation under a heading, provided that the rights response allows a
 * contribution. The two inputs meet in one computed value, and the template renders nothing while
 * that value is null or undefined.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type {
  EmployerContributionSimulationVm,
  GlobalEmployerContributionVm,
} from '../../models/employer-contribution';

/** The employer's contribution over all plans of the payment. */
@Component({
  selector: 'app-employer-contribution-amount',
  imports: [ContextUnitPipe, TranslatePipe],
  template: `
    @if (shown(); as estimate) {
      <div class="flex flex-wrap items-baseline justify-between gap-x-4">
        <h4 class="tq5-component-heading mb-0" aria-level="2">
          {{ 'component.investment.product-choice.investment-total.total-employer-contribution' | translate }}
        </h4>
        <p class="amount gain">{{ estimate.totalAmount | contextUnit }}</p>
      </div>
    }
  `,
})
export class EmployerContributionAmount {
  readonly employerContributionSimulationResponse = input<GlobalEmployerContributionVm | null>();
  readonly calculatedSimulationResponse = input<EmployerContributionSimulationVm | null>();

  /**
   * Missing rights or the ceiling type NO_CONTRIBUTION hide a simulation even when one has been
   * passed in. The template tests the whole estimate and not its total, so a totalAmount of 0 is
   * still displayed.
   */
  protected readonly shown = computed(() => {
    const rights = this.employerContributionSimulationResponse();
    return rights && rights.ceilingType !== 'NO_CONTRIBUTION' ? this.calculatedSimulationResponse() : null;
  });
}
