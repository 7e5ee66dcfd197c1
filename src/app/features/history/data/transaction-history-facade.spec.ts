/*
 * Drives the facade from the request to the filtered lists, with the server's answers supplied
 * through `HttpTestingController`. `load` starts a request and returns it open, so that a test
 * decides when and in which order answers arrive. Filters are pushed straight into the facade's
 * subjects, and results are read as the first value of its streams.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { provideTestApp } from '@core/testing/test-app';
import { firstValueFrom } from 'rxjs';
import { amountsOf, recordOf } from '../testing/records';
import { TransactionHistoryFacade } from './transaction-history-facade';

/**
 * "gift" yields two cards with one id, 70 for the payment and 30 for the donation. "dividend" has
 * no amounts and is still listed, while "nothing" has an amount of 0 and is not.
 */
const ITEMS = [
  recordOf({ id: 'gift', amounts: amountsOf(100), donation: { amount: { value: 30 }, charityLabel: 'C' } }),
  recordOf({ id: 'dividend', type: 'DIVIDENDS', date: '2023-07-02' }),
  recordOf({ id: 'card', type: 'CREDIT_CARD_INVESTMENT', finished: false }),
  recordOf({ id: 'nothing', type: 'INCOMES', date: '2021-01-01', amounts: amountsOf(0) }),
];

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] }));
afterEach(() => vi.useRealTimers());

const facade = () => TestBed.inject(TransactionHistoryFacade);
function load() {
  facade().loadTransactions();
  // `expectOne` fails unless exactly one open request matches, and takes it off the open ones, so
  // `load` can be called several times in a row.
  return TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('/12-3/transactions'));
}

it('asks for the last five years, up to today in Paris', () => {
  // 23:30 UTC on 14 March is already 00:30 on the 15th in Paris, so a date taken in UTC would
  // fail. Only `Date` is faked; real timers keep running.
  vi.useFakeTimers({ now: new Date('2024-03-14T23:30:00Z'), toFake: ['Date'] });
  expect(load().request.urlWithParams).toMatch(/\?fromDate=2019-03-15&toDate=2024-03-15&status=$/);
});

// The card payment is found under `INVESTMENT_DEMANDS` through its `filterType`. A year of NaN
// filters nothing, and 2021 holds only the record with an amount of 0, hence the empty list.
it.each([
  [{}, '2024: gift gift card, 2023: dividend', ['INVESTMENT_DEMANDS', 'DIVIDENDS']],
  [{ type: 'INVESTMENT_DEMANDS' as const }, '2024: gift gift card', ['INVESTMENT_DEMANDS']],
  [{ year: 2023 }, '2023: dividend', ['DIVIDENDS']],
  [{ year: NaN, finished: false }, '2024: card', ['INVESTMENT_DEMANDS']],
  [{ year: 2021 }, '', []],
])(
  'lists with the filters %j',
  async (filters: { type?: 'INVESTMENT_DEMANDS'; year?: number; finished?: boolean }, listed, types) => {
    load().flush({ items: ITEMS });
    facade().transactionType$.next(filters.type);
    facade().transactionYear$.next(filters.year);
    facade().transactionFinished$.next(filters.finished);

    const groups = [...(await firstValueFrom(facade().filteredTransactionsByYearWithAmount$))];
    expect(groups.map(([year, cards]) => `${year}: ${cards.map(({ id }) => id).join(' ')}`).join(', ')).toBe(
      listed,
    );
    expect(await firstValueFrom(facade().transactionTypesWithAmount$)).toEqual(types);
  },
);

it('shows what is unfinished once, and keeps a filter of the employee', () => {
  const { transactionFinished$: finished$ } = facade();
  const opened = (): unknown => {
    facade().startList();
    return finished$.value;
  };
  facade().showUnfinishedOnce();
  // The first opening still shows the unfinished ones, the second resets the filter to null. A
  // false set afterwards is the employee's own and survives both openings.
  expect([opened(), opened()]).toEqual([false, null]);
  finished$.next(false);
  expect([opened(), opened()]).toEqual([false, false]);
});

it('keeps the list after a failure and after an older answer, and empties it for an answer without items', async () => {
  // Numbered 1 to 4 in this order. Answer 2 is stored first, so answer 1 is dropped; request 3
  // fails and changes nothing; answer 4 has no items and empties the list.
  const [slow, fast, failing, empty] = [load(), load(), load(), load()];
  fast.flush({ items: ITEMS });
  slow.flush({ items: [] });
  failing.flush('', { status: 500, statusText: 'Error' });
  expect(await firstValueFrom(facade().transactions$)).toEqual(ITEMS);
  empty.flush({});
  expect(await firstValueFrom(facade().transactions$)).toEqual([]);
});

it('takes the pre-filter from the session once', () => {
  // Has to precede the first `facade()` call, since the store reads the flag in its constructor.
  StorageHelper.setBooleanSessionStorage(StorageKey.INIT_TRANSACTIONS_FROM_INVESTMENT, true);
  expect(facade().isInitFromInvestment()).toBe(true);
  expect(StorageHelper.getSessionStorage(StorageKey.INIT_TRANSACTIONS_FROM_INVESTMENT)).toBe('false');
});
