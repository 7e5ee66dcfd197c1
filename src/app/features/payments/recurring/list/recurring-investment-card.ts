/*
 * Draws one recurring payment as a card: title, amount, dates, status badge and bank account. Its
 * only data is the required input, and it has no outputs; the list listens for the click on the
 * host element instead. The date row and the badge class come from the helpers that the detail
 * view uses too, so a change to them affects both.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { CardFooter } from '@design-system/cards/card-footer';
import { CardHeader } from '@design-system/cards/card-header';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';
import { getDateRow, getStatusClass } from '../demand-rows';

/**
 * The prefix is spliced into the template string when the module loads, so '${TEXTS}.status' is
 * already 'component.investment.recurring-investments.card.status' when Angular reads it. A part
 * known only at run time, such as row.label, has to be joined with + inside the binding.
 */
const TEXTS = 'component.investment.recurring-investments.card';

/**
 * The first date row is left out when getDateRow returns nothing. The title goes through the
 * translate pipe, whereas statusLabel is printed as it comes. A bank account that formats to an
 * empty result shows a dash.
 */
@Component({
  selector: 'app-recurring-investment-card',
  imports: [
    Card,
    CardFooter,
    CardHeader,
    ContextUnitPipe,
    IbanFormatterPipe,
    Icon,
    LocalDateFormatPipe,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @let demand = voluntaryInvestmentDemandVM();
    <app-card [interactive]="true">
      <app-card-header class="pb-0">
        <div class="brand flex items-center gap-2 px-2 pt-2">
          <span class="tq5-component-heading min-w-0 flex-1 text-lg text-inherit">{{
            demand.title | translate
          }}</span>
          <app-icon name="keyboard_arrow_right" />
        </div>
      </app-card-header>
      <dl class="rows px-2">
        <div>
          <dt>{{ '${TEXTS}.withdrawn-amount' | translate }}</dt>
          <dd class="amount text-lg">{{ demand.amount | contextUnit }}</dd>
        </div>
        @if (getDateRow(demand); as row) {
          <div>
            <dt>{{ '${TEXTS}.' + row.label | translate }}</dt>
            <dd>{{ row.date | localDateFormat }}</dd>
          </div>
        }
        <div>
          <dt>{{ '${TEXTS}.validity-date' | translate }}</dt>
          <dd>{{ demand.validityDate | localDateFormat }}</dd>
        </div>
        <div>
          <dt>{{ '${TEXTS}.status' | translate }}</dt>
          <dd>
            <span class="badge sm whitespace-normal" [class]="getStatusClass(demand.status)">{{
              demand.statusLabel
            }}</span>
          </dd>
        </div>
      </dl>
      <app-card-footer class="pt-0">
        <dl class="rows tq5-theme-p2 mx-2 border-t border-(--app-line) py-1">
          <div>
            <dt class="basis-auto">{{ '${TEXTS}.bban' | translate }}</dt>
            <dd>{{ (demand.bban | ibanFormatter) || '–' }}</dd>
          </div>
        </dl>
      </app-card-footer>
    </app-card>
  `,
})
export class RecurringInvestmentCard {
  readonly voluntaryInvestmentDemandVM = input.required<RecurringInvestmentVm>();

  /**
   * A template can reach only the members of its class, so the imported functions are repeated as
   * fields.
   */
  protected readonly getDateRow = getDateRow;
  protected readonly getStatusClass = getStatusClass;
}
