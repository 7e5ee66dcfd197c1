import { inject } from '@angular/core';
import { reportBugs } from '@core/api/report-bugs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { catchError, defer, filter, map, NEVER, of, shareReplay, tap } from 'rxjs';
import { TransactionHistoryFacade } from '../data/transaction-history-facade';
import type { DetailKind, DetailRecords } from '../models/detail-records';
import type { TransactionCard } from '../models/transaction-card';

/**
 * Fetches the record of the selected transaction, once for the page, and builds its view model. A failure, an empty
 * record or a `build` without result shows the page-unavailable notice and goes back. Without a selection the
 * history opens instead.
 */
export function loadSelectedDetail<K extends DetailKind, T>(
  kind: K,
  build: (record: DetailRecords[K], transaction: TransactionCard) => T | null | undefined,
): PageLoad<T> {
  const facade = inject(TransactionHistoryFacade);
  const notifications = inject(PageNotificationHelper);
  const pages = inject(PageStack);
  const transaction = facade.selectedTransaction;

  const detail$ = defer(() => {
    if (!transaction?.link) {
      void pages.replace(OperationHistoryRoute.OPERATION_HISTORY, { animated: false });
      return NEVER;
    }
    return facade.getDetail(kind, transaction.link).pipe(
      map((record) => (ObjectUtils.isEmpty(record) ? undefined : (build(record, transaction) ?? undefined))),
      reportBugs,
      catchError(() => of(undefined)),
      tap((detail) => {
        if (detail === undefined) notifications.pageUnavailable();
      }),
      filter((detail) => detail !== undefined),
    );
  }).pipe(shareReplay({ bufferSize: 1, refCount: true }));

  return loadOnVisit(() => detail$);
}
