/*
 * Shows one recurring payment, chosen by its id, along with the CMS messages that go with it. The
 * id input feeds followDemand, whose result passes through a linked signal that holds on to the
 * last payment found.
 */
import { Component, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';
import { getDateRow, getStatusClass } from '../demand-rows';
import { followDemand } from './follow-demand';

type Demand = RecurringInvestmentVm | undefined;

@Component({
  selector: 'app-investment-detail',
  imports: [Card, CmsMessages, ContextUnitPipe, Icon, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './investment-detail.html',
})
export class InvestmentDetail {
  /**
   * The input must be bound, but null is a legal value: the page hands over the selected id as the
   * state has it.
   */
  readonly investmentDemandId = input.required<string | null>();

  /** A deleted payment stays on screen while its page slides away. */
  protected readonly demand = linkedSignal<Demand, Demand>({
    source: followDemand(this.investmentDemandId),
    // A source that yields A, undefined, B shows A, A, B. On the first run there is no previous
    // value, so an undefined source stays undefined.
    computation: (demand, previous) => demand ?? previous?.value,
  });
  protected readonly messages = toSignal(
    inject(InvestmentMessageFacade).getMessages('EC_EP_OP_VLIB_REGVVP_MODIFICATION'),
  );
  protected readonly getDateRow = getDateRow;
  protected readonly getStatusClass = getStatusClass;
}
