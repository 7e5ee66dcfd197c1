import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { FeatureCode } from '@core/models/feature-code';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ContributionFacade } from '@features/content/public';
import { TransferableProductsFacade } from '@features/transfers/public';
import { filter, merge, shareReplay, take, tap } from 'rxjs';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { HistoryFrame } from '../../detail/history-frame';
import { TransactionHistoryContainer } from '../components/transaction-history-container';
import { TransactionOpener } from '../data/transaction-opener';

@Component({
  selector: 'app-transaction-history',
  imports: [HistoryFrame, TransactionHistoryContainer],
  template: `
    <app-history-frame [load]="list">
      @if (list.value()) {
        <app-transaction-history-container (clickAction)="opener.manageClickAction($event)" />
      }
    </app-history-frame>
  `,
})
export class TransactionHistory {
  protected readonly opener = inject(TransactionOpener);
  private readonly facade = inject(TransactionHistoryFacade);
  private readonly notifications = inject(PageNotificationHelper);

  private readonly stored$ = this.facade.transactions$.pipe(
    take(1),
    filter(({ length }) => length > 0),
  );
  /** Answered once for the page: coming back from a detail shows the list as it was left. */
  private readonly loaded$ = this.facade.getTransactions().pipe(
    tap({
      next: ({ length }) => {
        if (!length) this.notifyEmpty();
      },
      error: () => this.notifications.pageUnavailable(),
    }),
    shareReplay({ bufferSize: 1, refCount: true }),
  );
  protected readonly list = loadOnVisit(() => merge(this.stored$, this.loaded$));

  constructor() {
    this.facade.startList();
    inject(ContributionFacade).getMessagesAlerts(null, FeatureCode.EP_OP_HIS, FeatureCode.EC_EP_OP_HIS_01);
    // An employee without a transfer right comes back here from the deletion.
    inject(TransferableProductsFacade)
      .deleteCurrentTransferSuccessAction$.pipe(takeUntilDestroyed())
      .subscribe(() => this.facade.loadTransactions());
  }

  private notifyEmpty(): void {
    const [message, title] = [
      'error.transaction.transactions-empty',
      'error.transaction.transactions-empty-title',
    ];
    this.notifications.pageUnavailable(message, title, true, false);
  }
}
