/*
 * Tests the facade together with the effects and the reducer, on a fake HTTP backend. A test calls
 * the facade, answers the requests by hand, then looks at the state or at the requests that
 * follow. The setup builds a new browser, facade and backend for each test. The last group adds
 * `ProviderExchange` and drives it through the pages that the fake browser loads.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, throwError } from 'rxjs';
import { DistributionService } from '@core/api/services/distribution-service';
import { InAppBrowser } from '@core/bridge/ports';
import { FakeInAppBrowser } from '@core/bridge/testing/fake-in-app-browser';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatorFacade } from './aggregator-facade';
import { ProviderExchange } from './provider-exchange';

const FAILURE = { status: 500, statusText: 'Failure' };
/**
 * One source that is not enrolled yet, which makes `needsAggregatorEnrollment$` true.
 */
const SOURCES = {
  items: [{ id: 'budgetInsight', enrolled: false, enrollmentUrl: 'https://provider.example/' }],
};

let browser: FakeInAppBrowser;
let facade: AggregatorFacade;
let http: HttpTestingController;
beforeEach(() => {
  browser = new FakeInAppBrowser();
  TestBed.configureTestingModule({
    providers: [provideTestApp({ employeeId: '7' }), { provide: InAppBrowser, useValue: browser }],
  });
  // Creating the facade starts the slices and their effects, which have to be listening before a
  // test dispatches.
  facade = TestBed.inject(AggregatorFacade);
  http = TestBed.inject(HttpTestingController);
});

/**
 * Fails unless exactly one open request ends this way, and takes it off the open ones. The match
 * is on the end, so `/aggregatedAccounts` does not catch the alerts.
 */
const request = (end: string) => http.expectOne(({ url }) => url.endsWith(end));
/**
 * The last path segment of each open request, sorted, so that tests need not know the order of
 * sending. `match` also takes them off the open ones: a second call shows just what was sent
 * since.
 */
const openRequests = () =>
  http
    .match(() => true)
    .map(({ request }) => /(\w+)(\?|$)/.exec(request.url)?.[1])
    .sort();

// The first load gives `loading` and `failed`, the second `loading` and `ready`. The third adds
// nothing, because `ready` stays, and its failure leaves the flag at `true`.
it('keeps the last sources when a later load fails', async () => {
  const statuses: string[] = [];
  facade.aggregatorsStatus$.subscribe((status) => statuses.push(status));
  for (const fails of [true, false, true]) {
    facade.loadAggregators();
    request('/aggregators').flush(SOURCES, fails ? FAILURE : {});
  }
  expect(statuses).toEqual(['loading', 'failed', 'loading', 'ready']);
  expect(await firstValueFrom(facade.needsAggregatorEnrollment$)).toBe(true);
});

it.each([
  ['/aggregators', () => facade.loadAggregators()],
  ['/aggregatedAccounts', () => facade.loadAggregatedAccounts()],
  ['/aggregatedAccountsAlerts', () => facade.loadAggregatedAccountsAlerts()],
])('drops the answer of %s to an earlier load', (end, load) => {
  load();
  const early = request(end);
  load();
  expect(early.cancelled).toBe(true);
});

// The failure stores an empty list, so the second load asks again. The third finds one group and
// is answered from the state.
it('asks for the managers until it holds some', () => {
  facade.loadAccountManagers();
  request('/accountManagers').flush(null, FAILURE);
  facade.loadAccountManagers();
  request('/accountManagers').flush({ items: [{ type: 'OTHER', company: { id: '1', label: 'M' } }] });
  facade.loadAccountManagers();
  expect(openRequests()).toEqual([]);
});

// An id ending in `BI_WEALTH` reloads the sources only when it was the last account, one ending in
// `BRQ_ART83` in both cases. The slash in the first id checks that the id is encoded into a single
// path segment.
it.each([
  ['M-A/B-BI_WEALTH', ['other'], []],
  ['M-A/B-BI_WEALTH', [], ['aggregators']],
  ['M-A-BRQ_ART83', ['other'], ['aggregators']],
  ['M-A-BRQ_ART83', [], ['aggregators']],
])('deleting %s beside %o reloads the figures, the alerts and %o', (id, others, more) => {
  facade.loadAggregatedAccounts();
  request('/aggregatedAccounts').flush({ items: [id, ...others].map((id) => ({ id, products: [] })) });
  facade.deleteAggregatedAccount({ id, totalValue: 0, products: [] });
  request(`/aggregatedAccounts/${encodeURIComponent(id)}`).flush(null);
  expect(openRequests()).toEqual(['aggregatedAccountsAlerts', ...more, 'investments', 'products']);
});

