import { inject, Injectable } from '@angular/core';
import { reportBugs } from '@core/api/report-bugs';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { HateoasLink } from '@core/models/common';
import type { TransactionRecord } from '@core/models/transaction';
import type { TransactionKind } from '@core/models/transaction-values';
import type { PaymentMethodsVm } from '@features/payouts/public';
import { uniq } from 'es-toolkit/array';
import { BehaviorSubject, combineLatest, map, Observable, shareReplay } from 'rxjs';
import { TransactionHistoryViewModel } from '../builders/transaction-history-view-model';
import type { DetailKind, DetailRecords } from '../models/detail-records';
import type { TransactionCard } from '../models/transaction-card';
import { TransactionHistoryStore } from './transaction-history-store';

const typeOf = ({ filterType, type }: TransactionCard): TransactionKind => filterType ?? type;
const yearOf = ({ date }: TransactionCard): number => DateHelper.createDate(date).year();

/** A `Map`, because an object would sort the years upwards. */
const groupByYear = (cards: readonly TransactionCard[]): Map<string, TransactionCard[]> =>
  ObjectUtils.groupBy(cards, (card) => String(yearOf(card)));

/** Five years of transactions as cards. The filters and the selection last as long as the session. */
@Injectable({ providedIn: 'root' })
export class TransactionHistoryFacade {
  private readonly store = inject(TransactionHistoryStore);
  private readonly viewModel = inject(TransactionHistoryViewModel);
  private readonly implementedDetails = new Set<TransactionKind>();
  private unfinishedOnce?: 'asked' | 'shown';

  /** The card opened last, for the pages that follow. */
  selectedTransaction?: TransactionCard;

  /** Empty for every type. */
  readonly transactionType$ = new BehaviorSubject<TransactionKind | '' | undefined>(undefined);
  /** 0 or NaN for every year. */
  readonly transactionYear$ = new BehaviorSubject<number | undefined>(undefined);
  /** False for the open operations, true for the closed ones, null for all. */
  readonly transactionFinished$ = new BehaviorSubject<boolean | null | undefined>(undefined);

  readonly transactions$ = this.store.select('transactions');
  readonly paymentMethods$ = this.store.select('paymentMethods');

  readonly transactionsCards$ = this.transactions$.pipe(
    map((records) => records.flatMap((record) => this.cardsOf(record))),
  );
  readonly filteredTransactions$ = this.searchTransactions(
    this.transactionType$,
    this.transactionYear$,
    this.transactionFinished$,
  );
  /** An amount of 0 is not listed, an absent one is. */
  private readonly listed$ = this.filteredTransactions$.pipe(
    map((cards) => cards.filter(({ amount }) => amount !== 0)),
    shareReplay({ bufferSize: 1, refCount: true }),
  );
  readonly filteredTransactionsByYearWithAmount$ = this.listed$.pipe(map(groupByYear));
  readonly transactionsTotalWithAmount$ = this.listed$.pipe(map(({ length }) => length));
  readonly transactionTypesWithAmount$ = this.listed$.pipe(map((cards) => uniq(cards.map(typeOf))));
  readonly transactionYearsWithAmount$ = this.listed$.pipe(
    map((cards) => uniq(cards.map(yearOf)).map(String)),
  );

  /** One request for each subscription; its answer is stored too. */
  getTransactions(): Observable<readonly TransactionRecord[]> {
    return this.store.getTransactions();
  }

  /** A failure shows nothing and leaves the stored list. */
  loadTransactions(): void {
    this.store
      .getTransactions()
      .pipe(reportBugs)
      .subscribe({ error: () => undefined });
  }

  getDetail<K extends DetailKind>(kind: K, link: HateoasLink): Observable<DetailRecords[K]> {
    return this.store.getDetail(kind, link);
  }

  loadPaymentMethods(): Observable<PaymentMethodsVm> {
    return this.store.loadPaymentMethods();
  }

  searchTransactions(
    type$: Observable<TransactionKind | '' | undefined>,
    year$: Observable<number | undefined>,
    finished$: Observable<boolean | null | undefined>,
  ): Observable<TransactionCard[]> {
    return combineLatest([this.transactionsCards$, type$, year$, finished$]).pipe(
      map(([cards, type, year, finished]) =>
        cards.filter(
          (card) =>
            (!type || typeOf(card) === type) &&
            (!year || yearOf(card) === year) &&
            (typeof finished !== 'boolean' || card.finished === finished),
        ),
      ),
    );
  }

  /** For a page that leads to some of the operations: a filter chosen earlier must not hide them. */
  showOnly(filters: { type?: TransactionKind; finished?: boolean }): void {
    this.transactionType$.next(filters.type);
    this.transactionYear$.next(0);
    this.transactionFinished$.next(filters.finished);
  }

  /** Unlike a filter of the employee's own, it holds for the next opening of the list only. */
  showUnfinishedOnce(): void {
    this.showOnly({ finished: false });
    this.unfinishedOnce = 'asked';
  }

  /** To be called as the list opens. */
  startList(): void {
    const isOver = this.unfinishedOnce === 'shown' && this.transactionFinished$.value === false;
    if (isOver) this.transactionFinished$.next(null);
    this.unfinishedOnce = this.unfinishedOnce === 'asked' ? 'shown' : undefined;
  }

  addImplementedTypes(...types: TransactionKind[]): void {
    for (const type of types) this.implementedDetails.add(type);
  }

  isImplementedDetail(type: TransactionKind): boolean {
    return this.implementedDetails.has(type);
  }

  isInitFromInvestment(): boolean {
    return this.store.state.initFromInvestment;
  }

  setInitFromInvestment(isSet: boolean): void {
    this.store.setInitFromInvestment(isSet);
  }

  hasInvestmentFilter(): boolean {
    return this.store.state.transactions.some(
      ({ type }) => type === 'INVESTMENT_DEMANDS' || type === 'CREDIT_CARD_INVESTMENT',
    );
  }

  private cardsOf(record: TransactionRecord): TransactionCard[] {
    const hasDonation = record.type === 'INVESTMENT_DEMANDS' && !!record.donation;
    return [
      this.viewModel.buildTransactionCard(record),
      hasDonation ? this.viewModel.buildDonationCard(record) : null,
    ].filter((card) => card !== null);
  }
}
