/*
 * Connects the selected investment demand to its view. The view model turns the loaded record into
 * a detail; the frame receives the load itself and the component its value. The component's two
 * events become page changes, to the contact page or to the retraction page.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { TransactionHistoryInvestmentViewModel } from '../builders/transaction-history-investment-view-model';
import { TransactionHistoryInvestment } from '../components/transaction-history-investment';

@Component({
  selector: 'app-transaction-history-investment-page',
  imports: [HistoryFrame, TransactionHistoryInvestment],
  template: `
    <app-history-frame [load]="investmentDetail">
      <app-transaction-history-investment
        [investmentDetail]="investmentDetail.value()"
        (navigate)="goToHelp()"
        (retraction)="goToCancellation()"
      />
    </app-history-frame>
  `,
})
export class TransactionHistoryInvestmentPage {
  private readonly viewModel = inject(TransactionHistoryInvestmentViewModel);
  private readonly pages = inject(PageStack);

  /**
   * Declared after viewModel, which the callback reads: fields initialise in order, so it is set
   * even if the callback runs at once.
   */
  protected readonly investmentDetail = loadSelectedDetail('INVESTMENT_DEMANDS', (record) =>
    this.viewModel.buildInvestmentDetail(record),
  );

  /**
   * The address that navigate emits is dropped in the template: any link in the warning leads to
   * the contact page.
   */
  protected goToHelp(): void {
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY_CONTACT);
  }

  protected goToCancellation(): void {
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY_RETRACTION);
  }
}
