/*
 * Checks how an answer is held, shared, renewed and followed, and which writes outdate which data.
 * The first group fires the outdating signal by hand through a subject and answers each request
 * through the test HTTP backend. The later tests send writes through the interceptor of the test
 * app and listen for the data they outdate, also when the sender has logged out in between.
 */
import { HttpClient } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable, Subject } from 'rxjs';
import { UserProvider } from '../context/user-provider';
import { provideTestApp } from '../testing/test-app';
import { followed, held } from './held';
import { type HeldData, injectOutdated } from './outdated-by-writes';

const FAILURE = { status: 500, statusText: 'Failure' };

/**
 * Subscribes at once and returns a list that goes on filling, so a test can look at it between two
 * answers. A failure and the completion become entries of their own.
 */
function record<T>(stream: Observable<T>): (T | 'failed' | 'end')[] {
  const values: (T | 'failed' | 'end')[] = [];
  stream.subscribe({
    next: (value) => values.push(value),
    error: () => values.push('failed'),
    complete: () => values.push('end'),
  });
  return values;
}

describe('a held answer', () => {
  let http: HttpTestingController;
  let outdated$: Subject<void>;
  let load: (id: number) => Observable<string>;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    http = TestBed.inject(HttpTestingController);
    outdated$ = new Subject();
    const client = TestBed.inject(HttpClient);
    load = held((id: number) => client.get<string>(`/${id}`), outdated$);
  });
  // Fails a test that leaves a request unanswered, which also proves that readers served from the
  // held answer sent none.
  afterEach(() => http.verify());

  it('is shared by all who ask, until it is outdated', () => {
    const readers = [record(load(1)), record(load(2))];
    http.expectOne('/1').flush('old');
    // The second reader asked for 2 but joined the request for 1 that was already on its way. The
    // third came after the completion and got the same value replayed.
    expect([...readers, record(load(3))]).toEqual(Array(3).fill(['old', 'end']));
    outdated$.next();
    const next = record(load(4));
    expect(next).toEqual([]);
    http.expectOne('/4').flush('new');
    expect(next).toEqual(['new', 'end']);
  });

  it('is asked for anew when it became outdated on its way', () => {
    const reader = record(load(1));
    const early = http.expectOne('/1');
    outdated$.next();
    // The signal cancels the running request and sends another for the same reader, who sees only
    // the second answer.
    expect(early.cancelled).toBe(true);
    http.expectOne('/1').flush('new');
    expect(reader).toEqual(['new', 'end']);
  });

  it('is not a failure, which all get who asked, and none later', () => {
    const readers = [record(load(1)), record(load(1))];
    http.expectOne('/1').flush(null, FAILURE);
    expect(readers).toEqual([['failed'], ['failed']]);
    // A failure ends the sharing, so this call sends a new request instead of replaying the error.
    record(load(1));
    http.expectOne('/1').flush('new');
  });

  it('can be followed, also past a renewal that fails', () => {
    const values = record(followed(() => load(1), outdated$));
    http.expectOne('/1').flush('old');
    outdated$.next();
    http.expectOne('/1').flush('new');
    outdated$.next();
    // The failed renewal adds nothing to the list and does not end the stream: the next signal
    // still brings "newer".
    http.expectOne('/1').flush(null, FAILURE);
    outdated$.next();
    http.expectOne('/1').flush('newer');
    expect(values).toEqual(['old', 'new', 'newer']);
  });
});

const PAYMENT: HeldData[] = ['employer contribution', 'history'];

// The employee's own address is cut out before the path is split:
// "transfer/v2/employees/7/transfers/5?x=1" gives transfer, v2, transfers, 5 and x=1, of which
// only transfers is in the table. A simulation matches no entry, and a GET is not announced at
// all.
it.each<[string, string, string, HeldData[]]>([
  ['a new directed scheme', 'PUT', 'saving/v1/employees/7/directedSchemes/3', ['savings', 'leave days']],
  ['a card payment', 'POST', 'investment/v1/employees/7/bankCardInvestmentDemand', PAYMENT],
  ['a payment by mandate', 'POST', 'investment/v1/employees/7/withdrawalInvestmentDemands', PAYMENT],
  ['a deleted transfer', 'DELETE', 'transfer/v2/employees/7/transfers/5?x=1', ['history']],
  ['a simulation', 'POST', 'transfer/v1/employees/7/transferEventSimulations', []],
  ['a read', 'GET', 'transfer/v1/employees/7/transfers', []],
])('%s outdates what it may have changed, whatever the answer', (_, method, path, expected) => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const outdated = new Set<HeldData>();
  TestBed.runInInjectionContext(() => {
    // Only these four kinds are listened for, so the expected lists leave out others: a payment by
    // mandate outdates "recurring payments" as well.
    for (const data of ['savings', 'leave days', 'employer contribution', 'history'] as const)
      injectOutdated(data).subscribe(() => outdated.add(data));
  });
  const client = TestBed.inject(HttpClient);
  client.request(method, path).subscribe({ error: () => undefined });
  expect([...outdated]).toEqual([]);
  // A status of 500 may hide a write that succeeded, so it is announced like a success; 401 and
  // 403 would not be.
  TestBed.inject(HttpTestingController).expectOne(path).flush(null, FAILURE);
  expect([...outdated]).toEqual(expected);
});

it('a write that ends after its sender has logged out outdates nothing', () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  const outdated = vi.fn();
  TestBed.runInInjectionContext(() => injectOutdated('profile')).subscribe(outdated);
  TestBed.inject(HttpClient).put('/bankDetails', {}).subscribe();
  // The sender, 7, is noted when the request goes out and compared when it ends. The logout must
  // therefore come between the two for this test to mean anything.
  TestBed.inject(UserProvider).setEmployeeId(null);
  TestBed.inject(HttpTestingController).expectOne('/bankDetails').flush({});
  expect(outdated).not.toHaveBeenCalled();
});
