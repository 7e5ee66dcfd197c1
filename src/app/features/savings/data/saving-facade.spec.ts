/*
 * Exercises `SavingFacade` together with its stores against a fake HTTP backend. `record`
 * subscribes to a stream and returns a list that keeps growing, while `request` picks the one open
 * call to answer. Since an answer arrives only when it is flushed, a test can reverse the order of
 * two answers or look at the state between call and answer.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { ArchivedProduct, BcaPeriodRecord } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import {
  blockedAccount,
  compartment,
  euros,
  fund,
  plan,
  productRecord,
  productsOf,
  voluntary,
} from '../testing/records';
import { SavingFacade } from './saving-facade';

const FAILURE = { status: 500, statusText: 'Failure' };
/**
 * The amount of 10 is the held total that a products answer is later compared with.
 */
const SAVINGS = { items: [plan('PEE', [fund(1, 10)])], additionalInformation: { amount: euros(10) } };

let facade: SavingFacade;
let http: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  facade = TestBed.inject(SavingFacade);
  http = TestBed.inject(HttpTestingController);
});
// Fails a test that sent a request nobody matched, so a needless reload shows up even where no
// line asserts it.
afterEach(() => http.verify());

/**
 * Throws unless exactly one open request matches. The query is searched too, for parts such as
 * `includeExternalAccounts=true`.
 */
const request = (part: string) => http.expectOne(({ urlWithParams }) => urlWithParams.includes(part));
/**
 * The list is live: values that arrive after the return are still pushed into it. An error is
 * noted as 'failed'; a completion leaves no trace.
 */
function record<T>(stream: Observable<T>): (T | 'failed')[] {
  const values: (T | 'failed')[] = [];
  stream.subscribe({ next: (value) => values.push(value), error: () => values.push('failed') });
  return values;
}
/**
 * Usable only while nothing is held or the held saving is outdated; otherwise no request goes out
 * and `request` throws.
 */
function loadSaving(answer: object = SAVINGS): void {
  facade.getSaving(true).subscribe({ error: () => undefined });
  request('/7/savings?gainsOrLosses=true').flush(answer);
}
const changeScheme = () =>
  TestBed.inject(EventBus).publish('WRITE_ENDED', '/saving/v1/employees/7/directedSchemes/3');
function loadBcaDetail(answer: object | null): void {
  facade.getBcaDetail().subscribe();
  request('/bcaDetails').flush(answer);
}

describe('the saving', () => {
  // The last call asks with `false` and sends nothing: the saving loaded with `true` answers it.
  it('is asked again after a failure or an empty answer, then held whatever the flag', () => {
    const first = record(facade.getSaving(true));
    request('/savings').flush(null, FAILURE);
    expect(first).toEqual(['failed']);
    loadSaving({});
    loadSaving();
    expect(record(facade.getSaving(false))).toMatchObject([{ items: [{ id: 'PEE' }] }]);
  });

  // The write alone adds no value to `savings`; the second one comes from the next load, whose
  // request proves that the held saving no longer answered.
  it('stays on screen when a write has outdated it, and is asked for anew by the next reader', () => {
    const savings = record(facade.saving$);
    loadSaving();
    changeScheme();
    expect(savings).toMatchObject([{ items: [{ id: 'PEE' }] }]);
    loadSaving({ items: [plan('PEI', [fund(1, 10)])] });
    expect(savings).toMatchObject([{ items: [{ id: 'PEE' }] }, { items: [{ id: 'PEI' }] }]);
    expect(facade.getComposition().compositions).toMatchObject([{ productCode: 'PEI' }]);
  });

  // Identity is compared, not content, because both compositions are built from the same held
  // saving.
  it('gives new compositions at each request, which forgets the filtered plans', () => {
    loadSaving();
    const [first] = facade.getComposition().compositions;
    facade.setFilteredProducts(first?.products ?? []);
    expect(facade.getFilteredProducts()).toHaveLength(1);
    expect(facade.getComposition().compositions[0]).not.toBe(first);
    expect(facade.getFilteredProducts()).toBeUndefined();
  });

  // The total and company views wait for the interest detail, and `combineLatest` waits for them,
  // so the saving alone emits nothing. The detail then yields a single view, the total, as that
  // tab is selected at the start.
  it('shows the selected tab’s view once the interest detail is there too', () => {
    const views = record(facade.selectedSavingDetail$);
    loadSaving();
    expect(views).toEqual([]);
    loadBcaDetail({});
    facade.setCurrentTab('ENTREPRISE');
    facade.setCurrentTab('RETRAITE');
    expect(views).toMatchObject([{ total: true }, { family: 'PEE' }, null]);
  });

  // The plan's code does not decide. `PERCO_INVESTMENTS` is a compartment here, while the match
  // looks at sub-compartments, so the second collection is empty. An empty result is still
  // emitted: `[[]]` is one emission without plans.
  it('sorts retirement plans into collections by their sub-compartments', () => {
    const collections = [facade.peeCollection$, facade.percoCollection$, facade.percolCollection$].map(
      record,
    );
    loadSaving({
      items: [
        ...SAVINGS.items,
        plan('PERCO', [], {
          compartments: [compartment('PERCO_INVESTMENTS'), voluntary(compartment('ALLOWABLE_PAYMENTS'))],
        }),
      ],
    });
    expect(collections).toMatchObject([[[{ id: 'PEE' }]], [[]], [[{ id: 'PERCO' }]]]);
  });
});

