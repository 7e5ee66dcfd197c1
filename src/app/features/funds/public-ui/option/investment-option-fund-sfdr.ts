/*
 * Shows a fund's sustainability article as a badge with its leaves. The allocation selects a row
 * of the table; the row's number goes into the tooltip key and the translated text, its colours
 * become the icons.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';
import type { EsgAllocation } from '../../models/esg-allocation';
import { InvestmentOptionFundDetailLabel } from './investment-option-fund-detail-label';

/** One colour per leaf. */
const ARTICLES = {
  ARTICLE_6: { articleNumber: 6, leaves: ['grey'] },
  ARTICLE_8: { articleNumber: 8, leaves: ['success'] },
  ARTICLE_9: { articleNumber: 9, leaves: ['success', 'success'] },
} as const;

/** The fund's article under the EU sustainable-finance regulation. */
@Component({
  selector: 'app-investment-option-fund-sfdr',
  imports: [Icon, InvestmentOptionFundDetailLabel, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let articleNumber = article().articleNumber;
    <app-investment-option-fund-detail-label
      label="component.fund.esg-allocation.title"
      [tooltip]="'component.fund.esg-allocation.tooltips.article-' + articleNumber"
    />
    <span class="badge sm gap-0.5 whitespace-normal text-grey-900">
      @for (color of article().leaves; track $index) {
        <app-icon name="tq5:leaf" size="xs" [color]="color" />
      }
      {{ 'component.fund.esg-allocation.article-sfdr' | translate: { articleNumber } }}
    </span>
  `,
})
export class InvestmentOptionFundSfdr {
  readonly esgAllocation = input.required<EsgAllocation>();

  /**
   * `ARTICLE_9` gives the number 9, a tooltip key that ends in 'article-9' and two 'success'
   * leaves. As those colours are equal, the template tracks the leaves by index.
   */
  protected readonly article = computed(() => ARTICLES[this.esgAllocation()]);
}
