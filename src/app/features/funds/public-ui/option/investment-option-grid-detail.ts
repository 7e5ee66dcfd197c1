/*
 * Shows one translated sentence about a directed scheme, with the product code and the name of its
 * date filled in. `disabled` chooses the sentence and also decides whether the projected control
 * is rendered. The parameters go through `escapeHtml` before they enter the text.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';

/**
 * Each value is part of a translation key: 'retirement' is looked up as
 * 'component.directed-scheme.retirement-date', so a new one needs its text as well.
 */
export type SchemeDateType = 'horizon' | 'project' | 'retirement' | 'withdrawal';

/** Explains a directed scheme above what is marked `appInvestmentOptionControl`, or says why it takes nothing yet. */
@Component({
  selector: 'app-investment-option-grid-detail',
  imports: [EscapeHtmlPipe, ExternalLinks, InSentencePipe, TranslatePipe],
  host: { class: 'grid gap-3 border-t border-(--app-line) pt-3' },
  template: `
    @let key =
      disabled()
        ? 'component.directed-scheme.disabled-reason'
        : 'component.directed-scheme.explanation-product';
    @let dateLabel = 'component.directed-scheme.' + dateType() + '-date' | translate | inSentence;
    <p
      class="soft tq5-theme-p2"
      [appExternalLinks]="key | translate: ({ productCode: productCode(), dateLabel } | escapeHtml)"
    ></p>
    @if (!disabled()) {
      <ng-content select="[appInvestmentOptionControl]" />
    }
  `,
})
export class InvestmentOptionGridDetail {
  readonly productCode = input.required<string>();
  readonly dateType = input.required<SchemeDateType>();
  readonly disabled = input(false);
}
