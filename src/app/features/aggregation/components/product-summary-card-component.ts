import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { AggregatedProductInvestments } from '@features/savings/public';
import { OutsideGain } from './outside-gain';

@Component({
  selector: 'app-product-summary-card-component',
  imports: [Card, ContextUnitPipe, Icon, OutsideGain, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let amounts = productInvestments().amounts;
    <app-card class="h-full" shadow="line" [interactive]="true"
      ><div class="card-text">
        <p class="brand flex items-center justify-between gap-2 font-bold">
          {{ productInvestments().label }} <app-icon class="flex-none" name="keyboard_arrow_right" />
        </p>
        <div class="divider"></div>
        <dl class="rows">
          <div>
            <dt>{{ 'component.common.totalAmount' | translate }}</dt>
            <dd class="amount text-secondary-600">{{ amounts.total | contextUnit }}</dd>
          </div>
          <div>
            <dt>
              {{
                ((amounts.gainsOrLosses ?? 0) < 0
                  ? 'component.common.estimated-loss'
                  : 'component.common.estimated-gain'
                ) | translate
              }}
            </dt>
            <dd><app-outside-gain [gain]="amounts.gainsOrLosses" /></dd>
          </div>
        </dl></div
    ></app-card>
  `,
})
export class ProductSummaryCardComponent {
  readonly productInvestments = input.required<AggregatedProductInvestments>();
}
