/*
 * Draws one card of a payment demand: a title and a list of labelled rows, from the gross amount
 * down to the payment date and method. The parent uses it for a single payment and for the total,
 * which share one item type. The rows are written out in a fixed order and bound to values that
 * may be undefined; by the model's rule an absent value has no row, so cards differ in length
 * without conditions here. The payment method alone has a condition of its own.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { PaymentDemandItem } from '../models/payment-demand-detail';

/**
 * Two flags swap the label of a row and leave its value alone: a netAmount of 950 stands under the
 * 'amount' label when hasAmountTooltip is true, and under 'net-amount' when it is false or absent.
 * containSingleStandardDebit does the same for the social contributions. The format given to a row
 * has to suit its value: unitsNumber is a count and unitsValue a price for one unit, so they use
 * different formats. The method row is drawn while displayPaymentMethod is false.
 */
@Component({
  selector: 'app-transaction-history-payment-demand-investment-option',
  imports: [DetailCard, DetailRow],
  host: { class: 'block' },
  template: `
    @let datas = option().datas;
    <app-detail-card [title]="option().header.mobileTitleHeader" [isTotal]="isTotal()">
      <dl class="rows m-0">
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.gross-disinvested-amount"
          format="amount"
          [value]="datas.grossDisinvestedAmount"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.cost-on-purchase"
          format="amount"
          [value]="datas.costOnPurchaseFees"
        ></div>
        <div
          appDetailRow
          [label]="
            datas.containSingleStandardDebit
              ? 'component.history.payment-demand.fields.datas.single-contributions-fees'
              : 'component.history.payment-demand.fields.datas.social-contributions-fees'
          "
          format="amount"
          [value]="datas.socialContributionsFees"
          [tooltipTitle]="datas.socialContributionsFeesHeader"
          [tooltip]="datas.socialContributionsFeesContent"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.mandatory-contributions-fees"
          format="amount"
          [value]="datas.mandatoryContributionsFees"
          [tooltipTitle]="datas.mandatoryContributionsFeesHeader"
          [tooltip]="datas.mandatoryContributionsFeesContent"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.payroll-deduction-fees"
          format="amount"
          [value]="datas.payrollDeductionFees"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.folder-fee"
          format="amount"
          [value]="datas.folderFees"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.phone-order-fee"
          format="amount"
          [value]="datas.phoneOrderFee"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.fax-order-fee"
          format="amount"
          [value]="datas.faxOrderFee"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.held-vat"
          format="amount"
          [value]="datas.heldVat"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.units"
          format="units"
          [value]="datas.unitsNumber"
          [strong]="true"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.units-value"
          format="unitValue"
          [value]="datas.unitsValue"
          [tooltipTitle]="datas.unitsTooltipHeader"
          [tooltip]="datas.unitsTooltipContent"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.simple-interest"
          format="amount"
          [value]="datas.simpleInterest"
        ></div>
        <div
          appDetailRow
          [label]="
            datas.hasAmountTooltip
              ? 'component.history.payment-demand.fields.datas.amount'
              : 'component.history.payment-demand.fields.datas.net-amount'
          "
          format="amount"
          [value]="datas.netAmount"
          [strong]="true"
          [tooltipTitle]="datas.netAmountToolTipHeader"
          [tooltip]="datas.netAmountToolTipContent"
        ></div>
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.payment-date"
          format="date"
          [value]="datas.paymentDate"
        ></div>
        @if (!displayPaymentMethod()) {
          <div
            appDetailRow
            label="component.history.payment-demand.fields.datas.payment-method"
            [value]="datas.paymentMethod"
          ></div>
        }
      </dl>
    </app-detail-card>
  `,
})
export class PaymentDemandInvestmentOptionComponent {
  /**
   * Required, because the template reads option().datas and option().header without a guard;
   * Angular throws when a required input is read before it is set.
   */
  readonly option = input.required<PaymentDemandItem>();
  /** The header displays the method, so the card doesn't. */
  readonly displayPaymentMethod = input(false);
  /**
   * Goes straight to the card and changes nothing else here: a total has the same rows, in the
   * same order, as a payment.
   */
  readonly isTotal = input(false);
}
