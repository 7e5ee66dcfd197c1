/*
 * Draws one line of a transfer as a card, whether it is a fund or a total. The line's own figures
 * and the employer's contribution nested in it go through the same rows component, so both are
 * laid out alike.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailContribution } from '../../detail/detail-contribution';
import { DetailRow } from '../../detail/detail-row';
import type { TransferLineVm } from '../models/transfer-detail-vm';
import { TransferLineRows } from './transfer-line-rows';

/**
 * A line without a product label is drawn as a total. Lines marked isAdditionalOnly skip their own
 * rows, which would otherwise include the amount and net rows with no figures to put in them.
 */
@Component({
  selector: 'app-transaction-history-transfer-detail-investment-option',
  imports: [DetailCard, DetailContribution, DetailRow, TransferLineRows],
  host: { class: 'block' },
  template: `
    @let line = option();
    <app-detail-card [title]="line.title" [isTotal]="!line.hasProductLabel">
      @if (line.hasProductLabel) {
        <dl class="rows m-0 mb-1">
          <div
            appDetailRow
            label="component.history.transfer.detail.product"
            [value]="line.productLabel"
          ></div>
        </dl>
      }
      @if (!line.isAdditionalOnly) {
        <app-transaction-history-transfer-detail-investment-option-content-component
          [option]="line"
          [isIssuingFund]="isIssuingFund()"
        />
      }
      @if (line.additionalInvestmentOptions; as added) {
        <app-detail-contribution [fund]="added.title">
          <app-transaction-history-transfer-detail-investment-option-content-component
            [option]="added"
            [isIssuingFund]="isIssuingFund()"
        /></app-detail-contribution>
      }
    </app-detail-card>
  `,
})
export class TransferLineCard {
  readonly option = input.required<TransferLineVm>();
  /**
   * Passed on unchanged to both sets of rows; left out, the card is for the receiving side.
   */
  readonly isIssuingFund = input(false);
}
