import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { EmployerContributionSimulationVm } from '../../models/employer-contribution';

/** The estimate of the employer's contribution, below the amounts of the recap. */
@Component({
  selector: 'app-recap-computed-employer-contribution',
  imports: [ContextUnitPipe, ExternalLinks, Tooltip, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4 empty:hidden' },
  template: `
    @if (calculatedSimulationResponse(); as estimate) {
      @if (estimate.totalAmount > 0) {
        <dl class="rows">
          <div class="py-0">
            <dt class="tq5-theme-p2 text-grey-900">
              <span
                class="caps"
                [appExternalLinks]="
                  'component.employer-contribution.plus-computed-employer-contribution-estimated' | translate
                "
              ></span>
              <app-tooltip [title]="estimate.tooltipData?.title" [content]="estimate.tooltipData?.content" />
            </dt>
            <dd class="amount gain">{{ estimate.totalAmount | contextUnit }}</dd>
          </div>
        </dl>
      } @else if (estimate.totalAmount === 0) {
        <p
          class="soft tq5-theme-p2"
          [appExternalLinks]="
            'component.employer-contribution.no-employer-contribution-amount-label' | translate
          "
        ></p>
      }
    }
  `,
})
export class RecapComputedEmployerContribution {
  readonly calculatedSimulationResponse = input<EmployerContributionSimulationVm | null>();
}
