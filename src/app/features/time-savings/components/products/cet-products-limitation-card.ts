/*
 * Lists the days left for each family limit it receives, with the matching amount in the chosen
 * unit. One computed list turns the inputs into finished texts, which are rebuilt when the limits,
 * the total or the unit change. Without limits nothing renders, and the empty host is hidden.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Tooltip } from '@design-system/feedback/tooltip';
import { CetHelper } from '../../builders/cet-helper';
import { CetTexts } from '../../builders/cet-texts';
import type { CetFamilyDaysLimit, CetTransferableAmount } from '../../models/cet';

/** What each family of plans can still take this year. */
@Component({
  selector: 'app-cet-products-limitation-card',
  imports: [Tooltip, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4 empty:hidden' },
  template: `
    @if (items().length) {
      <h2 class="tq5-component-heading m-0 text-base">
        {{ 'component.cet.product.limit.title' | translate }}
      </h2>
      <dl class="rows">
        @for (item of items(); track item.family) {
          <div>
            <dt class="basis-auto">
              {{ 'component.cet.product.limit.prefix' | translate: { family: item.family } }}
            </dt>
            <dd>
              {{ item.text }}
              @if (item.family === 'PER') {
                <app-tooltip content="component.cet.product.limit.per-tooltip" />
              }
            </dd>
          </div>
        }
      </dl>
    }
  `,
})
export class CetProductsLimitationCard {
  readonly additionalInformation = input<readonly CetFamilyDaysLimit[]>();
  readonly totalToTransfer = input.required<CetTransferableAmount>();
  readonly contextUnit = input.required<ContextUnit>();

  private readonly texts = inject(CetTexts);

  protected readonly items = computed(() => {
    const limits = this.additionalInformation() ?? [];
    const unit = this.contextUnit();
    // A total without days enters the limit calculation as 0.
    const { days = 0 } = this.totalToTransfer();
    // Both texts receive the same two parameters below; the unit only decides which text is used.
    const key = unit === ContextUnit.DAY ? 'product.limit.day-only' : 'product.limit.with-amount';
    // The remaining days are written in days whatever unit is chosen, and the amount follows the
    // unit. getFamilyLimit gets the whole list besides the single limit, so one family's figure
    // can take the others into account.
    return limits.map((limit) => ({
      family: limit.family,
      text: this.texts.get(key, {
        days: this.texts.amount(limit.remainingDaysToInvest, ContextUnit.DAY),
        amount: this.texts.amount(CetHelper.getFamilyLimit(limit, limits, days, unit), unit),
      }),
    }));
  });
}
