import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { FundByFcp } from '@features/funds/public';
import { OutsideGain } from './outside-gain';

/** One outside fund, in euros or in units. */
@Component({
  selector: 'app-investment-summary-card-component',
  imports: [Card, ContextUnitPipe, OutsideGain, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let fund = investment();
    <app-card class="h-full" shadow="line"
      ><div class="card-text">
        <h3 class="caps mb-1 text-sm font-bold">{{ fund.title }}</h3>
        <dl class="rows">
          <div>
            <dt>{{ 'component.common.saving-on-fund' | translate }}</dt>
            <dd class="amount">
              {{ (isInEuros() ? fund.amount : fund.shares) | contextUnit: unit() : '–' }}
            </dd>
          </div>
          @if (isInEuros() && fund.gainOrLoss; as gain) {
            <div>
              <dt>
                {{
                  (gain < 0 ? 'component.common.estimated-loss' : 'component.common.estimated-gain')
                    | translate
                }}
              </dt>
              <dd><app-outside-gain [gain]="gain" /></dd>
            </div>
          }
        </dl></div
    ></app-card>
  `,
})
export class InvestmentSummaryCardComponent {
  readonly investment = input.required<FundByFcp>();
  readonly unit = input.required<ContextUnit>();

  protected readonly isInEuros = computed(() => this.unit() === ContextUnit.EUR);
}
