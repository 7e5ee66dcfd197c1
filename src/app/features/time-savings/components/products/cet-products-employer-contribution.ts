import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ProductFamily } from '@core/models/payment-values';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { CetGlobalEmployerContributionSimulation } from '../../models/cet';

const TEXTS = 'component.cet.employer-contribution';

/** What the employer could add, or would add to the split: a band of a family's card, or a card of its own. */
@Component({
  selector: 'app-cet-products-employer-contribution',
  imports: [ContextUnitPipe, ExternalLinks, Icon, TooltipText, TranslatePipe],
  host: { class: 'tq5-theme-p2 grid gap-2 px-4 py-3 empty:hidden', '[class]': 'frame()' },
  template: `
    @let estimate = employerContribution();
    @if (computed()) {
      @if (estimate.estimatedAmount) {
        <dl class="rows">
          <div class="py-0">
            <dt class="text-grey-900">
              <app-tooltip-text
                text="${TEXTS}.computed-with-amount"
                title="component.employer-contribution.employer-contribution-tooltip-title"
                content="component.employer-contribution.employer-contribution-tooltip"
              />
            </dt>
            <dd class="amount gain text-base">+ {{ estimate.estimatedAmount | contextUnit }}</dd>
          </div>
        </dl>
      }
      @if (estimate.maxReached) {
        <p class="soft">{{ maxReachedKey() | translate }}</p>
      }
    } @else {
      @if (estimate.investableAmount && estimate.estimatedAmount) {
        @let amounts =
          {
            investableAmount: estimate.investableAmount | contextUnit,
            estimatedAmount: estimate.estimatedAmount | contextUnit,
          };
        <p class="flex gap-2">
          <app-icon class="gain" name="tq5:abondement" size="sm" />
          <span class="min-w-0" [appExternalLinks]="'${TEXTS}.with-investment' | translate: amounts"></span>
        </p>
      }
      @if (estimate.indeterminableAmount) {
        <p class="flex gap-2">
          <app-icon class="gain" name="tq5:abondement" size="sm" />
          <span class="min-w-0">{{
            (estimate.maxReached ? maxReachedKey() : '${TEXTS}.no-amount') | translate
          }}</span>
        </p>
      }
    }
  `,
})
export class CetProductsEmployerContribution {
  /** The global estimate, or with `computed` the computed one. */
  readonly employerContribution = input.required<CetGlobalEmployerContributionSimulation>();
  /** Absent when all plans share one ceiling. */
  readonly family = input<ProductFamily>();
  readonly computed = input(false);

  protected readonly maxReachedKey = computed(() =>
    this.family() ? `${TEXTS}.max-reached-product` : `${TEXTS}.max-reached`,
  );
  protected readonly frame = computed(() => {
    if (!this.family()) return 'tq5-theme-layer-xs';
    return this.computed() ? 'border-t border-(--app-line)' : 'rounded-t-lg bg-success-200';
  });
}
