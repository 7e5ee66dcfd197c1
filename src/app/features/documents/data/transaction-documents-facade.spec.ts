/*
 * Tests the facade together with the real effects, while the test controls HTTP, the layout and
 * page navigation. start() builds this setup and returns helpers that answer a request, list the
 * bus events and sum up the rows shown. A request has to be answered before its rows can be
 * checked, whereas a cached page shows at once.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp } from '@core/testing/test-app';
import dayjs from 'dayjs';
import { Subject } from 'rxjs';
import { TransactionDocumentsFacade } from './transaction-documents-facade';

const FAILURE = { status: 500, statusText: 'Server Error' };

function start(isMobile: boolean) {
  // An object and not a plain value, so that a test can change the layout after the providers are
  // set.
  const layout = { isMobile };
  const opening$ = new Subject<void>();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '7' }),
      { provide: PageStack, useValue: { opening$, pages: [] } },
      { provide: MediaProvider, useValue: { isMobile: () => layout.isMobile } },
    ],
  });
  const facade = TestBed.inject(TransactionDocumentsFacade);
  const http = TestBed.inject(HttpTestingController);
  const publish = vi.spyOn(TestBed.inject(EventBus), 'publish');
  let rows: unknown[] = [];
  // Only the emitters are kept: they tell from which answer a row came.
  facade.currentDocuments$.subscribe((documents) => (rows = documents.map(({ emitter }) => emitter)));

  const request = () => http.expectOne(({ url }) => url.includes('/documents'));
  /** Answers with a full page whose rows all bear `name`, and returns what was asked. */
  const answer = (name: string) => {
    const pending = request();
    const query = Object.fromEntries(new URL(pending.request.urlWithParams, 'http://app').searchParams);
    const [pageNumber, pageSize] = [Number(query.pageNumber), Number(query.pageSize)];
    const item = { date: '2026-01-05', type: 'ANNUAL_STATEMENT', accountManagerCompany: { label: name } };
    pending.flush({ items: Array(pageSize).fill(item), page: { pageNumber, pageSize, totalPages: 2 } });
    return query;
  };
  const events = () => publish.mock.calls.map(([type]) => type);
  return {
    facade,
    http,
    layout,
    opening$,
    publish,
    request,
    answer,
    events,
    shown: () => [rows.length, ...new Set(rows)],
  };
}

// No fake timers: the store deep-freezes the rows, and through a fake date it would freeze `Date` itself.
beforeEach(() => {
  // Without a value this stands for now, so one year back gives 2025-03-05 and five give
  // 2021-03-05.
  vi.spyOn(DateHelper, 'createDate').mockImplementation((value) => dayjs(value ?? '2026-03-05T00:10'));
});
afterEach(() => vi.restoreAllMocks());

it('a phone’s list grows, and the next visit starts again from the cache with each document once', () => {
  const { facade, http, answer, shown } = start(true);
  facade.showFirstPage(1);
  expect(answer('a')).toEqual({ startDate: '2025-03-05', pageNumber: '1', pageSize: '5' });
  facade.showPage(2);
  answer('b');
  expect(shown()).toEqual([10, 'a', 'b']);

  // The answers speak of 2 pages, so page 3 must send nothing: verify() below would also report a
  // request that was cancelled.
  facade.showPage(3);
  facade.showFirstPage(1);
  expect(shown()).toEqual([5, 'a']);
  facade.showPage(2);
  // Asked for twice, page 2 is still there once: its rows are cut off before the cached ones are
  // added.
  facade.showPage(2);
  expect(shown()).toEqual([10, 'a', 'b']);
  http.verify();
});

it('a tablet shows one page at a time, and neither another period nor another layout uses its cache', () => {
  const { facade, layout, answer, shown } = start(false);
  facade.changePeriod(5);
  answer('a');
  facade.showPage(2);
  expect(answer('b')).toEqual({ startDate: '2021-03-05', pageNumber: '2', pageSize: '20' });
  expect(shown()).toEqual([20, 'b']);

  // The cached page 1 belongs to five years; answer() would fail if no new request went out.
  facade.showFirstPage(1);
  expect(answer('c').startDate).toBe('2025-03-05');
  // The period stays the same, but a tablet's cached page has 20 rows and a phone's page has 5.
  layout.isMobile = true;
  facade.showFirstPage(1);
  answer('d');
  expect(shown()).toEqual([5, 'd']);
});

it('a load ends with its period or its page, and closes the waiting overlay', () => {
  const { facade, request, opening$, events } = start(true);
  facade.changePeriod(3);
  const old = request();
  facade.changePeriod(5);
  const left = request();
  // Stands for another page being opened, which ends the load still under way.
  opening$.next();
  expect([old.cancelled, left.cancelled]).toEqual([true, true]);
  // The old load closes its overlay before the new one opens its own, so the events alternate.
  expect(events()).toEqual(['OPEN_EVENT', 'CLOSE_EVENT', 'OPEN_EVENT', 'CLOSE_EVENT']);
});

it('a failed load keeps the rows, and the next one works', () => {
  const { facade, request, answer, shown, events } = start(true);
  facade.showFirstPage(1);
  answer('a');
  facade.showPage(2);
  request().flush(null, FAILURE);
  expect(events().slice(-2)).toEqual(['ERROR_DATA_UNAVAILABLE_EVENT', 'CLOSE_EVENT']);
  expect(shown()).toEqual([5, 'a']);
  // The failed page was not cached, so this sends a request again.
  facade.showPage(2);
  answer('b');
  expect(shown()).toEqual([10, 'a', 'b']);
});

it('a download without an address says so, and later ones work', () => {
  const { facade, http, publish, events } = start(true);
  // The empty link sends no request, which leaves three to answer.
  for (const link of ['', '/failing', '/nowhere', '/good']) facade.downloadDocument(link, 'Statement');
  http.expectOne('/failing').flush(null, FAILURE);
  // This answer succeeds but has no Location header, so it raises the same notice as the failure.
  http.expectOne('/nowhere').flush(null);
  http.expectOne('/good').flush(null, { headers: { Location: '/file' } });
  http.verify();
  expect(events()).toEqual(['ERROR_POPUP_EVENT', 'ERROR_POPUP_EVENT', 'DOWNLOAD_FROM_API']);
  expect(publish.mock.lastCall?.[1]).toEqual({
    url: '/file',
    fileName: 'Statement.pdf',
    mimeType: 'application/pdf',
  });
});

it('a second tap while the address is awaited downloads nothing more, a later one does', () => {
  const { facade, http, events } = start(true);
  const answer = () => http.expectOne('/link').flush(null, { headers: { Location: '/file' } });
  facade.downloadDocument('/link', 'Statement');
  facade.downloadDocument('/link', 'Statement');
  // expectOne() in the helper fails if the second tap sent a request too. Once answered, the link
  // is free again for the next tap.
  answer();
  facade.downloadDocument('/link', 'Statement');
  answer();
  expect(events()).toEqual(['DOWNLOAD_FROM_API', 'DOWNLOAD_FROM_API']);
});
