/*
 * Joins a plan's funds with the reply's entries to list a title and an amount for each fund that
 * has an entry.
 */
import { Component, computed, input } from '@angular/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { placementDigits } from '@widgets/placement/placement-digits';
import type { BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct, BoUnit } from '../../models/bo-reply';

/** The amounts entered for a plan's funds, in the plan's order. */
@Component({
  selector: 'app-bo-place-product-investments',
  imports: [ContextUnitPipe],
  host: { class: 'block' },
  template: `
    <dl class="rows tq5-theme-p2">
      @for (row of replies(); track $index) {
        <div>
          <dt>{{ row.title }}</dt>
          <dd class="amount">{{ row.amount | contextUnit: amountUnit() : '' : digits() }}</dd>
        </div>
      }
    </dl>
  `,
})
export class BoPlaceProductInvestments {
  readonly product = input.required<BoPlaceProduct>();
  readonly reply = input.required<BoPlaceReplyProduct>();
  readonly amountUnit = input.required<BoUnit>();

  /**
   * Follows the unit, so amounts are shown with the digits that suit it.
   */
  protected readonly digits = computed(() => placementDigits(this.amountUnit()));
  /**
   * Walks the plan and not the reply, which sets the order: funds A, B, C with entries for C and A
   * give the rows A, C. An entry whose fund isn't in the plan is not listed.
   */
  protected readonly replies = computed(() =>
    this.product().funds.flatMap(({ investmentId, byFcp }) => {
      const entry = this.reply().funds.find((fund) => fund.investmentId === investmentId);
      // An empty array makes flatMap skip the fund, while an entry of 0 keeps its row.
      return entry ? { title: byFcp.title, amount: entry.amount } : [];
    }),
  );
}
