import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { TransferLineVm } from '../models/transfer-detail-vm';
import { TransferLineRows } from './transfer-line-rows';

@Component({
  selector: 'app-transaction-history-transfer-detail-investment-option',
  imports: [DetailCard, DetailRow, TransferLineRows, TranslatePipe],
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
        <hr class="divider my-3" />
        <h5 class="m-0 text-base font-bold">
          {{ 'component.history.investment.additional-investment' | translate }}
        </h5>
        @if (added.title) {
          <p class="m-0 text-sm text-grey-400">{{ added.title }}</p>
        }
        <app-transaction-history-transfer-detail-investment-option-content-component
          [option]="added"
          [isIssuingFund]="isIssuingFund()"
        />
      }
    </app-detail-card>
  `,
})
export class TransferLineCard {
  readonly option = input.required<TransferLineVm>();
  readonly isIssuingFund = input(false);
}
