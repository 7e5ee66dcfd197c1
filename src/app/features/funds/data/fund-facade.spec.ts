/*
 * Drives the facade through a fake HTTP backend, from the load of the fund page to single fund
 * records and their documents. The tests decide when and in which order requests are answered, and
 * so cover repeated, failed and overtaken loads. A new facade is made before each test, so no
 * cached fund passes from one to the next.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { FundDetailDocumentViewModel } from '../sheet/builders/fund-detail-document-view-model';
import { FundFacade } from './fund-facade';

let facade: FundFacade;
let http: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  facade = TestBed.inject(FundFacade);
  http = TestBed.inject(HttpTestingController);
});

/**
 * Throws unless exactly one open request matches. A matched request is no longer open, so repeated
 * visits each get their own.
 */
const request = (path: string) => http.expectOne(({ url }) => url.includes(path));
const FAILURE = { status: 500, statusText: 'Failure' };
const offering = (id: number) => ({
  availableProducts: [{ code: 'PEE', displayableProductCode: 'PEE', funds: [{ id, label: 'Fund' }] }],
});

describe('the load of the fund page', () => {
  // Lowers the reload flag after starting the load, so a raised flag in `status` can only come
  // from the answer. The alert requests that start alongside stay open unless a test answers them.
  const visit = () => {
    facade.loadInitialData();
    facade.setReloadSynthesis(false);
    return request('/availableProducts');
  };
  const status = async () => ({
    unavailable: await firstValueFrom(facade.initPageUnavailable$),
    reload: facade.getFundAlertStateSnapshot().reloadSynthesis,
  });

  it('composes at once, then again with each answer', () => {
    const actions: unknown[] = [];
    // One entry per composition: undefined while there are no products, null once fund 1 is known
    // without an alert option, then CREATE when its option arrives.
    facade.fundSynthesisComposition$.subscribe((data) =>
      actions.push(data.investmentOptions.get(1)?.alertAction),
    );
    visit().flush(offering(1));
    request('/fundAlertOptions').flush({ items: [{ fundId: 1 }] });
    expect(actions).toEqual([undefined, null, 'CREATE']);
  });

  // The rows reach the same state by different ways: the 500 and the null body end in the store's
  // `catchError`, the empty list in its normal path with nothing found.
  it.each([
    ['fails', null, FAILURE],
    ['finds no product', { availableProducts: [] }, undefined],
    ['is answered with nothing', null, undefined],
  ])('is tried again at the next visit when it %s', async (_, body, options) => {
    visit().flush(body, options);
    expect(await status()).toEqual({ unavailable: true, reload: true });
    // Starting the second load is enough to clear the unavailable state, before any answer.
    const second = visit();
    expect(await status()).toEqual({ unavailable: false, reload: false });
    second.flush(offering(1));
    expect(await status()).toEqual({ unavailable: false, reload: false });
  });

  it('keeps the funds when a later one fails, and tries again', async () => {
    visit().flush(offering(1));
    // The failure still asks for a reload, but the page stays available because the first answer's
    // products are kept.
    visit().flush(null, FAILURE);
    expect(await status()).toEqual({ unavailable: false, reload: true });
  });

  it('ignores the answer and the failure of loads that a later one has overtaken', async () => {
    // The loads are numbered in the order of this array, so only the third is current. The second
    // answer is filtered out, and the first failure ends without a value, which would otherwise
    // have raised the reload flag.
    const [first, second, third] = [visit(), visit(), visit()];
    third.flush(offering(3));
    second.flush(offering(2));
    first.flush(null, FAILURE);
    expect(await firstValueFrom(facade.availableProducts$)).toMatchObject([{ funds: [{ id: 3 }] }]);
    expect(await status()).toEqual({ unavailable: false, reload: false });
  });
});

describe('fund records', () => {
  it('are asked for once, with their documents, and again after an empty answer', async () => {
    // `firstValueFrom` subscribes at once, which sends the request that the next line answers.
    const empty = firstValueFrom(facade.getFund(5));
    request('/funds/5').flush(null);
    await expect(empty).rejects.toThrow();

    facade.getFund(5).subscribe();
    const asked = request('/funds/5');
    expect(asked.request.urlWithParams).toContain('embedded=DOCUMENTATION');
    asked.flush({ id: 5, label: 'Fund' });
    expect(await firstValueFrom(facade.getFund(5))).toEqual({ id: 5, label: 'Fund' });
    // Proves that the last `getFund` was served from the cache: a second request would still be
    // open here.
    http.verify();
  });

  const documents = [
    { type: 'VIDEO', url: 'video' },
    { type: 'PERF', url: 'performance' },
    { type: 'FICHE', url: 'report' },
  ] as const;

  // A missing report and a failed request must look the same to the caller: null, and no error.
  it.each([
    ['its monthly report', { id: 5, documents }, undefined, 'report'],
    ['the sheet when it has no report', { id: 5 }, undefined, null],
    ['the sheet when it cannot be loaded', null, FAILURE, null],
  ])('let a euro fund open %s', async (_, body, options, url) => {
    const opened = firstValueFrom(
      TestBed.inject(FundDetailDocumentViewModel).downloadFundSheet({ id: 5, assetsClass: 'FONDS_EURO' }),
    );
    request('/funds/5').flush(body, options);
    expect(await opened).toBe(url);
  });

  it('list their documents without the video', () => {
    const { listeDocuments } = TestBed.inject(FundDetailDocumentViewModel).buildFundDetailDocuments({
      documents: [...documents],
    });
    expect(listeDocuments.map(({ urlDocument }) => urlDocument)).toEqual(['performance', 'report']);
  });
});
