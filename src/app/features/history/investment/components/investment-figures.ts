/*
 * Renders the rows that cards and totals have in common, so amounts keep the same order and labels
 * everywhere. Values arrive ready to display; the flags only decide whether the net and status
 * rows get a value and whether the units are stressed. The tooltip on the share value is built
 * only when an investment date exists, because its text quotes that date.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailRow } from '../../detail/detail-row';
import type { InvestmentCardFigures } from '../models/investment-detail';

/** The rows of one fund or of a total, for the employee's money or the employer's. */
@Component({
  selector: 'app-investment-figures',
  imports: [DetailRow, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let line = figures();
    <dl class="rows m-0">
      <div appDetailRow label="component.history.transfer.detail.product" [value]="line.productTitle"></div>
      <div
        appDetailRow
        label="component.history.investment.availability-date"
        tooltip="component.history.investment.availability-date-tooltip"
        [value]="line.availabilityDate"
      ></div>
      <div appDetailRow label="component.history.investment.gross" format="amount" [value]="line.gross"></div>
      <div
        appDetailRow
        label="component.history.investment.social-contributions"
        format="amount"
        [value]="line.socialContributions"
      ></div>
      <div
        appDetailRow
        label="component.history.investment.net"
        format="amount"
        [strong]="true"
        [value]="showsNet() ? line.net : null"
      ></div>
      <div appDetailRow label="component.history.investment.fees" format="amount" [value]="line.fees"></div>
      <div
        appDetailRow
        label="component.history.investment.net-invested"
        format="amount"
        tooltip="component.history.investment.net-invested-tooltip"
        [strong]="true"
        [value]="line.netInvested"
      ></div>
      <div
        appDetailRow
        label="component.history.investment.share-count"
        format="units"
        [strong]="stressesUnits()"
        [value]="line.shareCount"
      ></div>
      <div
        appDetailRow
        label="component.history.investment.share-value"
        format="unitValue"
        [tooltip]="
          line.investmentDate &&
          ('component.history.investment.share-value-tooltip'
            | translate: { investmentDate: line.investmentDate })
        "
        [value]="line.shareValue"
      ></div>
      <div
        appDetailRow
        label="component.history.investment.status"
        [value]="showsStatus() ? line.statusLabel : null"
      ></div>
    </dl>
  `,
})
export class InvestmentFigures {
  /**
   * Partial because a total carries amounts only: it has no product, dates, shares or status, and
   * those rows get no value.
   */
  readonly figures = input.required<Partial<InvestmentCardFigures>>();
  /**
   * On by default for totals, which do not set it. Cards pass their own answer, to avoid showing
   * the same amount twice.
   */
  readonly showsNet = input(true);
  /**
   * Cards switch this on while the investment as a whole is not completed.
   */
  readonly showsStatus = input(false);
  /**
   * Affects only the share count, which cards emphasise.
   */
  readonly stressesUnits = input(false);
}