// The external plan's 5 stays out of the comparison: 10 against the held 10 sends nothing, while
// 25.5 against 10 outdates the saving and the next `getSaving()` sends one request.
it.each([
  ['what is held', 10, 0],
  ['another total, since the keeper has booked something', 25.5, 1],
])('is loaded again when the products come with %s', (_, total, requests) => {
  loadSaving();
  facade.initializeProducts().subscribe();
  request('/products').flush(
    productsOf(productRecord('PEE', total), productRecord('X', 5, { internalAccount: false })),
  );
  record(facade.getSaving());
  expect(http.match(({ url }) => url.endsWith('/savings'))).toHaveLength(requests);
});

// `pending` turns true before `failing` has a subscriber, and the failure turns it back to false.
it('gives the card the internal plans and the header all, pending from the call to the end', () => {
  const pending = record(TestBed.inject(ApiProvider).isPending('saving/products'));
  const failing = facade.initializeProducts();
  expect(pending).toEqual([false, true]);
  record(failing);
  request('/products').flush(null, FAILURE);
  expect(pending.at(-1)).toBe(false);

  record(facade.initializeProducts());
  request('includeExternalAccounts=true').flush(
    productsOf(
      productRecord('PEE', 0.1),
      productRecord('PEI', 0.2),
      productRecord('PER', 5, { internalAccount: false }),
    ),
  );
  // A null answer fails the stream and leaves the figures of the answer before in place, which the
  // next lines read.
  const empty = record(facade.initializeProducts());
  request('/products').flush(null);
  expect(empty).toEqual(['failed']);
  // The match is exact, and plain floating point gives 0.1 + 0.2 as 0.30000000000000004, so the
  // sum must come rounded. The external 5 counts only in the 5.3 below.
  expect(record(facade.savingDetailMobile$)).toEqual([
    { amount: 0.3, estimatedGains: 0, netAmount: 0, estimatedTaxes: 0 },
  ]);
  expect(record(facade.savingDetail$)).toMatchObject([{ total: 5.3 }]);
  expect(record(facade.hasAggregatedSaving$)).toEqual([true]);
});

