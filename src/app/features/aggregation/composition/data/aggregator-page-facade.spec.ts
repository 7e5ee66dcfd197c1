/*
 * Tests the facade together with the real store behind it, with only the HTTP answers played by
 * hand. A test subscribes to a load through record, answers the open requests in the order the
 * code sends them, and then compares what the streams gave with the error events gathered in
 * notices. The order of the answers matters, since some requests are sent only after an earlier
 * one has been answered.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatorPageFacade } from './aggregator-page-facade';

const FAILURE = { status: 500, statusText: 'Failure' };
const euros = (value: number) => ({ value, currencyCode: 'EUR' });
const SAVINGS = {
  items: [
    {
      code: 'PEE',
      displayableCode: 'PEE',
      displayableLabel: 'Plan',
      family: 'PEE',
      source: 'BI',
      amounts: { total: euros(10) },
    },
  ],
  additionalInformation: { amounts: { total: euros(10) } },
};
/**
 * The one answer with a provider that is still to be enrolled. The cases below compare with this
 * very object, so it must stay a shared constant.
 */
const SOURCES = { items: [{ id: 'budgetInsight', enrolled: false }] };

let facade: AggregatorPageFacade;
let http: HttpTestingController;
let notices: string[];
// The store starts without a composition in each test, which matters because the error event
// depends on whether one is held.
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  facade = TestBed.inject(AggregatorPageFacade);
  http = TestBed.inject(HttpTestingController);
  notices = [];
  for (const event of ['ERROR_DATA_UNAVAILABLE_EVENT', 'ERROR_POPUP_EVENT'] as const)
    TestBed.inject(EventBus)
      .of(event)
      .subscribe(() => notices.push(event));
});

/**
 * Fails unless exactly one open request has this ending, and takes that request out of the open
 * ones, so a second call needs a second request.
 */
const request = (end: string) => http.expectOne(({ url }) => url.endsWith(end));

/** What a stream has given so far; a failure is its last entry. */
function record<T>(stream: Observable<T>): (T | 'failed')[] {
  // The array is returned at once and filled later, so a test can look at it again after each
  // answer. Completion leaves no entry: an empty array means that nothing has been given yet.
  const values: (T | 'failed')[] = [];
  stream.subscribe({ next: (value) => values.push(value), error: () => values.push('failed') });
  return values;
}

// The total is there after the first answer, because the savings patch the state on their own. The
// composition and the result of the load wait for the managers as well.
it('shows the composition once savings and managers have answered', () => {
  const compositions = record(facade.aggregatedAssetsCompositionByProductFamily$);
  const totals = record(facade.totalAmount$);
  const done = record(facade.loadAggregatedSavingComposition());
  request('/aggregatedSavings').flush(SAVINGS);
  expect([totals, compositions.length, done]).toEqual([[10], 0, []]);
  request('/accountManagers').flush({ items: [] });
  expect([compositions.length, done, notices]).toEqual([1, [true], []]);
});

/**
 * Runs one whole load with managers that answer an empty list. Called first in a test, it leaves a
 * composition in the state for the next load to keep.
 */
const load = (savings: unknown = SAVINGS) => {
  const done = record(facade.loadAggregatedSavingComposition());
  request('/aggregatedSavings').flush(savings as object);
  request('/accountManagers').flush({ items: [] });
  return done;
};

it.each(['/aggregatedSavings', '/accountManagers'])(
  'a failure of %s goes back, unless a former composition can stay',
  (failing) => {
    // When one request fails, the joined load drops the other. Matching everything takes that
    // dropped request out of the controller too; left there, it would make the next lookup of the
    // same address find two.
    const fail = () => {
      const done = record(facade.loadAggregatedSavingComposition());
      request(failing).flush(null, FAILURE);
      // The other one is cancelled.
      http.match(() => true);
      return done;
    };
    // The first failure meets an empty state and sends the event. After a good load the same
    // failure still reaches the caller, but the count of notices stays at 1.
    expect([fail(), notices]).toEqual([['failed'], ['ERROR_DATA_UNAVAILABLE_EVENT']]);
    load();
    expect([fail(), notices.length]).toEqual([['failed'], 1]);
    expect(record(facade.aggregatedAssetsCompositionByProductFamily$).at(-1)).toMatchObject({
      generalProducts: [{ code: 'PEE' }],
    });
  },
);

