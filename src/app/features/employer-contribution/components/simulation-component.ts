/*
 * Picks one of three boxes, or none, for a product line and fills its translated text with the
 * optimal payment and the contribution it earns. The choice rests on the overview's figures and
 * deadline first, and on the simulated contribution last. Without a simulation no box is shown,
 * whatever the figures say.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { isOver } from '../builders/deadline';
import type { ProductContribution } from '../models/overview';

const KEY = 'component.employer-contribution.simulation';
/**
 * The three outcomes are constants, so box returns the same object while the outcome stays the
 * same, and a new line with an equal outcome does not count as a change of box.
 */
const DONE = { look: 'bg-success-200 text-success-700', icon: 'tq5:check', text: `${KEY}.done` };
const TOO_LATE = { look: 'bg-warning-200 text-warning-700', icon: 'warning', text: `${KEY}.warning` };
const REMAINING = { look: 'bg-info-200 text-info-700', icon: 'info', text: `${KEY}.remaining` };

/** Which payment earns the rest of a product's contribution. */
@Component({
  selector: 'app-employer-contribution-simulation-component',
  imports: [ContextUnitPipe, ExternalLinks, Icon, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let line = productContribution();
    @if (line.hasSimulation && box(); as box) {
      @let amounts =
        {
          investmentAmount: line.optimalInvestmentAmount | contextUnit,
          contribution: line.contributionAmount | contextUnit,
        };
      <div class="flex gap-[12px] rounded-md p-[12px] [--app-icon-limit:24px]" [class]="box.look">
        <app-icon [name]="box.icon" />
        <p
          class="min-w-0 text-grey-900 [&_strong]:whitespace-nowrap"
          [appExternalLinks]="box.text | translate: amounts"
        ></p>
      </div>
    }
  `,
})
export class SimulationComponent {
  readonly productContribution = input.required<ProductContribution>();

  /**
   * The order decides. A contribution with nothing remaining says done even after its deadline,
   * and a passed deadline hides the amount still to earn. With something remaining, an open
   * deadline and a contribution of 0, the result is undefined. The host then has no content and
   * empty:hidden removes it.
   */
  protected readonly box = computed(() => {
    const { overview, contributionAmount } = this.productContribution();
    if (!overview.isRemaining) return DONE;
    if (isOver(overview.deadline)) return TOO_LATE;
    // A payment made since the overview was loaded may have earned the rest.
    return contributionAmount ? REMAINING : undefined;
  });
}
