/*
 * Drives the two saving effects through the store against a fake HTTP backend, so that effects,
 * builders and reducer are checked together. A test dispatches a load action, answers the waiting
 * requests by hand and then reads the feature state. The store and the backend are fetched anew
 * before each test. Answers must be given in the order of the requests, since a later page is
 * asked for only once the page before it has been answered.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, ofType } from '@ngrx/effects';
import type { Store } from '@ngrx/store';
import { EventBus } from '@core/events/event-bus';
import type { InvestmentRecord } from '@core/models/saving';
import { injectStore } from '@core/store/inject-store';
import { provideTestApp } from '@core/testing/test-app';
import { euros, productRecord, productsOf } from '../../testing/records';
import { SavingEffects } from './saving-effects';
import {
  SavingApiActions,
  savingFeature,
  SavingInvestmentsActions,
  SavingProductsActions,
} from './saving-slice';

const FAILURE = { status: 500, statusText: 'Failure' };

let store: Store;
let http: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  // Runs in an injection context, which a hook lacks by itself, and only after the module is
  // configured.
  store = TestBed.runInInjectionContext(() => injectStore(savingFeature, SavingEffects));
  http = TestBed.inject(HttpTestingController);
});
// Fails a test that leaves a request unexpected. `expectOne` takes its match off the list, so the
// cancelled request of the first test does not count here.
afterEach(() => http.verify());

/**
 * Throws unless exactly one open request matches. The part may come from the query string, and it
 * is a plain substring: `pageNumber=1` would also fit page 10.
 */
const request = (part: string) => http.expectOne(({ urlWithParams }) => urlWithParams.includes(part));
const state = () => store.selectSignal(savingFeature.selectSavingState)();

it.each([
  ['/products', SavingProductsActions.load({ includeGainsOrLosses: true, includeExternalAccounts: true })],
  ['/investments', SavingInvestmentsActions.load({ includeExternalAccounts: true })],
])('drops the answer of %s to an earlier load', (end, load) => {
  store.dispatch(load);
  const early = request(end);
  // The first request is already off the list, so the next `expectOne` finds the second alone,
  // which proves that the effect asked again.
  store.dispatch(load);
  request(end);
  expect(early.cancelled).toBe(true);
});

it('reports a failed products load, and builds the outside donuts from the next', () => {
  const unavailable = vi.fn();
  TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(unavailable);
  const load = SavingProductsActions.load({ includeGainsOrLosses: true, includeExternalAccounts: true });
  store.dispatch(load);
  // The error must end only this one call: the second `load` below gets its request just because
  // the effect is still listening.
  request('/products').flush(null, FAILURE);
  expect(unavailable).toHaveBeenCalledOnce();

  // A plan held outside the keeper; manager and company vary on their own, because the manager
  // donut splits a slice by company.
  const outside = (code: string, value: number, manager: string, companyLabel: string) =>
    productRecord(code, value, {
      internalAccount: false,
      companyLabel,
      accountManagerCompany: { code: manager, label: manager },
    });
  store.dispatch(load);
  request('/products').flush(
    productsOf(
      productRecord('PEI', 100, { date: '2026-03-09' }),
      outside('PER', 1, 'Z', 'One'),
      outside('NEW', 2, 'Z', 'Two'),
      outside('PEE', 4, 'A', 'One'),
      outside('PEE', 8, 'A', 'One'),
    ),
  );
  // Outside plans add up to 1 + 2 + 4 + 8 = 15, and with the 100 inside to 115. The two PEE plans
  // merge into 12. Manager A has one company and stays simple, while Z has two and gets details.
  // Slices come out by label, not in the order of the answer.
  expect(state()).toMatchObject({
    savingDetail: {
      total: 115,
      internalAmount: 100,
      externalAmount: 15,
      hasExternalProducts: true,
      families: [{ family: 'PEE', displayableProductCodes: ['PEI'] }],
    },
    externalSavingByProductDonut: [
      { label: 'NEW', value: 2 },
      { label: 'PEE', value: 12 },
      { label: 'PER', value: 1 },
    ],
    externalSavingByAccountManagerDonut: [
      { label: 'A', type: 'simple', value: 12 },
      { label: 'Z', type: 'detailed', details: [{ label: 'One' }, { label: 'Two' }] },
    ],
  });
});