describe('past days', () => {
  const [FIRST, SECOND] = ['2024-01-02', '2024-06-03'];
  // The funds of an archived plan lie directly in `investmentOptions`, so `plan` itself gets none.
  const archived = (code: string, investmentOptions = [fund(1, 10)], fields = {}): ArchivedProduct => ({
    ...plan(code, [], fields),
    investmentOptions,
  });
  const answer = (day: string, items = [archived('PEE')]) => request(day).flush({ items });
  // Gives the pair of day shown and day loading, with `undefined` where there is none.
  const days = () => {
    const { currentDate, pendingDate } = facade.getStateSnapshot();
    return [currentDate, pendingDate].map((date) => date && DateHelper.formatYYYYMMDD(date));
  };

  // RSP's 1 and PEI's blocked 2 make the one composition of 3; PEI holds nothing else and gets
  // none of its own. On the other side stand PERCO and the plan without a family. A day that was
  // never loaded gives an empty list.
  it('are split by family, the blocked accounts together and last', () => {
    facade.loadArchivesSavings(FIRST);
    answer(FIRST, [
      archived('RSP', [fund(1, 1)]),
      archived('PEI', [blockedAccount(2)]),
      archived('PEE'),
      archived('PERCO'),
      archived('X', [], { family: undefined }),
    ]);
    expect(facade.getArchiveCompositionsForDate(FIRST, false)).toMatchObject([
      { productCode: 'PEE', isArchiveSavings: true },
      { productCode: 'RSP', amount: 3 },
    ]);
    expect(facade.getArchiveCompositionsForDate(FIRST, true)).toHaveLength(2);
    expect(facade.getArchiveCompositionsForDate(SECOND, true)).toEqual([]);
  });

  // The late answer for the first day is stored without moving the date. Asking for that day again
  // then shows it at once, without a request.
  it('show the day asked last, and keep the slower answer for later', () => {
    facade.loadArchivesSavings(FIRST);
    facade.loadArchivesSavings(SECOND);
    answer(SECOND);
    answer(FIRST);
    expect(days()).toEqual([SECOND, undefined]);
    facade.loadArchivesSavings(FIRST);
    expect(days()).toEqual([FIRST, undefined]);
  });

  it('do not come back once today was chosen', () => {
    facade.loadArchivesSavings(FIRST);
    facade.setCurrentSavings();
    answer(FIRST);
    expect(days()).toEqual([DateHelper.formatYYYYMMDD(ParisTime.today()), undefined]);
  });

  // The first failure belongs to a day given up for another, so it is dropped and the second day
  // stays pending. A failed day is not stored, hence the new request at the end.
  it('raise a notice only when the day asked last fails, and can be asked again', () => {
    const notices = record(TestBed.inject(EventBus).of('ERROR_POPUP_EVENT'));
    facade.loadArchivesSavings(FIRST);
    facade.loadArchivesSavings(SECOND);
    request(FIRST).flush(null, FAILURE);
    expect([notices.length, days()]).toEqual([0, [undefined, SECOND]]);
    request(SECOND).flush(null, FAILURE);
    expect([notices.length, days()]).toEqual([1, [undefined, undefined]]);
    facade.loadArchivesSavings(SECOND);
    answer(SECOND);
    expect(days()).toEqual([SECOND, undefined]);
  });

  // Two of the three exercises count for 2024-01-02: the one ending that very day is in, the one
  // ending on 2024-12-31 is out. With capitalization the total is 100 + 10 + 1 = 111, with
  // distribution 100 + 1 = 101.
  it('count the interest of the exercises that had ended', () => {
    expect(facade.computeArchiveBcaDetail(FIRST)).toMatchObject({
      bcaAmount: 0,
      totalOfSimpleInterest: 0,
      periods: [],
    });
    const period = (
      start: string,
      end: string,
      interestsTreatment: BcaPeriodRecord['interestsTreatment'],
    ): BcaPeriodRecord => ({
      taxYear: { start, end },
      interestsTreatment,
      initialCapital: euros(100),
      interestsAlreadyCapitalized: euros(10),
      amountOfSimpleInterests: euros(1),
      cutoffDateOfSimpleInterests: '2026-03-09',
    });
    loadBcaDetail({
      periods: [
        period('2022-07-01', '2023-06-30', 'CAPITALIZATION'),
        period('2024-01-01', FIRST, 'DISTRIBUTION'),
        period('2024-01-01', '2024-12-31', 'DISTRIBUTION'),
      ],
    });
    const view = facade.computeArchiveBcaDetail(FIRST);
    expect(view).toMatchObject({
      bcaAmount: 220,
      totalOfSimpleInterest: 2,
      periods: [
        { exerciceDate: '2022/2023', total: 111 },
        { exerciceDate: '2024', total: 101 },
      ],
    });
    // The record's cut-off of 2026-03-09 lies after the day asked, and the view gives the day
    // asked instead.
    expect(DateHelper.formatYYYYMMDD(view.periods[0]?.cutoffDateOfSimpleInterests)).toBe(FIRST);
  });
});

// The first page takes the answer without a request of its own; the second has to load, because an
// answer asked ahead serves once. The fake timers also drive `Date.now()`, on which the time limit
// rests.
it('gives home the products that were asked for ahead of it, once and within moments', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const answer = () => request('/products').flush(productsOf(productRecord('PEE', 10)));
  facade.askForProducts();
  answer();
  expect(record(facade.initializeProducts())).toHaveLength(1);
  const later = record(facade.initializeProducts());
  expect(later).toEqual([]);
  answer();
  expect(later).toHaveLength(1);

  facade.askForProducts();
  answer();
  // Exactly at the limit is already too late, as the store compares with `<`.
  vi.advanceTimersByTime(30_000);
  expect(record(facade.initializeProducts())).toEqual([]);
  answer();
});
