/*
 * Sends JSON answers through the real interceptor chain with a test backend and compares what the
 * subscriber receives. The cases cover nulls in lists and nested objects, the kept `value`, and a
 * body that is itself null.
 */
import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { dropNulls } from './drop-nulls';

it.each([
  [{ items: [{ id: 1, lines: null }, null] }, { items: [{ id: 1 }] }],
  [{ gain: { value: null, currencyCode: null } }, { gain: { value: null } }],
  [null, null],
])('%j reads as %j', (sent, read) => {
  TestBed.configureTestingModule({
    providers: [provideHttpClient(withInterceptors([dropNulls])), provideHttpClientTesting()],
  });
  const answer = vi.fn();
  TestBed.inject(HttpClient).get('/records').subscribe(answer);
  TestBed.inject(HttpTestingController).expectOne('/records').flush(sent);
  // Comparing all calls also proves that the answer arrives once.
  expect(answer.mock.calls).toEqual([[read]]);
});
