/*
 * Turns the calculation details of an allocation into a tooltip of label and value rows, opened
 * from a single line of text. The mandatory flag selects the title and the trace, and the details
 * supply the rows.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import type { TooltipRow } from '@design-system/feedback/tooltip-content';
import type { BoInfoCalculated } from '../../models/bo-model';
import { calculationTrace } from '../builders/bo-start-traces';

/** The line that opens how the employee's share was calculated. */
@Component({
  selector: 'app-bo-info-calculated',
  imports: [Tooltip, TranslatePipe],
  template: `
    <app-tooltip
      class="flex cursor-pointer items-center justify-between gap-3 py-3"
      type="KEY_VALUE_ARRAY"
      [title]="title()"
      [content]="displayData()"
      [trace]="trace()"
    >
      <span class="min-w-0">{{ title() | translate }}</span>
    </app-tooltip>
  `,
  host: { class: 'block' },
})
export class BoInfoCalculatedComponent {
  readonly mandatory = input.required<boolean>();
  /**
   * Each amount comes with its own label, so the rows need no translation keys here.
   */
  readonly boInfoCalculated = input.required<BoInfoCalculated>();

  /**
   * Used twice, as the text of the line and as the tooltip's title, so both translations must read
   * well in both places.
   */
  protected readonly title = computed(
    () =>
      `component.transaction.bo.bo-info-calculated.how-${this.mandatory() ? 'mandatory' : 'complementary'}-calculated`,
  );
  protected readonly trace = computed(() => calculationTrace(this.mandatory()));
  /**
   * The order of the pairs is the order on screen. A pair without a value yields an empty array,
   * which `flatMap` removes: seven pairs with two values missing give five rows. A value without a
   * label is kept, with an empty key.
   */
  protected readonly displayData = computed((): TooltipRow[] => {
    const info = this.boInfoCalculated();
    return [
      [info.dispatchAmountLabel, info.dispatchAmountValue],
      [info.averageAllocatedAmountLabel, info.averageAllocatedAmountValue],
      [info.allocatedGrossAmountLabel, info.allocatedGrossAmountValue],
      [info.taxAmountLabel, info.taxAmountValue],
      [info.legalNetAmountAllocatedLabel, info.legalNetAmountAllocatedAmount],
      [info.derogationNetAmountAllocatedLabel, info.derogationNetAmountAllocatedAmount],
      [info.netAmountAllocatedLabel, info.netAmountAllocatedAmount],
    ].flatMap(([key = '', value]) => (value ? [{ key, value }] : []));
  });
}
