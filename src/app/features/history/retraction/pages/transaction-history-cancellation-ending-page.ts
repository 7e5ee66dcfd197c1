/*
 * Hosts the ending of a retraction and turns its one event into a navigation to the operation
 * history. The component itself knows no route.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { TransactionHistoryCancellationEndingComponent } from '../components/transaction-history-cancellation-ending-component';

@Component({
  selector: 'app-transaction-history-cancellation-ending-page',
  imports: [TransactionHistoryCancellationEndingComponent],
  template: `<app-transaction-history-cancellation-ending-component (goToOperations)="goToOperations()" />`,
})
export class TransactionHistoryCancellationEndingPage {
  private readonly pages = inject(PageStack);

  protected goToOperations(): void {
    // void marks the result as deliberately not awaited; nothing here depends on the end of the
    // navigation.
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY);
  }
}