// None of the three answers has items, so they take the same path in the store. The load still
// gives true, as an empty answer is not a failure, and the total of 10 from the good load stays.
it.each([null, {}, 'rubbish'])('savings answered as %o go back, or keep what there is', (answer) => {
  expect([load(answer), notices]).toEqual([[true], ['ERROR_DATA_UNAVAILABLE_EVENT']]);
  load();
  expect([load(answer), notices.length]).toEqual([[true], 1]);
  expect(record(facade.totalAmount$)).toEqual([10]);
  expect(record(facade.aggregatedAssetsCompositionByProductFamily$)).toHaveLength(1);
});

// The alerts are the load without a notice of its own, so the failure shows up only in the stream.
it('a failed load of the alerts gives no notice', () => {
  const done = record(facade.loadAggregatedSavingAccountsAlerts());
  request('/aggregatedAccountsAlerts').flush(null, FAILURE);
  expect([done, notices]).toEqual([['failed'], []]);
});

// The managers go in as OTHER, EMPLOYEE_SAVING, BANK. Two groups come out, EMPLOYEE_SAVING first,
// and BANK gets none. The second round answers an empty list, which takes the former dialog away.
it('lists the managers by type, in the order of the dialog', () => {
  const managers = ['OTHER', 'EMPLOYEE_SAVING', 'BANK'].map((type) => ({
    type,
    company: { id: '', label: type },
  }));
  const labels = [managers, []].map((items) => {
    facade.loadAccountManagers().subscribe();
    request('/accountManagers').flush({ items });
    return facade.getAccountManagersDialog()?.datas.items.map(({ items: [first] }) => first?.company?.label);
  });
  expect(labels).toEqual([['EMPLOYEE_SAVING', 'OTHER'], undefined]);
});

describe('the sources', () => {
  it.each([
    [{ items: [] }, true],
    [SOURCES, false],
    [{ items: [{ id: 'budgetInsight', enrolled: true }] }, true],
  ])('%o: enrolled %s, without a post', (answer, expected) => {
    // The code is held back only for the provider that is not enrolled. The other two cases do
    // pass one, and still nothing is posted; a post would stay unanswered here and leave done
    // empty.
    const done = record(facade.loadAggregators(answer === SOURCES ? undefined : 'code'));
    request('/aggregators').flush(answer);
    expect([done, notices]).toEqual([[expected], []]);
  });

  // The code is decoded once: %25 becomes %, so a%2520b is sent as a%20b. The empty answers for
  // managers and alerts do not stop the chain.
  it('post a code to a provider that is not enrolled, then load the rest', () => {
    const done = record(facade.loadAggregatedSavingDetailInitialData('a%2520b'));
    request('/aggregators').flush(SOURCES);
    const post = request('/budgetInsight/tokens');
    expect(post.request.body).toEqual({ token: 'a%20b' });
    post.flush(null);
    request('/aggregatedSavings').flush(SAVINGS);
    request('/accountManagers').flush(null);
    request('/aggregatedAccountsAlerts').flush(null);
    expect([done, notices]).toEqual([[true], []]);
  });

  // Only the popup event is expected: the post comes after the load of the sources, so its failure
  // does not pass through the notice of that load.
  it('a refused code gives a notice', () => {
    const done = record(facade.loadAggregators('code'));
    request('/aggregators').flush(SOURCES);
    request('/tokens').flush(null, FAILURE);
    expect([done, notices]).toEqual([['failed'], ['ERROR_POPUP_EVENT']]);
  });
});
