/*
 * Passes the total and the tooltip of a simulation to the recap widget as soon as there is one.
 * Unlike EmployerContributionAmount it looks at no rights, so a parent that wants it hidden must
 * pass null; a total of 0 still reaches the widget.
 */
import { Component, input } from '@angular/core';
import { RecapTotalContribution } from '@widgets/placement/recap-total-contribution';
import type { EmployerContributionSimulationVm } from '../../models/employer-contribution';

/** The estimate of the employer's contribution, below the amounts of the recap. */
@Component({
  selector: 'app-recap-computed-employer-contribution',
  imports: [RecapTotalContribution],
  host: { class: 'block empty:hidden' },
  template: `
    @if (calculatedSimulationResponse(); as estimate) {
      <app-recap-total-contribution
        [employerContributionAmount]="estimate.totalAmount"
        [tooltip]="estimate.tooltipData"
      />
    }
  `,
})
export class RecapComputedEmployerContribution {
  readonly calculatedSimulationResponse = input<EmployerContributionSimulationVm | null>();
}
