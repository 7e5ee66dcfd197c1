/*
 * Connects the loading of the selected dividend, the building of its view model and its display
 * inside the history's frame.
 */
import { Component, inject } from '@angular/core';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { TransactionHistoryDividendVM } from '../builders/transaction-history-dividend-vm';
import { TransactionHistoryDividend } from '../components/transaction-history-dividend';

@Component({
  selector: 'app-transaction-history-dividend-page',
  imports: [HistoryFrame, TransactionHistoryDividend],
  template: `
    <app-history-frame [load]="dividendDetail">
      <app-transaction-history-dividend [dividendDetail]="dividendDetail.value()" />
    </app-history-frame>
  `,
})
export class TransactionHistoryDividendPage {
  private readonly transactionHistoryDividendVM = inject(TransactionHistoryDividendVM);

  /**
   * Has to run in an injection context, as loadSelectedDetail calls inject. buildDividendDetail
   * returns an object for any record, so the notice of an unavailable page comes from a failure or
   * an empty record.
   */
  protected readonly dividendDetail = loadSelectedDetail('DIVIDENDS', (record) =>
    this.transactionHistoryDividendVM.buildDividendDetail(record),
  );
}
