import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import type { HeldShares } from '@features/savings/public';

@Component({
  selector: 'app-shareholding-card-component',
  imports: [Card, ContextNumberPipe, ContextUnitPipe, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let shares = shareholding();
    <app-card shadow="line"
      ><dl
        class="card-text grid grid-cols-1 gap-3 font-bold [&_dt]:text-sm [&_dt]:text-grey-400"
        [class]="shares.availabilityDate ? 'md:grid-cols-4' : 'md:grid-cols-3'"
      >
        <div>
          <dt>{{ 'component.aggregator.assets-composition.shareholding-element.unit-count' | translate }}</dt>
          <dd>{{ shares.totalUnits | contextNumber: '1.0-4' }}</dd>
        </div>
        <div>
          <dt>
            {{ 'component.aggregator.assets-composition.shareholding-element.amout-per-unit' | translate }}
          </dt>
          <dd class="amount">{{ shares.unitAmount | contextUnit: currencyUnit() }}</dd>
        </div>
        <div>
          <dt>{{ 'component.aggregator.assets-composition.shareholding-element.amount' | translate }}</dt>
          <dd class="amount">{{ shares.totalAmount | contextUnit: currencyUnit() }}</dd>
        </div>
        @if (shares.availabilityDate; as date) {
          <div>
            <dt>
              {{
                'component.aggregator.assets-composition.shareholding-element.availability-date' | translate
              }}
            </dt>
            <dd>{{ date | localDateFormat }}</dd>
          </div>
        }
      </dl></app-card
    >
  `,
})
export class ShareholdingCardComponent {
  readonly shareholding = input.required<HeldShares & { availabilityDate?: string }>();
  readonly currencyUnit = input<ContextUnit>(ContextUnit.EUR);
}
