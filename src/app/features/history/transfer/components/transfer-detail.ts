/*
 * Draws a whole transfer from its view model: a header, then a section for the funds that were
 * left and one for those that received the savings. Both sections draw their lines and their total
 * with the same card, and the isIssuingFund flag tells it which side it is on. Nothing is
 * calculated here beyond choosing a singular or plural heading.
 */
import { Component, input } from '@angular/core';
import { DetailHeader } from '../../detail/detail-header';
import { DetailRow } from '../../detail/detail-row';
import { DetailSection } from '../../detail/detail-section';
import type { TransferDetailVm } from '../models/transfer-detail-vm';
import { TransferLineCard } from './transfer-line-card';

/**
 * Lines are tracked by position because issuing lines have no id. The total comes after the loop
 * and appears only if the factory built one, which takes at least two lines; the heading turns
 * plural from the same number.
 */
@Component({
  selector: 'app-transaction-history-transfer-detail',
  imports: [DetailHeader, DetailRow, DetailSection, TransferLineCard],
  host: { class: 'block' },
  template: `
    @let detail = transferData();
    <app-detail-header
      [title]="detail.dataTitle"
      [date]="detail.demandeDate"
      [status]="detail.detailStatus"
      [companyName]="detail.companyName"
    >
      <div appDetailRow label="component.history.initiator" [value]="detail.initiator"></div>
    </app-detail-header>
    <app-detail-section
      [heading]="
        detail.issuingOptions.length > 1
          ? 'component.history.from-placements'
          : 'component.history.from-placement'
      "
      [count]="detail.issuingProductFundsNumber"
    >
      @for (line of detail.issuingOptions; track $index) {
        <app-transaction-history-transfer-detail-investment-option [option]="line" [isIssuingFund]="true" />
      }
      @if (detail.totalIssuingBlock; as total) {
        <app-transaction-history-transfer-detail-investment-option [option]="total" [isIssuingFund]="true" />
      }
    </app-detail-section>
    <app-detail-section
      [heading]="
        detail.receivingOptions.length > 1
          ? 'component.history.to-placements'
          : 'component.history.to-placement'
      "
      [count]="detail.receivingProductFundsNumber"
    >
      @for (line of detail.receivingOptions; track $index) {
        <app-transaction-history-transfer-detail-investment-option [option]="line" />
      }
      @if (detail.totalBlock; as total) {
        <app-transaction-history-transfer-detail-investment-option [option]="total" />
      }
    </app-detail-section>
  `,
})
export class TransferDetail {
  /**
   * Required, so the parent must wait until there is a detail before it creates this component.
   */
  readonly transferData = input.required<TransferDetailVm>();
}