it.each<[string, 'deleteAggregatedAccount' | 'putAdditionalProduct' | 'postAggregatorsTokens', () => void]>([
  [
    'deletion',
    'deleteAggregatedAccount',
    () => facade.deleteAggregatedAccount({ id: 'a', totalValue: 0, products: [] }),
  ],
  ['enrolment', 'putAdditionalProduct', () => facade.updateAggregatorStatus('brqaggregation', 'initiated')],
  ['code', 'postAggregatorsTokens', () => facade.sendAggregationPartnerTemporaryToken('a')],
])('takes a %s that is answered in plain text for a success', (_, write, start) => {
  // Angular reports a body that it cannot parse as an error, even with status 200.
  const unreadable = throwError(() => new HttpErrorResponse({ status: 200 }));
  vi.spyOn(TestBed.inject(DistributionService), write).mockReturnValue(unreadable);
  start();
  expect(openRequests()).toContain('products');
});

// The network error leaves the outcome of the enrolment unknown, so the sources are asked for
// again. The 404 says that the account is gone, which counts as a successful deletion.
it('looks for what a lost answer hides: an enrolment, or an account that is already deleted', async () => {
  const account = { id: 'a', totalValue: 0, products: [] };
  facade.loadAggregatedAccounts();
  request('/aggregatedAccounts').flush({ items: [account] });
  facade.updateAggregatorStatus('brqaggregation', 'initiated');
  request('/brqaggregation').error(new ProgressEvent('error'));
  expect(openRequests()).toContain('aggregators');
  facade.deleteAggregatedAccount(account);
  request('/aggregatedAccounts/a').flush(null, { status: 404, statusText: 'Not found' });
  expect(await firstValueFrom(facade.aggregatedExternalAccounts$)).toEqual([]);
});

// The first load puts the account in the state, the second is still open when the deletion
// succeeds. That success has to cancel it, or its answer would restore the account.
it('does not bring back an account that was deleted while the list was loading', async () => {
  const account = { id: 'a', totalValue: 0, products: [] };
  facade.loadAggregatedAccounts();
  request('/aggregatedAccounts').flush({ items: [account] });
  facade.loadAggregatedAccounts();
  const late = request('/aggregatedAccounts');
  facade.deleteAggregatedAccount(account);
  request('/aggregatedAccounts/a').flush(null);
  expect([late.cancelled, await firstValueFrom(facade.aggregatedExternalAccounts$)]).toEqual([true, []]);
});

describe('the exchange with the provider', () => {
  let exchange: ProviderExchange;
  const load = (url: string) => browser.page.loadStart$.next({ url });

  // The order matters: the exchange must be listening before `addAggregatedAccount`, as actions
  // are not replayed, and the sources supply the provider's address.
  beforeEach(() => {
    exchange = TestBed.inject(ProviderExchange);
    exchange.answerRequests().subscribe();
    facade.loadAggregators();
    request('/aggregators').flush(SOURCES);
    facade.addAggregatedAccount();
  });

  // Reading the address turns `a%2520b` into `a%20b`, and the token's own decoding gives `a b`.
  // `a%25z` becomes `a%z`, which cannot be decoded further and is posted as it is.
  it.each([
    ['a%2520b', 'a b'],
    ['a%25z', 'a%z'],
  ])('posts the code %s once, as "%s", and waits for the sources', (code, token) => {
    // Has a code, but names the application only in its query, so it must not end the exchange.
    load(`https://provider.example/?code=step&redirect_uri=${location.origin}/`);
    expect(browser.page.isClosed).toBe(false);
    load(`${location.origin}/?code=${code}`);
    // The same address starts loading twice, yet `request` below accepts a single post.
    load(`${location.origin}/?code=${code}`);
    const post = request('/budgetInsight/tokens');
    expect(post.request.body).toEqual({ token });
    post.flush(null);
    // Success closes the page at once, but the exchange stays busy until the reloaded sources
    // arrive.
    expect([browser.page.isClosed, exchange.isBusy()]).toEqual([true, true]);
    request('/aggregators').flush(SOURCES);
    expect(exchange.isBusy()).toBe(false);
  });

  // A refusal ends the exchange without a reload, since no enrolment has changed.
  it('ends when the token is refused', () => {
    load(`${location.origin}/?code=a`);
    request('/tokens').flush(null, FAILURE);
    expect([exchange.isBusy(), openRequests()]).toEqual([false, []]);
  });

  it('ends when the employee closes the browser', () => {
    expect(exchange.isBusy()).toBe(true);
    browser.page.close();
    expect(exchange.isBusy()).toBe(false);
  });

  // The one page is the provider's, opened in the setup.
  it.each(['', 'data:text/html;base64,AA', 'tel:1'])('opens nothing at "%s"', (url) => {
    facade.openUrl(url, '_blank');
    expect(browser.pages).toHaveLength(1);
  });
});
