/*
 * Gives components one place to read and change the list of transaction documents. Components
 * watch the three streams, while paging, period and download requests become actions dispatched to
 * the slice, so what they change comes back through the streams and not as a return value. Before
 * choosing what to load, the paging methods read the same state synchronously through a signal.
 * Resolving a file address does not pass through the store and returns its own observable.
 */
import { inject, Injectable } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { injectStore } from '@core/store/inject-store';
import type { Observable } from 'rxjs';
import { pageSizeFor } from '../models/transaction-document';
import { FileAddresses } from './file-addresses';
import { transactionDocumentsEffects } from './transaction-documents-effects';
import {
  TransactionDocumentsActions,
  transactionDocumentsFeature,
  TransactionDocumentsSelectors,
} from './transaction-documents-slice';

/**
 * Counted back from today at each call: on 5 March 2024, 3 years give 5 March 2021.
 */
const startDateOf = (years: number): string =>
  DateHelper.formatYYYYMMDD(DateHelper.createDate().subtract(years, 'year'));

@Injectable({ providedIn: 'root' })
export class TransactionDocumentsFacade {
  private readonly store = injectStore(transactionDocumentsFeature, transactionDocumentsEffects);
  private readonly addresses = inject(FileAddresses);
  private readonly media = inject(MediaProvider);
  private readonly state = this.store.selectSignal(TransactionDocumentsSelectors.state);

  readonly currentDocuments$ = this.store.select(TransactionDocumentsSelectors.currentDocuments);
  readonly page$ = this.store.select(TransactionDocumentsSelectors.page);
  readonly currentPeriod$ = this.store.select(TransactionDocumentsSelectors.currentPeriod);

  /** The cache is keyed by page number alone, so it only serves the period and the layout that filled it. */
  showFirstPage(years: number): void {
    // Before anything is loaded `page` is null, so the size comparison fails and the full reset
    // runs. It also runs when 20 rows a page were loaded on a desktop layout and the layout is now
    // mobile, which takes 5.
    const { currentPeriod, page } = this.state();
    if (currentPeriod === years && page?.pageSize === pageSizeFor(this.media.isMobile())) {
      this.loadDocuments(1, startDateOf(years));
    } else {
      this.changePeriod(years);
    }
  }

  /** A page of the current period; one beyond the last is ignored. */
  showPage(pageNumber: number): void {
    const { currentPeriod, page } = this.state();
    // With no page loaded there is no total to compare with, so nothing is dispatched. With 4
    // pages in all, a request for page 5 is dropped.
    if (page && pageNumber <= page.totalPages) this.loadDocuments(pageNumber, startDateOf(currentPeriod));
  }

  /**
   * The load goes last, so that at its dispatch the state already holds an empty cache and the new
   * period. Pages of the former period would otherwise still be held under the same numbers.
   */
  changePeriod(years: number): void {
    this.resetAvailableDocuments();
    this.updateCurrentPeriod(years);
    this.loadDocuments(1, startDateOf(years), true);
  }

  loadDocuments(pageNumber: number, startDate: string, needToBeReset = false): void {
    this.store.dispatch(TransactionDocumentsActions.loadDocuments({ pageNumber, startDate, needToBeReset }));
  }

  /** @param name Without extension. */
  downloadDocument(url: string, name: string): void {
    this.store.dispatch(TransactionDocumentsActions.downloadDocument({ url, name }));
  }

  getFileURL(link: string): Observable<string> {
    return this.addresses.resolve(link);
  }

  updateCurrentPeriod(currentPeriod: number): void {
    this.store.dispatch(TransactionDocumentsActions.updateCurrentPeriod({ currentPeriod }));
  }

  resetAvailableDocuments(): void {
    this.store.dispatch(TransactionDocumentsActions.resetAvailableDocuments());
  }
}
