/*
 * Lays out one fund option whose floor value is being deleted, as a card of labelled rows. It
 * takes everything from its single input and neither loads nor changes data.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Badge } from '@design-system/text/badge';
import type { DemandOptionVm } from '../../models/demand-views';

/**
 * The rows share this prefix, so the status label is looked up as
 * `component.redemption.redemption-in-progress-demand.deleted-floor-values.table.status`.
 */
const TEXTS = 'component.redemption.redemption-in-progress-demand.deleted-floor-values.table';

/**
 * The units row depends on a truthy count, so 0 hides it just as a missing value does. Its format
 * `1.0-5` is Angular's digits notation: at least one integer digit and up to five decimals, with
 * no padding zeros. The status badge is a fixed text and does not come from the option.
 */
@Component({
  selector: 'app-redemption-deleted-floor-value-card-component',
  imports: [Badge, ContextUnitPipe, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @let option = investmentOption();
    <p class="caps tq5-theme-p2 mb-1 font-bold">{{ option.label }}</p>
    <dl class="rows">
      <!-- Absent where the option was asked for in euros. -->
      @if (option.units) {
        <div>
          <dt>{{ '${TEXTS}.units-count' | translate }}</dt>
          <dd class="amount">
            {{ option.units | contextUnit: null : '' : '1.0-5' }} {{ '${TEXTS}.units' | translate }}
          </dd>
        </div>
      }
      <div>
        <dt>{{ '${TEXTS}.unit-value' | translate }}</dt>
        <dd class="amount">{{ option.lastValue | contextUnit }}</dd>
      </div>
      <div>
        <dt>{{ '${TEXTS}.estimated-amount' | translate }}</dt>
        <dd class="amount">{{ option.amount | contextUnit }}</dd>
      </div>
      <div>
        <dt>{{ '${TEXTS}.floor-value' | translate }}</dt>
        <dd class="amount">{{ option.floorValue | contextUnit }}</dd>
      </div>
      <div>
        <dt>{{ '${TEXTS}.valuation-date' | translate }}</dt>
        <dd>{{ option.lastValueDate | localDateFormat }}</dd>
      </div>
      <div>
        <dt>{{ '${TEXTS}.status' | translate }}</dt>
        <dd><app-badge [text]="'${TEXTS}.deleting-status' | translate" /></dd>
      </div>
    </dl>
  `,
})
export class RedemptionDeletedFloorValueCardComponent {
  /**
   * Required, so a parent has to bind an option.
   */
  readonly investmentOption = input.required<DemandOptionVm>();
}
