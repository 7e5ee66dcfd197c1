/*
 * Runs the requests behind the shareholding slice and turns their answers into its actions. A load
 * action fetches the operation; its success then sets off the contribution and, when detail was
 * asked for, the latest subscription and the allocations. Each of these answers reaches the slice
 * on its own, in whatever order it arrives. Document downloads stand apart: they end in an event
 * on the bus and leave the slice alone.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, filter, forkJoin, map, Observable, of, switchMap, tap, throwError } from 'rxjs';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { OstrinaService } from '@core/api/services/ostrina-service';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { OperationFactory } from '../builders/operation-factory';
import { ProfitSharingsFactory } from '../builders/profit-sharings-factory';
import { ShareholdingContributionFactory } from '../builders/shareholding-contribution-factory';
import { ShareholdingActions } from './shareholding-slice';

/** Keys of `ApiProvider`. The operation itself is pending under the unnamed key. */
export const ShareholdingPendingKey = {
  SUBSCRIPTION: 'subscription',
  PROFIT_SHARINGS: 'profit-sharings',
} as const;

/** The interceptor has reported a failed request; the slice keeps what it holds. */
const ignoreFailure = <T>(request: Observable<T>): Observable<T> =>
  request.pipe(
    catchError((failure: unknown) =>
      failure instanceof HttpErrorResponse ? EMPTY : throwError(() => failure),
    ),
  );

/**
 * Calls `inject`, so it must run in an injection context, which NgRx gives to functional effects
 * when it starts them.
 */
const operationLoaded = () => inject(Actions).pipe(ofType(ShareholdingActions.currentOperationLoadSuccess));

/**
 * An empty answer or an operation hidden from employees ends here without an action, so none of
 * the follow-up loads start. Failures are caught inside `switchMap`: caught outside, the first one
 * would complete the effect and later loads would do nothing.
 */
const loadCurrentOperation$ = createEffect(
  (service = inject(TransactionService), user = inject(UserProvider), requests = inject(Requests)) =>
    inject(Actions).pipe(
      ofType(ShareholdingActions.currentOperationLoad),
      // A late answer to an earlier load would replace the operation, and with it the subscribed amount.
      switchMap(({ withDetail }) =>
        service.getShareholdingOperation(user.requireEmployeeId()).pipe(
          requests.pending(),
          ignoreFailure,
          filter(Boolean),
          filter((answer) => answer.employeeVisibilityEnabled),
          map((answer) => OperationFactory.buildOperation(answer)),
          map((operation) => ShareholdingActions.currentOperationLoadSuccess({ operation, withDetail })),
        ),
      ),
    ),
  { functional: true },
);

/**
 * Reducers run before effects see an action, so the operation is already in the slice when the
 * amount arrives to be set on it. A newer operation cancels the request for the earlier one.
 */
const loadLatestSubscription$ = createEffect(
  (service = inject(OstrinaService), user = inject(UserProvider), requests = inject(Requests)) =>
    operationLoaded().pipe(
      filter(({ withDetail }) => withDetail),
      switchMap(({ operation }) =>
        service.getLatestSubscription(user.requireEmployeeId(), operation.id).pipe(
          requests.pending(ShareholdingPendingKey.SUBSCRIPTION),
          map((answer) => {
            // An amount of 0 is a real answer and counts as a success; only an answer without the
            // field marks the detail as missing. After a 404 no action follows, so the detail is
            // not marked as missing.
            const amount = answer?.totalAmount;
            return amount === undefined
              ? ShareholdingActions.detailLoadFailure()
              : ShareholdingActions.latestSubscriptionLoadSuccess({ amount });
          }),
          // 404: nothing is subscribed yet.
          reportBugs,
          catchError((failure: HttpErrorResponse) =>
            failure.status === 404 ? EMPTY : of(ShareholdingActions.detailLoadFailure()),
          ),
        ),
      ),
    ),
  { functional: true },
);

/**
 * Skipped when the operation takes no profit sharings. `forkJoin` emits once all three requests
 * have completed, because the factory needs the allocations, options and replies together. If one
 * fails, none of them is used and the detail counts as missing.
 */
const loadProfitSharings$ = createEffect(
  (
    service = inject(ProfitSharingService),
    user = inject(UserProvider),
    requests = inject(Requests),
    factory = inject(ProfitSharingsFactory),
  ) =>
    operationLoaded().pipe(
      filter(({ operation, withDetail }) => withDetail && operation.hasProfitSharings),
      map(() => user.requireEmployeeId()),
      switchMap((employeeId) =>
        forkJoin([
          service.getProfitSharing(employeeId),
          service.getProfitSharingOptions(employeeId, false),
          service.getProfitSharingReply(employeeId, true),
        ]).pipe(
          requests.pending(ShareholdingPendingKey.PROFIT_SHARINGS),
          map(([allocations, options, replies]) =>
            factory.buildProfitSharings(allocations.items, options.items, replies.items),
          ),
          map((profitSharings) => ShareholdingActions.profitSharingsLoadSuccess({ profitSharings })),
          reportBugs,
          catchError(() => of(ShareholdingActions.detailLoadFailure())),
        ),
      ),
    ),
  { functional: true },
);

/**
 * Does not look at `withDetail`, so every loaded operation brings its contribution. The factory
 * returns null for an incomplete answer; the second `filter(Boolean)` drops it and the slice keeps
 * what it had.
 */
const loadContribution$ = createEffect(
  (service = inject(TransactionService), user = inject(UserProvider)) =>
    operationLoaded().pipe(
      switchMap(() => service.getShareholdingContribution(user.requireEmployeeId()).pipe(ignoreFailure)),
      filter(Boolean),
      map((answer) => ShareholdingContributionFactory.buildContribution(answer)),
      filter(Boolean),
      map((contribution) => ShareholdingActions.contributionLoadSuccess({ contribution })),
    ),
  { functional: true },
);

/**
 * Emits a URL and not an action, hence `dispatch: false`. A second request for a document drops an
 * earlier one that is still being resolved.
 */
const downloadDocument$ = createEffect(
  (service = inject(OstrinaService), downloads = inject(PdfDownloads), bus = inject(EventBus)) =>
    inject(Actions).pipe(
      ofType(ShareholdingActions.currentOperationDocumentUrlLoad),
      switchMap(({ fileName, operationId }) =>
        downloads
          .resolve(service.getOstrinaFileUrl(fileName, operationId))
          .pipe(
            tap((url) => bus.publish('DOWNLOAD_FROM_API', { url, fileName, mimeType: 'application/pdf' })),
          ),
      ),
    ),
  { functional: true, dispatch: false },
);

/**
 * The facade hands this record to `injectStore`, so a new effect has to be added here to be passed
 * along.
 */
export const ShareholdingEffects = {
  loadCurrentOperation$,
  loadLatestSubscription$,
  loadProfitSharings$,
  loadContribution$,
  downloadDocument$,
};
