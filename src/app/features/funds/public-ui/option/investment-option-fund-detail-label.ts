/*
 * Shows a translated caption, with a tooltip beside it only when one is given. The tooltip
 * component receives the label and the content as they were passed in, not translated here.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';

/** The caption of an indicator. */
@Component({
  selector: 'app-investment-option-fund-detail-label',
  imports: [Tooltip, TranslatePipe],
  host: { class: 'soft tq5-theme-p3-bold mb-1 flex min-h-6 items-center' },
  template: `
    <span class="min-w-0">{{ label() | translate }}</span>
    @if (tooltip(); as tooltip) {
      <app-tooltip class="flex flex-none" [title]="label()" [content]="tooltip" />
    }
  `,
})
export class InvestmentOptionFundDetailLabel {
  readonly label = input.required<string>();
  readonly tooltip = input<string>();
}
