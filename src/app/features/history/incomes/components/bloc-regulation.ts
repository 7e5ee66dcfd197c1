import { UpperCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { DetailRow } from '../../detail/detail-row';
import type { BcaRegulationBlockVm } from '../models/bca-incomes-detail-vm';

/** The payment of the interest, from gross to net. */
@Component({
  selector: 'app-bloc-regulation',
  imports: [DetailRow, UpperCasePipe],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @let payment = data();
    <h3 class="m-0 mb-1 text-base font-bold text-primary-600">{{ payment.titleMobile }}</h3>
    <dl class="rows m-0">
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.gross-amount"
        format="amount"
        [value]="payment.grossAmount"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.cost-on-purchase-fees"
        format="amount"
        [value]="payment.costOnPurchaseFees"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.mandatory-contribution-fees"
        format="amount"
        [value]="payment.mandatoryContributionFees"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.social-contribution-fees"
        format="amount"
        [value]="payment.socialContributionFees"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.processing-fees"
        format="amount"
        [value]="payment.processingFees"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.net-amount"
        format="amount"
        [value]="payment.netAmount"
        [strong]="true"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.payment-method"
        [value]="payment.paymentMethod | uppercase"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.regulation.fields.payment-date"
        [value]="payment.paymentDate"
        [always]="true"
      ></div>
    </dl>
  `,
})
export class BlocRegulation {
  readonly data = input.required<BcaRegulationBlockVm>();
}
