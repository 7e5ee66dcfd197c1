/*
 * Puts two independent parts together: an estimate that depends on the simulation and a sentence
 * that depends on the rights response. An amount above 0 gives the estimate row, exactly 0 gives a
 * sentence about the absence of a contribution, and a missing amount gives neither. The host hides
 * itself when it is left empty, so its padding takes no space.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContributionOffer } from '@widgets/placement/contribution-offer';
import type {
  EmployerContributionSimulationVm,
  GlobalEmployerContributionVm,
} from '../../models/employer-contribution';
import { ContributionEstimate } from './contribution-estimate';

/** The employer's contribution under one ceiling for all plans: its estimate, what is left of it, or both. */
@Component({
  selector: 'app-product-employer-contribution-mutual-computation',
  imports: [ContributionEstimate, ContributionOffer, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs grid gap-2 p-4 empty:hidden' },
  template: `
    @let estimate = calculatedSimulationResponse();
    @let amount = estimate?.mutualContributionSimulation?.amountValue;
    @if (amount && amount > 0) {
      <app-contribution-estimate [amount]="amount" [tooltipData]="estimate?.tooltipData" />
    } @else if (amount === 0) {
      <p class="soft tq5-theme-p2">
        {{ 'component.investment.employer-contribution.total-without-contribution' | translate }}
      </p>
    }
    @if (
      employerContributionSimulationResponse()?.mutualContribution?.contributionSimulationLabel;
      as label
    ) {
      <app-contribution-offer>{{ label }}</app-contribution-offer>
    }
  `,
})
export class MutualComputation {
  /**
   * An empty label counts as no label, because the template tests it for truth.
   */
  readonly employerContributionSimulationResponse = input<GlobalEmployerContributionVm | null>();
  readonly calculatedSimulationResponse = input<EmployerContributionSimulationVm | null>();
}