describe('outside investments', () => {
  const holding = (
    option: Partial<InvestmentRecord['investmentOption']>,
    fields: Partial<InvestmentRecord> = {},
  ): InvestmentRecord => ({
    dataSource: { code: 'BI_WEALTH' },
    product: { id: 'p', displayableCode: 'PEE', displayableLabel: 'Plan', family: { code: 'PEE' } },
    companyLabel: 'Company',
    accountManagerCompany: { code: 'OTHER', label: 'Bank' },
    investmentOption: { id: 'o', label: 'Fund', ...option },
    amounts: { total: euros(10) },
    ...fields,
  });
  // Answers the given pages in turn and returns what the state holds then. With fewer pages than
  // `totalPages`, and no empty one, the load is still waiting on return.
  const load = (totalPages: number, ...pages: InvestmentRecord[][]) => {
    store.dispatch(SavingInvestmentsActions.load({ includeExternalAccounts: true }));
    pages.forEach((items, index) =>
      request(`pageNumber=${index + 1}`).flush({ items, page: { pageNumber: index + 1, totalPages } }),
    );
    return state().externalProductsInvestments;
  };

  it('are joined from all pages up to the first empty one, without the keeper’s own', () => {
    // Page 3 is empty, so page 4 of 4 is never requested, or `verify` would fail. The KVO holding
    // is dropped, which leaves 10 + 10 = 20.
    expect(
      load(4, [holding({})], [holding({}), holding({}, { dataSource: { code: 'KVO' } })], []),
    ).toMatchObject([
      {
        label: 'PEE - Plan',
        amounts: { total: 20, gainsOrLosses: undefined },
        companiesInvestments: [{ associatedAccountId: 'OTHER-Company-BI_WEALTH' }],
      },
    ]);
  });

  it('announce a failure, and load again after it', () => {
    const failed = vi.fn();
    TestBed.inject(Actions).pipe(ofType(SavingApiActions.investmentsLoadFails)).subscribe(failed);
    // Two pages are announced and one is answered, so page 2 stays open for the failure.
    load(2, [holding({})]);
    request('pageNumber=2').flush(null, FAILURE);
    expect(failed).toHaveBeenCalledOnce();
    expect(load(1, [holding({})])).toHaveLength(1);
  });

  it('leave shares that are being acquired out of the sums', () => {
    // The whole 30 is locked in until the date, whereas the other holding has its whole 5
    // available.
    const lockedIn = { ...euros(30), availability: { type: 'ACQUISITION_IN_PROGRESS', date: '2028-01-01' } };
    const shares = [
      { total: euros(30), lockedIn },
      { total: euros(5), available: euros(5) },
    ].map((amounts) => holding({ type: 'SHARE' }, { amounts }));
    expect(load(1, shares)[0]?.companiesInvestments).toMatchObject([
      {
        funds: [],
        globalAmounts: { total: 5, available: 5 },
        shareholdings: {
          acquired: [{ totalAmount: 5 }],
          acquisitionInProgress: [{ totalAmount: 30, availabilityDate: '2028-01-01' }],
        },
      },
    ]);
  });

  // Each pair is an option and the fund line expected from it: accents go, an unknown class
  // becomes AUTRE and keeps its name aside, risk 7 passes but 8 does not, and a period of 0 still
  // shows its label. The performance year is counted back from today, so the case does not age.
  it.each<[Partial<InvestmentRecord['investmentOption']>, object]>([
    [
      { assetClass: 'MONÉTAIRE', levelOfRisk: 7 },
      { assetsClass: 'MONETAIRE', otherAssetsClass: undefined, levelOfRisk: 7 },
    ],
    [
      { assetClass: 'Forests', levelOfRisk: 8 },
      { assetsClass: 'AUTRE', otherAssetsClass: 'Forests', levelOfRisk: undefined },
    ],
    [
      { minimumInvestmentPeriod: { value: 0, unit: 'YEAR', label: 'Long' } },
      { minimumInvestmentPeriodLabel: 'Long' },
    ],
    [
      { percentagePerformances: [{ since: `${new Date().getFullYear() - 3}-06-01`, value: 4 }] },
      { performances: { percentagePerformance1year: undefined, percentagePerformance3years: 4 } },
    ],
  ])('describe the fund %j', (option, line) => {
    expect(load(1, [holding(option)])[0]?.companiesInvestments[0]?.funds).toMatchObject([line]);
  });
});
