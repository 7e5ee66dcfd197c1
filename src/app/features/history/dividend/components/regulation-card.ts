/*
 * Shows the settlement of a dividend as one list of rows under a title. Amounts arrive with their
 * sign from the view model, so nothing is calculated here. DetailRow leaves out a fee that is null
 * but keeps one of 0, and the row of the payment date stays in each case.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { RegulationCardVm } from '../models/dividend-detail-vm';

/** The payment of a dividend: what was withheld, what remained, when and how it was paid. */
@Component({
  selector: 'app-regulation-card',
  imports: [DetailCard, DetailRow, TranslatePipe],
  host: { class: 'tq5-component-regulation-card block' },
  template: `
    @let card = regulationCard();
    <app-detail-card
      [title]="'component.history.dividend.regulation-detail' | translate"
      [inCapitals]="false"
      [level]="3"
    >
      <dl class="rows m-0">
        <div
          appDetailRow
          label="component.history.dividend.cost-on-purchase"
          format="amount"
          [value]="card.costOnPurchase"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.mandatory-contribution"
          format="amount"
          [value]="card.mandatoryContribution"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.social-contribution"
          format="amount"
          [value]="card.socialContribution"
          tooltipTitle="component.history.dividend.tooltip.social-contribution.title"
          tooltip="component.history.dividend.tooltip.social-contribution.content"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.processing-fee"
          format="amount"
          [value]="card.processingFee"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.net-amount"
          format="amount"
          [value]="card.netAmount"
          [strong]="true"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.payment-date"
          [value]="card.paymentDate ?? ('component.history.dividend.company-payment' | translate)"
          [format]="card.paymentDate === null ? 'text' : 'date'"
          [always]="true"
        ></div>
        <div
          appDetailRow
          label="component.history.dividend.payment-method"
          [value]="card.paymentMethod"
        ></div></dl
    ></app-detail-card>
  `,
})
export class RegulationCard {
  /**
   * A null paymentDate switches two bindings together: the value becomes the translated
   * company-payment text and the format changes from date to text. They have to stay in step, or
   * the sentence would go through the date formatter. With '2024-08-02' the row shows a formatted
   * date. The net amount is a plain number in the view model and keeps its row at 0, while a null
   * paymentMethod drops its own.
   */
  readonly regulationCard = input.required<RegulationCardVm>();
}
