/*
 * Carries out the retraction of the selected investment. The page loads the record, has the view
 * model turn it into a detail and gives that to the component; when the component emits
 * postRetraction, the page posts the detail's id. Success leads to the ending page, while a
 * failure is told in a notification without any navigation.
 */
import { Component, inject } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { createWrite } from '@core/page/create-write';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '@features/payments/public';
import { returnHereAfterProfileUpdate } from '@features/profile/public';
import { catchError, EMPTY, switchMap } from 'rxjs';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { TransactionHistoryInvestmentViewModel } from '../../investment/builders/transaction-history-investment-view-model';
import { refusalKeyOf } from '../builders/refusal-key';
import { TransactionHistoryCancellationComponent } from '../components/transaction-history-cancellation-component';

@Component({
  selector: 'app-transaction-history-cancellation-page',
  imports: [LoadState, PageLayout, TransactionHistoryCancellationComponent],
  template: `
    <app-page-layout>
      <app-load-state [load]="investmentDetail">
        @if (investmentDetail.value(); as detail) {
          <app-transaction-history-cancellation-component
            [investmentDetail]="detail"
            [isPosting]="retraction.pending()"
            (postRetraction)="retraction.run(detail.id)"
            (goToTransactionHistory)="goToTransactionHistory()"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class TransactionHistoryCancellationPage {
  private readonly viewModel = inject(TransactionHistoryInvestmentViewModel);
  private readonly investments = inject(InvestmentFacade);
  private readonly notifications = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);

  /**
   * The template creates the component only once value() is set, which satisfies its required
   * investmentDetail input.
   */
  protected readonly investmentDetail = loadSelectedDetail('INVESTMENT_DEMANDS', (record) =>
    this.viewModel.buildInvestmentDetail(record),
  );

  /**
   * catchError stands before switchMap, so it words only a failure of the post as a refusal; an
   * error from the navigation doesn't pass through it.
   */
  protected readonly retraction = createWrite((id: string) =>
    this.investments.postRetraction(id).pipe(
      catchError((failure) => {
        this.notifications.notifyMessage(refusalKeyOf(failure));
        // EMPTY completes without a value, so switchMap has nothing to act on and a failed post
        // doesn't open the ending page.
        return EMPTY;
      }),
      switchMap(() => this.pages.root(OperationHistoryRoute.OPERATION_HISTORY_RETRACTION_ENDING)),
    ),
  );

  constructor() {
    returnHereAfterProfileUpdate();
  }

  protected goToTransactionHistory(): void {
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY);
  }
}
