/*
 * Lists two figures of a product, its total and its gain or loss, with a label that follows the
 * sign of the latter.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { AggregatedAmounts } from '@features/savings/public';
import { OutsideGain } from './outside-gain';

/** The total and the gain of an outside product. */
@Component({
  selector: 'app-outside-product-figures',
  imports: [ContextUnitPipe, OutsideGain, TranslatePipe],
  host: { class: 'block' },
  template: `
    <dl class="rows">
      <div>
        <dt>{{ 'component.common.totalAmount' | translate }}</dt>
        <dd class="amount text-secondary-600">{{ amounts().total | contextUnit }}</dd>
      </div>
      <div>
        <dt>{{ gainLabel() | translate }}</dt>
        <dd><app-outside-gain [gain]="amounts().gainsOrLosses" /></dd>
      </div>
    </dl>
  `,
})
export class OutsideProductFigures {
  readonly amounts = input.required<AggregatedAmounts>();

  /**
   * A missing gain is treated as 0 here and so gets the gain label, next to which the figure reads
   * as unknown. Only a value below 0, such as -2, switches to the loss label.
   */
  protected readonly gainLabel = computed(() =>
    (this.amounts().gainsOrLosses ?? 0) < 0
      ? 'component.common.estimated-loss'
      : 'component.common.estimated-gain',
  );
}
