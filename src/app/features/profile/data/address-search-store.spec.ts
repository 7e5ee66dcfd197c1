/*
 * Checks the queries that the address search sends, the cancelling of outdated street searches and
 * the state left by a failed one, all against a fake HTTP backend.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { AddressSearchStore } from './address-search-store';

/**
 * The empty `street` and the absent `housenumber` are both expected as null in the last test.
 */
const ANSWER = {
  features: [{ properties: { name: 'Le Bourg', postcode: '44000', city: 'Nantes', street: '' } }],
};

let store: AddressSearchStore;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  store = TestBed.inject(AddressSearchStore);
});

/**
 * `expectOne` fails unless exactly one request is open, and takes the match off the open list. A
 * call right after each load therefore finds the newest request.
 */
const search = () => TestBed.inject(HttpTestingController).expectOne(() => true);

// The reserved characters show that the text is encoded: a raw `&` in `A&B` would start another
// parameter, and a raw `#` would cut the query short.
it.each<[string, () => void]>([
  ['?q=&autocomplete=1', () => store.loadStreets('')],
  [
    '?q=12+rue+A%26B&postcode=44%23&autocomplete=1',
    () => store.loadStreetsForPostalCode('12 rue A&B', '44#'),
  ],
  ['?q=Saint-%C3%89&type=municipality&autocomplete=1', () => store.loadCities('Saint-É')],
])('asks for %s', (query, load) => {
  load();
  expect(search().request.urlWithParams.split('search/')[1]).toBe(query);
});

it('cancels a street search for a newer one, and for a reset', () => {
  store.loadStreets('r');
  const older = search();
  store.loadStreets('ru');
  const newer = search();
  expect([older.cancelled, newer.cancelled]).toEqual([true, false]);
  store.resetDatas();
  expect(newer.cancelled).toBe(true);
});

it('keeps the last list when a search fails', () => {
  store.loadStreets('bourg');
  search().flush(ANSWER);
  store.loadStreets('bourge');
  search().flush(null, { status: 503, statusText: 'Down' });
  expect(store.state).toMatchObject({
    streets: [{ name: 'Le Bourg', street: null, housenumber: null }],
    streetsLoaded: false,
    streetsLoadingError: true,
  });
});
