/*
 * Shows one holding of shares as a list of terms and values: the number of units, the amount per
 * unit, the total and, if there is one, the availability date. The values are formatted by pipes
 * in the template, and nothing is computed here, so the total is the one received and not units
 * times unit amount.
 */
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
    <app-card class="h-full" shadow="line"
      ><dl class="rows card-text">
        <div>
          <dt>{{ 'component.aggregator.assets-composition.shareholding-element.unit-count' | translate }}</dt>
          <dd class="amount">{{ shares.totalUnits | contextNumber: '1.0-4' }}</dd>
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
  /**
   * The date is added to the type as optional because holdings without one are accepted too. When
   * it is absent or empty, its whole row is left out, label included.
   */
  readonly shareholding = input.required<HeldShares & { availabilityDate?: string }>();
  /**
   * Applies to the unit amount and the total alike, while the unit count is formatted as a plain
   * number. Euros apply when the parent binds nothing.
   */
  readonly currencyUnit = input<ContextUnit>(ContextUnit.EUR);
}
