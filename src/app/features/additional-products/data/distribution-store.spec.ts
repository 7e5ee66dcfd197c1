/*
 * Checks the caching of the store against a mocked backend, in one sequence where every step
 * relies on the state left by the earlier ones.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { DistributionStore } from './distribution-store';

it('loads the list once, also after a product fetched alone, and keeps that product', () => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7' }) });
  const store = TestBed.inject(DistributionStore);
  const http = TestBed.inject(HttpTestingController);
  // Throws unless exactly one open request matches, so it also proves that a request was sent.
  const asked = (end: string) => http.expectOne(({ url }) => url.endsWith(end));
  const donation = { id: 'donlumo', status: 'notStarted' };
  const items = [
    { id: 'roboadvisor', status: 'notStarted' },
    { id: 'brqaggregation', status: 'initiated' },
  ];

  store.loadAdditionalProduct('donlumo').subscribe();
  asked('/donlumo').flush(donation);
  // This failure must not count as loaded, or the next call would send nothing and its expectation
  // would throw.
  store.loadAdditionalProducts().subscribe({ error: () => undefined });
  asked('/additionalProducts').flush(null, { status: 500, statusText: 'Down' });
  store.loadAdditionalProducts().subscribe();
  asked('/additionalProducts').flush({ items });
  // Both answers must come from memory: a request sent here would stay open and make verify fail.
  store.loadAdditionalProducts().subscribe();
  store.loadAdditionalProduct('donlumo').subscribe();

  http.verify();
  expect(store.state).toEqual({
    additionalProducts: [...items, donation],
    hasAggregatedSaving: true,
    hasRoboadvisor: true,
  });
});
