/*
 * Shows a positive contribution as a gain, exactly 0 as a sentence, and nothing for a missing or
 * negative amount. In that last case the host has no content, and `empty:hidden` removes it along
 * with its padding.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/**
 * Also interpolated into the template string, where it is fixed when the class is defined.
 */
const TEXTS = 'component.employer-contribution';

/** The estimate of the employer's contribution, below the amounts of a recap. 0 is a message, none is no card. */
@Component({
  selector: 'app-recap-total-contribution, app-cet-recap-total-contribution',
  imports: [ContextUnitPipe, ExternalLinks, Tooltip, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4 empty:hidden' },
  template: `
    @let amount = employerContributionAmount();
    @if (amount && amount > 0) {
      <dl class="rows">
        <div class="py-0">
          <dt class="tq5-theme-p2 text-grey-900">
            <span
              [appExternalLinks]="'${TEXTS}.plus-computed-employer-contribution-estimated' | translate"
            ></span>
            <app-tooltip [title]="tooltip()?.title" [content]="tooltip()?.content" />
          </dt>
          <dd class="amount gain">{{ amount | contextUnit }}</dd>
        </div>
      </dl>
    } @else if (amount === 0) {
      <p
        class="soft tq5-theme-p2"
        [appExternalLinks]="'${TEXTS}.no-employer-contribution-amount-label' | translate"
      ></p>
    }
  `,
})
export class RecapTotalContribution {
  /**
   * Stays undefined until the parent binds it, so nothing shows before then.
   */
  readonly employerContributionAmount = input<number>();
  /**
   * A bound value replaces this default as a whole: with only a `title`, the content is undefined,
   * not the default text.
   */
  readonly tooltip = input<{ title?: string; content?: string } | undefined>({
    title: `${TEXTS}.employer-contribution-tooltip-title`,
    content: `${TEXTS}.employer-contribution-tooltip`,
  });
}
