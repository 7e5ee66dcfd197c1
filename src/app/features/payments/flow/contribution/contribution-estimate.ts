/*
 * Renders one row that pairs a caption, explained by a tooltip, with an amount preceded by a plus
 * sign. The row has no condition of its own, so the parent decides whether it appears:
 * MutualComputation and ProductSimulation create it only for amounts above 0.
 */
import { Component, input } from '@angular/core';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { EmployerContributionSimulationVm } from '../../models/employer-contribution';

/** What the employer would add, with the explanation of the estimate. */
@Component({
  selector: 'app-contribution-estimate',
  imports: [ContextUnitPipe, TooltipText],
  template: `
    <dl class="rows">
      <div class="py-0">
        <dt class="text-grey-900">
          <app-tooltip-text
            text="component.investment.employer-contribution.global-computed-employer-contribution"
            [title]="tooltipData()?.title"
            [content]="tooltipData()?.content"
          />
        </dt>
        <dd class="amount gain">+ {{ amount() | contextUnit }}</dd>
      </div>
    </dl>
  `,
})
export class ContributionEstimate {
  readonly amount = input.required<number>();
  /**
   * May stay undefined: the tooltip then gets neither title nor content, and the amount is still
   * shown.
   */
  readonly tooltipData = input<EmployerContributionSimulationVm['tooltipData']>();
}
