/*
 * Shows what an item is worth before and after the levies. The gross row is left out when the item
 * has no gross amount, while the net row stays and says in words that there is no net amount. Both
 * tests look at the amount object and not at its value, so an amount of 0 still appears as a
 * figure.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import type { SavingEstimateItem } from '../models/saving-estimate';
import { EstimateAmountPipe } from './estimate-amount-pipe';

/** A plan before and after taxes. */
@Component({
  selector: 'app-saving-estimate-item-amounts',
  imports: [Card, EstimateAmountPipe, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card>
      <dl class="rows card-text">
        @if (item().grossAmount; as gross) {
          <div>
            <dt>{{ 'component.saving-estimate.labels.saving-gross' | translate }}</dt>
            <dd class="amount">{{ gross | estimateAmount }}</dd>
          </div>
        }
        <div>
          <dt>{{ item().netAmountLabel | translate }}<app-tooltip [content]="item().netAmountTooltip" /></dt>
          @if (item().netAmount; as net) {
            <dd class="amount-lg text-secondary-600">{{ net | estimateAmount }}</dd>
          } @else {
            <dd class="soft">{{ 'component.saving-estimate.labels.no-net-amount' | translate }}</dd>
          }
        </div>
      </dl>
    </app-card>
  `,
})
export class SavingEstimateItemAmounts {
  /**
   * Also brings the label and tooltip of the net row.
   */
  readonly item = input.required<SavingEstimateItem>();
}
