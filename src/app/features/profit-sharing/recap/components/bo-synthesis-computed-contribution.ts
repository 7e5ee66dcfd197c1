/*
 * Shows the estimated employer contribution as an amount with an explanatory tooltip, or a muted
 * sentence when there is none. It calculates nothing: the total arrives ready in the input, and
 * opening the tooltip is passed on to the parent.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { BoComputedContribution } from '../../models/bo-contribution';
import { BoContributionTooltip } from '../../placement/components/bo-contribution-tooltip';

/**
 * Part of the template string, so it must stay a constant known at build time.
 */
const TEXTS = 'component.employer-contribution';

@Component({
  selector: 'app-bo-synthesis-computed-contribution',
  imports: [BoContributionTooltip, ContextUnitPipe, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let total = contribution().totalContributionAmount;
    @if (total > 0) {
      <dl class="rows">
        <div class="py-0">
          <dt class="text-grey-900">
            <span
              [appExternalLinks]="'${TEXTS}.plus-computed-employer-contribution-estimated' | translate"
            ></span>
            <app-bo-contribution-tooltip (opened)="infoClick.emit()" />
          </dt>
          <dd class="amount">{{ total | contextUnit }}</dd>
        </div>
      </dl>
    } @else {
      <span class="text-grey-400">{{ '${TEXTS}.no-employer-contribution-amount-label' | translate }}</span>
    }
  `,
})
export class BoSynthesisComputedContribution {
  /**
   * Required, so the parent must have a result before it renders this. A total of 120 gives the
   * amount row; a total of 0 gives the sentence, without the tooltip.
   */
  readonly contribution = input.required<BoComputedContribution>();
  /**
   * Fires when the tooltip opens, which can't happen without an amount.
   */
  readonly infoClick = output();
}
