/*
 * Shows the list of past operations and passes taps on its cards to the opener. On a visit, a list
 * already in the facade can appear at once while the load runs beside it, and the load is repeated
 * when a write outdates the history. A failed load is announced only as long as none has succeeded
 * on this page; after that the list on screen stays.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { FeatureCode } from '@core/models/feature-code';
import type { TransactionRecord } from '@core/models/transaction';
import { loadOnVisit } from '@core/page/load-on-visit';
import { held } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { ContributionFacade } from '@features/content/public';
import { catchError, EMPTY, filter, merge, Observable, repeat, take, tap, throwError } from 'rxjs';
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

  /**
   * `take(1)` comes before the filter on purpose: only the first value is looked at. If it is
   * empty, this stream ends silently and the page waits for the load; in the reverse order it
   * would wait for a later list.
   */
  private readonly stored$ = this.facade.transactions$.pipe(
    take(1),
    filter(({ length }) => length > 0),
  );
  /**
   * Must stay a field initializer above `load`: `takeUntilDestroyed()` without an argument needs
   * the injection context, and `load` reads this field as it is created.
   */
  private readonly outdated$ = injectOutdated('history').pipe(takeUntilDestroyed());
  /** Held by the page: coming back from a detail shows the list as it was left, unless a write has outdated it. */
  private readonly load = held(() => this.facade.getTransactions(), this.outdated$);
  /**
   * Set by a finished load, not by the stored list, so a first load that fails is still announced
   * when stored rows are showing.
   */
  private isLoaded = false;
  protected readonly list = loadOnVisit(() => merge(this.stored$, this.followList()));

  constructor() {
    this.facade.startList();
    inject(ContributionFacade).getMessagesAlerts(null, FeatureCode.EP_OP_HIS, FeatureCode.EC_EP_OP_HIS_01);
  }

  /**
   * When a load completes, `repeat` waits for the next outdated signal and subscribes again. An
   * empty result counts as loaded and brings up its own notice.
   */
  private followList(): Observable<readonly TransactionRecord[]> {
    return this.load().pipe(
      repeat({ delay: () => this.outdated$ }),
      tap(({ length }) => {
        this.isLoaded = true;
        if (!length) this.notifyEmpty();
      }),
      catchError((failure: unknown) => {
        // Ending quietly keeps the list that is already displayed; passing the failure on would
        // turn a failed refresh into a failed page.
        if (this.isLoaded) return EMPTY;
        this.notifications.pageUnavailable();
        return throwError(() => failure);
      }),
    );
  }

  private notifyEmpty(): void {
    const [message, title] = [
      'error.transaction.transactions-empty',
      'error.transaction.transactions-empty-title',
    ];
    this.notifications.pageUnavailable(message, title, true, false);
  }
}
