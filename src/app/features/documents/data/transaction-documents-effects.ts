/*
 * Loads pages of documents and starts file downloads in answer to store actions. A load takes a
 * page from the cache if it is there and asks the API otherwise; both ways end in one action that
 * carries the rows to show. A download first resolves the address behind its link and then opens
 * it. Several downloads can run at once, while a new load replaces the one before.
 */
import { inject } from '@angular/core';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { Requests } from '@core/api/requests';
import { TransactionService } from '@core/api/services/transaction-service';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, finalize, map, merge, mergeMap, of, switchMap, takeUntil, tap, withLatestFrom } from 'rxjs';
import { TransactionDocumentFactory } from '../builders/transaction-document-factory';
import { pageSizeFor } from '../models/transaction-document';
import { FileAddresses } from './file-addresses';
import { TransactionDocumentsActions, TransactionDocumentsSelectors } from './transaction-documents-slice';

export const transactionDocumentsEffects = {
  loadDocuments$: createEffect(
    () => {
      // The inject() calls have to run while the effect is being created, as there is no injection
      // context later when actions arrive.
      const actions = inject(Actions);
      const service = inject(TransactionService);
      const factory = inject(TransactionDocumentFactory);
      const requests = inject(Requests);
      const media = inject(MediaProvider);
      const user = inject(UserProvider);
      const bus = inject(EventBus);
      // A late answer belongs to another period, and a late failure would take another page one step back.
      const obsolete$ = merge(
        actions.pipe(ofType(TransactionDocumentsActions.resetAvailableDocuments)),
        inject(PageStack).opening$,
      );

      return actions.pipe(
        ofType(TransactionDocumentsActions.loadDocuments),
        withLatestFrom(inject(Store).select(TransactionDocumentsSelectors.state)),
        switchMap(([{ pageNumber, startDate, needToBeReset }, state]) => {
          const { currentDocuments, availableDocuments, page } = state;
          // A phone's list grows: it keeps the rows of the pages before this one.
          const grows = media.isMobile() && !needToBeReset;
          // With 5 rows to a page, page 3 keeps the first 10 and page 2 the first 5, so asking for
          // a page again replaces its rows instead of repeating them.
          const earlier = grows ? currentDocuments.slice(0, (pageNumber - 1) * (page?.pageSize ?? 0)) : [];

          const cached = availableDocuments.get(pageNumber);
          // A cached page needs no request and no overlay. The total comes from the page in the
          // state, and only the page number changes.
          if (cached && page) {
            return of({ currentDocuments: [...earlier, ...cached], page: { ...page, pageNumber } });
          }

          const query = { startDate, pageNumber, pageSize: pageSizeFor(media.isMobile()) };
          // Paired with the event in finalize(), which runs on an answer, a failure or a cancelled
          // load. The failure is handled inside switchMap, so it ends this load and not the
          // effect.
          bus.publish('OPEN_EVENT');
          // The rows are built twice: with the earlier ones for the screen, and alone for the
          // cache. The map is copied because state in the store must not be changed in place.
          return service.getDocuments(user.requireEmployeeId(), query).pipe(
            map((answer) => ({
              currentDocuments: factory.buildTransactionDocuments(answer, earlier),
              availableDocuments: new Map(availableDocuments).set(
                pageNumber,
                factory.buildTransactionDocuments(answer),
              ),
              page: answer.page,
            })),
            takeUntil(obsolete$),
            requests.reportFailure('unavailable'),
            finalize(() => bus.publish('CLOSE_EVENT')),
          );
        }),
        map((loaded) => TransactionDocumentsActions.addDocumentsFromCurrentPageLoaded(loaded)),
      );
    },
    { functional: true },
  ),

  downloadDocument$: createEffect(
    (actions = inject(Actions), addresses = inject(FileAddresses), pdfs = inject(PdfDownloads)) =>
      actions.pipe(
        ofType(TransactionDocumentsActions.downloadDocument),
        filter(({ url }) => !!url),
        mergeMap(({ url, name }) => addresses.resolve(url).pipe(tap((address) => pdfs.open(address, name)))),
      ),
    { functional: true, dispatch: false },
  ),
};
