/*
 * Loads the selected transfer, has the factory turn it into a view model and shows the result
 * inside the history frame.
 */
import { Component, inject } from '@angular/core';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { TransactionHistoryTransferDetailFactory } from '../builders/transfer-detail-factory';
import { TransferDetail } from '../components/transfer-detail';

/**
 * The check on the value is needed because the factory may return undefined and the detail
 * component requires its input.
 */
@Component({
  selector: 'app-transaction-history-transfer-page',
  imports: [HistoryFrame, TransferDetail],
  template: `
    <app-history-frame [load]="transferDetail">
      @if (transferDetail.value(); as detail) {
        <app-transaction-history-transfer-detail [transferData]="detail" />
      }
    </app-history-frame>
  `,
})
export class TransferPage {
  private readonly factory = inject(TransactionHistoryTransferDetailFactory);

  /**
   * The arrow function keeps this bound to the page when the loader calls it.
   */
  protected readonly transferDetail = loadSelectedDetail('TRANSFERS', (record) =>
    this.factory.buildTransferDetail(record),
  );
}
