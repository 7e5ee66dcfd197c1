/*
 * Connects the loading of the selected income record to its view: the record goes through the
 * factory, and the result is shown inside the common history frame.
 */
import { Component, inject } from '@angular/core';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { BcaIncomesDetailFactory } from '../builders/bca-incomes-detail-factory';
import { TransactionHistoryBcaIncomes } from '../components/transaction-history-bca-incomes';

@Component({
  selector: 'app-transaction-history-incomes-page',
  imports: [HistoryFrame, TransactionHistoryBcaIncomes],
  template: `
    <app-history-frame [load]="detail">
      <app-transaction-history-bca-incomes [detail]="detail.value()" />
    </app-history-frame>
  `,
})
export class TransactionHistoryIncomesPage {
  private readonly viewModel = inject(BcaIncomesDetailFactory);

  /**
   * The frame takes the whole load object, while the view takes only its current value.
   */
  protected readonly detail = loadSelectedDetail('INCOMES', (record) =>
    this.viewModel.builBcaIncomesDetail(record),
  );
}
