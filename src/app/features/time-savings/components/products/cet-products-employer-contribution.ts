/*
 * Shows an employer contribution estimate in one of two readings. With `computed` set, the
 * estimated amount and the ceiling notice appear independently of each other. Without it, one
 * offer needs both an investable and an estimated amount, and another covers an amount that cannot
 * be determined. An amount of 0 counts as absent in both readings. When no branch applies the host
 * stays empty, and its own class hides it.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ProductFamily } from '@core/models/payment-values';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ContributionOffer } from '@widgets/placement/contribution-offer';
import type { CetGlobalEmployerContributionSimulation } from '../../models/cet';

/**
 * Interpolated into the template literal when the class is defined, so the template itself holds
 * complete translation keys.
 */
const TEXTS = 'component.cet.employer-contribution';

/** What the employer could add, or would add to the split: a band of a family's card, or a card of its own. */
@Component({
  selector: 'app-cet-products-employer-contribution',
  imports: [ContextUnitPipe, ContributionOffer, ExternalLinks, TooltipText, TranslatePipe],
  host: { class: 'tq5-theme-p2 grid gap-2 empty:hidden', '[class]': 'frame()' },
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
        <app-contribution-offer>
          <span [appExternalLinks]="'${TEXTS}.with-investment' | translate: amounts"></span>
        </app-contribution-offer>
      }
      @if (estimate.indeterminableAmount) {
        <app-contribution-offer>{{
          (estimate.maxReached ? maxReachedKey() : '${TEXTS}.no-amount') | translate
        }}</app-contribution-offer>
      }
    }
  `,
})
export class CetProductsEmployerContribution {
  /** The global estimate, or with `computed` the computed one. */
  readonly employerContribution = input.required<CetGlobalEmployerContributionSimulation>();
  /** Absent when all plans share one ceiling. */
  readonly family = input<ProductFamily>();
  /**
   * Shares its name with Angular's function: `this.computed()` reads this input, while the bare
   * `computed(...)` below is still the import.
   */
  readonly computed = input(false);

  protected readonly maxReachedKey = computed(() =>
    this.family() ? `${TEXTS}.max-reached-product` : `${TEXTS}.max-reached`,
  );
  /**
   * Joins the host's fixed classes. Without a family the host is a card with a layer of its own.
   * With one it sits inside the family's card, as a band under a dividing line for the computed
   * estimate and as plain card text for the global one.
   */
  protected readonly frame = computed(() => {
    if (!this.family()) return 'tq5-theme-layer-xs px-4 py-3';
    return this.computed() ? 'mx-2 mt-3 border-t border-(--app-line) py-3' : 'card-text';
  });
}
