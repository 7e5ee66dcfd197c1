/*
 * Renders one plan's name and tooltip, followed by its amount and gain when it has fund lines. A
 * missing gain is passed on as 0, so it can't be told apart from a real zero. The heading
 * translates the title here, while the tooltip receives the key as it is.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Heading } from '@design-system/text/heading';
import { FundFigures } from '@features/funds/public-ui/fund-figures';
import type { SavingCompositionVm } from '../models/saving-composition';

/** The total of one plan. Without fund lines only its name shows. */
@Component({
  selector: 'app-saving-composition-product-mobile',
  imports: [FundFigures, Heading, Tooltip, TranslatePipe],
  host: { class: 'card-text block' },
  template: `
    @let plan = composition();
    <div class="flex items-center justify-between gap-2">
      <app-heading class="min-w-0 [&>*]:my-0 [&>*]:text-base" color="primary" variant="h3">
        {{ plan.title | translate }}
      </app-heading>
      <app-tooltip [title]="plan.title" [content]="plan.tooltip" />
    </div>
    @if (plan.byFcp.length) {
      <app-fund-figures
        class="mt-1"
        label="component.common.totalAmount"
        [amount]="plan.amount"
        [gainOrLoss]="plan.gainOrLoss ?? 0"
      />
    }
  `,
})
export class SavingCompositionProductMobile {
  /**
   * Required: Angular throws if it is read before the parent has bound it.
   */
  readonly composition = input.required<SavingCompositionVm>();
}
