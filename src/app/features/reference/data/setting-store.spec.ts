/*
 * Tests the store and its facade against a fake HTTP backend: retry after a failure, sorting,
 * answers that overtake each other, fallback labels and a cleared cache. A test subscribes to a
 * load, answers the request by the end of its URL and then reads the state or what a stream gave.
 * Both objects come from the same injector, so the facade sees what the store loads.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { SettingFacade } from './setting-facade';
import { SettingStore } from './setting-store';

/**
 * One code has a text and the rest have none, which lets a test see both the app's label and the
 * API's.
 */
const TEXTS = { component: { 'customer-information': { PROFESSION: { FARMER: 'Farmer' } } } };

let facade: SettingFacade;
let store: SettingStore;
let http: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [TEXTS], employeeId: '12-3' })] });
  facade = TestBed.inject(SettingFacade);
  store = TestBed.inject(SettingStore);
  http = TestBed.inject(HttpTestingController);
});
// Fails a test that leaves a request unanswered, so a load that should send nothing is checked
// here too.
afterEach(() => http.verify());

/**
 * Fails unless exactly one open request matches, so a duplicate request shows up as well.
 */
const call = (end: string) => http.expectOne(({ urlWithParams }) => urlWithParams.endsWith(end));

it('asks for the countries until it has them, and holds them in alphabetical order', () => {
  const lists: string[][] = [];
  facade.countries$.subscribe((countries) => lists.push(countries.map(({ label }) => label)));
  // The load passes its failure on; without this handler RxJS would report it as an unhandled
  // error.
  facade.loadCountries().subscribe({ error: () => undefined });
  call('/countries').flush(null, { status: 500, statusText: 'Failed' });
  expect(facade.getCountryFromId('France')).toBeNull();

  facade.loadCountries().subscribe();
  call('/countries').flush({
    items: ['France', 'États-Unis', 'Espagne'].map((label) => ({ id: label, label })),
  });
  // Has no answer to flush: the countries are held, so no request goes out, and the stream gives
  // no second list.
  facade.loadCountries().subscribe();
  expect(lists).toEqual([['Espagne', 'États-Unis', 'France']]);
  expect(facade.getCountryFromId('France')?.bankSetting).toEqual({
    euroMandatory: false,
    accountFormats: [],
  });
});

it('keeps the cities of the department asked for last, whichever answers last', () => {
  store.loadFrenchCitiesForDepartment('44', '2001-02-27').subscribe();
  store.loadFrenchCitiesForDepartment('69').subscribe();
  // The later request is answered first. The answer for 44 then comes in late and must not replace
  // Lyon with Nantes.
  call('/69/cities').flush({ items: [{ id: '69123', label: 'Lyon' }] });
  call('/44/cities?date=2001-02-27').flush({ items: [{ id: '44109', label: 'Nantes' }] });
  expect(store.state.departmentCities).toEqual([{ name: 'Lyon', inseeCode: '69123' }]);
});

it('labels answers with its own texts or else the API’s, and keeps them for readers of a cleared cache', () => {
  const read = vi.fn();
  facade.customerKnowledgeRepositories$.subscribe(read);
  facade.loadCustomerKnowledgeRepositories().subscribe();
  call('/kycValues').flush({
    items: [
      {
        type: 'PROFESSION',
        values: [
          { code: 'FARMER', label: 'Agriculteur' },
          { code: 'NEW', label: 'Autre' },
        ],
      },
      { type: 'PAYMENT_ORIGIN', values: [{ code: 'NEW', label: '<i>Gift' }] },
    ],
  });
  // The expectation below lists a single call, so it also proves that the null set here does not
  // reach the reader.
  store.clearCache();
  expect(read.mock.calls).toMatchObject([
    [
      {
        professionList: [{ translatedLabel: 'Farmer' }, { translatedLabel: 'Autre' }],
        paymentOrigin: [{ description: '<strong>&lt;i&gt;Gift</strong>' }],
        overallWealth: [],
      },
    ],
  ]);
});

it('offers separate sides only for a document of two files, and no label for an unknown one', () => {
  store.loadCountryIdentityDocuments('001').subscribe();
  call('/001/identityDocuments').flush({
    items: [
      { type: 'NATIONAL_IDENTITY_CARD', defaultNumberOfFiles: 2 },
      { type: 'LIBRARY_CARD', defaultNumberOfFiles: 1 },
    ],
  });
  expect(store.state.selectedCountryIdentityDocuments).toMatchObject([
    { uploadOptions: { allowRectoVersoUploadSeparately: true } },
    { label: '', uploadOptions: { allowRectoVersoUploadSeparately: false } },
  ]);
});
