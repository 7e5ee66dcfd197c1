/*
 * Lists the amounts placed in one plan, with its total, an advised badge and the chosen interest
 * mode where they apply. The amounts and their unit come from the reply, while the plan supplies
 * just the titles, matched by investment id. If the total isn't above zero nothing is rendered,
 * and the empty host is hidden.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Badge } from '@design-system/text/badge';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct } from '../../models/bo-reply';

/** What goes into one plan, fund by fund. */
@Component({
  selector: 'app-bo-synthesis-placement',
  imports: [Badge, ContextUnitPipe, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let reply = boPlaceProductReply();
    @if (totalEntered() > 0) {
      <div class="rounded-md bg-grey-A200 p-3">
        <p class="m-0 flex flex-wrap items-baseline gap-x-4 font-semibold">
          <span class="min-w-0 flex-[1_1_40%] text-primary-600">{{ boPlaceProduct()?.title }}</span>
          <span class="amount ml-auto">{{ totalEntered() | contextUnit: reply.unit }}</span>
        </p>
        @if (reply.advised) {
          <app-badge
            class="mt-1"
            size="sm"
            [text]="'component.transaction.bo.advised-product-badge' | translate"
          />
        }
        <dl class="rows mt-1 text-sm">
          @for (fund of reply.funds; track $index) {
            <div>
              <dt>{{ titleOf(fund.investmentId) | translate }}</dt>
              <dd class="amount">{{ fund.amount | contextUnit: reply.unit }}</dd>
            </div>
          }
        </dl>
        @if (reply.selectedInterestDistribution; as mode) {
          <p class="mt-2 mb-0 text-sm">
            <span class="text-grey-400">{{ 'component.transaction.bo.synthesis.interest' | translate }}</span>
            {{ 'component.transaction.bo.bca.' + mode | translate }}
          </p>
        }
      </div>
    }
  `,
})
export class BoSynthesisPlacement {
  /**
   * Optional: without the plan the amounts still appear, but without titles.
   */
  readonly boPlaceProduct = input<BoPlaceProduct>();
  /**
   * Its unit formats the total and each fund alike, so the two can't differ in unit.
   */
  readonly boPlaceProductReply = input.required<BoPlaceReplyProduct>();

  /**
   * Also decides whether the block is shown at all, so a plan that is in the reply with nothing
   * entered leaves no trace.
   */
  protected readonly totalEntered = computed(() =>
    BoPlaceUtils.getBoPlaceProductTotalEntered(this.boPlaceProductReply()),
  );

  /**
   * Matches by id, not by position, since the reply needn't list funds in the plan's order. An
   * unknown id gives an empty string, so its row keeps the amount beside a blank title.
   */
  protected titleOf(id: string): string {
    return this.boPlaceProduct()?.funds.find(({ investmentId }) => investmentId === id)?.byFcp.title ?? '';
  }
}
