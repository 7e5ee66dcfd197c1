/*
 * Finds the simulated contribution of one plan code and shows it as an estimate row. An entry
 * whose amount is not above 0 gives a sentence instead, and no entry at all leaves the host empty
 * and hidden, border included. The tooltip belongs to the whole simulation, so it is the same for
 * each plan code.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { EmployerContributionSimulationVm } from '../../models/employer-contribution';
import { ContributionEstimate } from './contribution-estimate';

/** Ends the plans of one code with what their amounts would earn. */
@Component({
  selector: 'app-product-employer-contribution-product-simulation',
  imports: [ContributionEstimate, TranslatePipe],
  host: { class: 'mx-2 mt-3 block border-t border-(--app-line) py-3 empty:hidden' },
  template: `
    @let line = contribution();
    @if (line && line.amountValue > 0) {
      <app-contribution-estimate
        [amount]="line.amountValue"
        [tooltipData]="calculatedSimulationResponse()?.tooltipData"
      />
    } @else if (line) {
      <p class="soft tq5-theme-p2">
        {{
          'component.investment.employer-contribution.total-without-contribution-with-product'
            | translate: { productCode: line.shownCode }
        }}
      </p>
    }
  `,
})
export class ProductSimulation {
  readonly calculatedSimulationResponse = input<EmployerContributionSimulationVm | null>();
  /** The plan code. */
  readonly investmentProduct = input.required<string>();

  /**
   * Plans are matched on productCode, while the sentence displays shownCode; the two must not be
   * swapped.
   */
  protected readonly contribution = computed(() =>
    this.calculatedSimulationResponse()?.productContributionSimulation?.productContributionList.find(
      ({ productCode }) => productCode === this.investmentProduct(),
    ),
  );
}
