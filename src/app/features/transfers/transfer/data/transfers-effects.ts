/*
 * Turns the transfer actions into API requests and their outcomes back into actions for the
 * reducer. Reads use switchMap, so the latest request replaces the one before; writes use
 * exhaustMap, so a second tap during a request is dropped instead of sent twice. Both writes end
 * in a success or a fail action, even when the request yields nothing, because the reducer relies
 * on the fail action to drop a list that may be outdated.
 */
import { inject } from '@angular/core';
import { ofType } from '@ngrx/effects';
import { catchError, defaultIfEmpty, EMPTY, exhaustMap, filter, map, of, switchMap, takeUntil } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { DateHelper } from '@core/helpers/date-helper';
import type { CreatedTransfer } from '@core/models/transfer';
import { TransferStatus } from '@core/models/transfer-values';
import { fresh } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { InvestmentChangeFactory } from '../builders/investment-change-factory';
import { transferEffect } from './transfer-effect';
import { TransferableProductsActions as Do } from './transferable-products-slice';

const loadTransfers$ = transferEffect(({ actions, api, requests, state, employeeId }) => {
  // Injected here, while the effect is being set up: inject would throw inside the operators,
  // which run later and outside an injection context.
  const demands = inject(InvestmentChangeFactory);
  const outdated$ = injectOutdated('history');
  // A function rather than a ready request, so that the employee id is read at the time of the
  // call.
  const load = () =>
    api
      .getTransfersV2(employeeId(), TransferStatus.SAVED, TransferStatus.IN_PROGRESS)
      .pipe(map(({ items }) => demands.buildInvestmentChangeDemandVMList(items)));
  // A list already in the state, even an empty one, stops the request; only null lets it through.
  // A silent load reports its error before swallowing it, since after catchError there would be
  // nothing left to report. EMPTY ends that one request and keeps the effect listening for later
  // loads.
  return actions.pipe(
    ofType(Do.transfersLoad),
    filter(() => !state().transfers),
    switchMap(({ silently }) =>
      fresh(load, outdated$).pipe(
        silently
          ? (request) =>
              request.pipe(
                reportBugs,
                catchError(() => EMPTY),
              )
          : requests.reportFailure('unavailable'),
      ),
    ),
    map((transfers) => Do.transfersLoadSuccess({ transfers })),
  );
});

const loadTransfer$ = transferEffect(({ actions, api, requests }) => {
  const demands = inject(InvestmentChangeFactory);
  // The order at the end matters. A request that completes without a value becomes
  // transferLoadFail, but takeUntil stands below defaultIfEmpty so that a cancelled one ends
  // without any action. Placed above it, a cancellation would look like an empty answer and be
  // announced as a failure.
  return actions.pipe(
    ofType(Do.transferLoad),
    switchMap(({ transferUrl }) =>
      api.getTransfer({ href: transferUrl }).pipe(
        map((record) => Do.transferSelect({ transfer: demands.buildInvestmentChangeDemand(record) })),
        requests.reportFailure('unavailable', { navigateBack: false }),
        defaultIfEmpty(Do.transferLoadFail()),
        // A late answer must not replace what was opened or begun since.
        takeUntil(actions.pipe(ofType(Do.transferLoadCancel, Do.transferSelect, Do.transferUnselect))),
      ),
    ),
  );
});

const saveTransfer$ = transferEffect(({ actions, api, requests, state, employeeId }) => {
  const demands = inject(InvestmentChangeFactory);
  /** The demand is accepted whatever the answer holds. */
  const read = (answer: CreatedTransfer | null) => {
    try {
      // An answer that is null or has no id cannot be shown as a demand, so it counts as accepted
      // but unread.
      return answer?.id ? demands.buildInvestmentChangeDemandVMV1(answer) : null;
    } catch {
      // Without this catch, an error while building the view model would reach reportFailure and
      // make an accepted demand look like a failed save.
      return null;
    }
  };
  return actions.pipe(
    ofType(Do.transferSave),
    exhaustMap(() => {
      // Read when the save begins; later changes to the draft do not affect the body being sent.
      const { selectedIssuingOptions, selectedReceivingProducts, selectedUnit } = state();
      const body = demands.buildPostTransferVm(
        selectedIssuingOptions,
        selectedReceivingProducts,
        selectedUnit,
      );
      // Nothing is posted when no body can be built, yet the fail action still goes out so that
      // the save has an end.
      if (!body) return of(Do.transferSaveFail());
      return api.postTransfer(employeeId(), body).pipe(
        acceptUnreadableAnswer,
        map((answer) => Do.transferSaveSuccess({ transfer: read(answer) })),
        requests.pending(),
        requests.reportFailure('notice'),
        defaultIfEmpty(Do.transferSaveFail()),
      );
    }),
  );
});

/**
 * The id is read before the request and travels with the success action. The employee may open
 * another demand meanwhile, and the reducer compares ids so as to close only the deleted one.
 */
const deleteCurrentTransfer$ = transferEffect(({ actions, api, requests, state, employeeId }) =>
  actions.pipe(
    ofType(Do.currentTransferDelete),
    exhaustMap(() => {
      const id = state().selectedTransfer?.id;
      if (!id) return of(Do.currentTransferDeleteFail());
      return api.deleteTransfer(employeeId(), id).pipe(
        acceptDeletion,
        map(() => Do.currentTransferDeleteSuccess({ id, date: DateHelper.createDate() })),
        requests.pending(),
        requests.reportFailure('notice'),
        defaultIfEmpty(Do.currentTransferDeleteFail()),
      );
    }),
  ),
);

/** The employee's demands: the list, one of them, a new one, a deletion. */
export const TransfersEffects = { loadTransfers$, loadTransfer$, saveTransfer$, deleteCurrentTransfer$ };
