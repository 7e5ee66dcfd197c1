/*
 * Lays out a payment block as a card of labelled rows, running from the gross amount through the
 * fees to the net amount, then the method and date. The figures arrive already signed and the card
 * title already translated, so the template only pairs each value with a label key and a format. A
 * fee that is null drops its row, while the date row is flagged to stay even when it has no value.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { BcaRegulationBlockVm } from '../models/bca-incomes-detail-vm';

/** The payment of the interest, from gross to net. */
@Component({
  selector: 'app-bloc-regulation',
  imports: [DetailCard, DetailRow],
  host: { class: 'block' },
  template: `
    @let payment = data();
    <app-detail-card [title]="payment.titleMobile" [inCapitals]="false" [level]="3">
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
          [value]="payment.paymentMethod"
        ></div>
        <div
          appDetailRow
          label="component.history.bca-incomes.regulation.fields.payment-date"
          [value]="payment.paymentDate"
          [always]="true"
        ></div></dl
    ></app-detail-card>
  `,
})
export class BlocRegulation {
  /**
   * Required, so the parent creates this component only once a payment exists. The method and date
   * must remain the last two rows, since the spec reads them by position from the end.
   */
  readonly data = input.required<BcaRegulationBlockVm>();
}
