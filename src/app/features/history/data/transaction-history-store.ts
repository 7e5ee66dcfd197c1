/*
 * Fetches the employee's transactions and refund methods and keeps the latest of each in the
 * state, next to the flag for the pre-filter. The state is patched inside the returned
 * observables, as an answer passes through to a subscriber, so callers get the answer and the
 * state follows. Details are handed on without being stored. Two counters keep late answers from
 * overwriting newer ones.
 */
import { inject, Injectable } from '@angular/core';
import { TransactionService } from '@core/api/services/transaction-service';
import { TransferService } from '@core/api/services/transfer-service';
import { UserProvider } from '@core/context/user-provider';
import { ParisTime } from '@core/helpers/paris-time';
import type { HateoasLink, ItemsList } from '@core/models/common';
import type { TransactionRecord } from '@core/models/transaction';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { ObservableStore } from '@core/store/observable-store';
import { PaymentMethodsFactory, type PaymentMethodsVm } from '@features/payouts/public';
import { defer, map, Observable, tap } from 'rxjs';
import type { DetailKind, DetailRecords } from '../models/detail-records';

const YEARS_LISTED = 5;

export interface TransactionHistoryState {
  /** The next list that holds a payment filters itself on payments. */
  initFromInvestment: boolean;
  /** In the order received. */
  transactions: readonly TransactionRecord[];
  /** How a retracted payment would be paid back. */
  paymentMethods: PaymentMethodsVm | null;
}

/**
 * Ties each kind to the record its getter returns, so `getDetail` needs no cast and a new
 * `DetailKind` does not compile until it has a getter.
 */
type DetailGetters = { [K in DetailKind]: (link: HateoasLink) => Observable<DetailRecords[K]> };

/** The flag counts once. */
function takeInitFromInvestment(): boolean {
  const isSet = StorageHelper.getBooleanSessionStorage(StorageKey.INIT_TRANSACTIONS_FROM_INVESTMENT);
  // Session storage outlives a reload of the page, so without this reset the pre-filter would
  // return each time. From here on the flag lives in the state.
  if (isSet) StorageHelper.setBooleanSessionStorage(StorageKey.INIT_TRANSACTIONS_FROM_INVESTMENT, false);
  return isSet;
}

@Injectable({ providedIn: 'root' })
export class TransactionHistoryStore extends ObservableStore<TransactionHistoryState> {
  private readonly service = inject(TransactionService);
  private readonly transfers = inject(TransferService);
  private readonly user = inject(UserProvider);
  private readonly payouts = inject(PaymentMethodsFactory);
  /**
   * Number of the newest request started; `storedRequest` is that of the request whose answer is
   * in the state, 0 before the first.
   */
  private lastRequest = 0;
  private storedRequest = 0;

  private readonly detailGetters: DetailGetters = {
    INVESTMENT_DEMANDS: (link) => this.service.getInvestmentDemand(link),
    PAYMENT_DEMANDS: (link) => this.service.getPaymentDemand(link),
    TRANSFERS: (link) => this.transfers.getTransfer(link),
    DIVIDENDS: (link) => this.service.getFundDividend(link),
    INCOMES: (link) => this.service.getBcaIncome(link),
    UNIT_ADJUSTMENTS: (link) => this.service.getUnitsAdjustment(link),
  };

  constructor() {
    // Runs when the store is first injected; a flag put into the session later is not picked up by
    // this instance.
    super({ initFromInvestment: takeInitFromInvestment(), transactions: [], paymentMethods: null });
  }

  /** Several pages ask at once: a slow answer does not replace that of a later request. */
  getTransactions(): Observable<readonly TransactionRecord[]> {
    // `defer` takes the number and the day anew for each subscription. Without it, a repeated
    // subscription would reuse an old number and could not be told from the earlier request.
    return defer(() => {
      const request = ++this.lastRequest;
      const today = ParisTime.today();
      return this.service
        .getTransactions(this.user.requireEmployeeId(), today.subtract(YEARS_LISTED, 'year'), today)
        .pipe(
          map((answer: Partial<ItemsList<TransactionRecord>> | null) => answer?.items ?? []),
          tap((transactions) => {
            // With answer 2 stored, a late answer 1 is kept out of the state, though its own
            // subscriber still receives it. The comparison is with the stored number and not with
            // `lastRequest`, so when request 2 fails, answer 1 is still accepted.
            if (request < this.storedRequest) return;
            this.storedRequest = request;
            this.patchState({ transactions });
          }),
        );
    });
  }

  getDetail<K extends DetailKind>(kind: K, link: HateoasLink): Observable<DetailRecords[K]> {
    return this.detailGetters[kind](link);
  }

  /** A failure drops what was loaded before: it may have changed since. */
  loadPaymentMethods(): Observable<PaymentMethodsVm> {
    // The employee id is read at the call, not at the subscription as in `getTransactions`.
    return this.service.getPaymentMethods(this.user.requireEmployeeId(), 0, 'REDEMPTION_REQUEST').pipe(
      map(({ items }) => this.payouts.create(items)),
      tap({
        next: (paymentMethods) => this.patchState({ paymentMethods }),
        // `tap` only observes: the error still reaches the subscriber, who has to handle it.
        error: () => this.patchState({ paymentMethods: null }),
      }),
    );
  }

  setInitFromInvestment(initFromInvestment: boolean): void {
    this.patchState({ initFromInvestment });
  }
}
