/*
 * Checks how StrongAuthFacade sends a write that may need a proof of identity. A caller registers
 * the write as a function of headers; the dry request tries it, and the final request sends it
 * with the proof. The tests answer through HttpTestingController and watch the event bus for the
 * request or the cancellation.
 */
import { HttpClient } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { firstValueFrom } from 'rxjs';
import { StrongAuthFacade } from './strong-auth-facade';

const refusal = (code: string, requestId?: string) => ({
  errors: [{ code, additionalInformation: { requestId } }],
});

let facade: StrongAuthFacade;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(StrongAuthFacade);
});

/**
 * Registers a function and sends nothing yet; the request starts when the facade's result is
 * subscribed to.
 */
const register = (url: string) =>
  facade.init((headers) => TestBed.inject(HttpClient).put(url, {}, { headers }));
const write = (url: string) => TestBed.inject(HttpTestingController).expectOne(url);

// A proof is asked for only when the status is 403, the code matches and a request id is present.
// The other refusals each break one of these conditions, or all but the status, and must cancel
// and fail.
it.each([
  [403, refusal('strong_authentication_required', 'r1'), ['asks r1', 'gives null']],
  [403, refusal('strong_authentication_required'), ['cancels', 'fails']],
  [403, refusal('SECURE_PROCESS_REQUIRED', 'r1'), ['cancels', 'fails']],
  [403, {}, ['cancels', 'fails']],
  [500, refusal('strong_authentication_required', 'r1'), ['cancels', 'fails']],
  [200, { done: true }, ['gives {"done":true}']],
])('a dry request answered with %i %j %j', (status, body, expected) => {
  // Events and results share one list, so the test also fixes their order: the bus hears first,
  // then the subscriber.
  const seen: string[] = [];
  const bus = TestBed.inject(EventBus);
  bus.of('STRONG_AUTHENTICATION_REQUIRED').subscribe((id) => seen.push(`asks ${id}`));
  bus.of('STRONG_AUTHENTICATION_CANCELLED').subscribe(() => seen.push('cancels'));
  register('/write');
  facade.doDryRequest().subscribe({
    next: (answer) => seen.push(`gives ${JSON.stringify(answer)}`),
    error: () => seen.push('fails'),
  });
  // flush delivers the answer synchronously, so the list is complete on the next line.
  write('/write').flush(body, { status, statusText: 'Answered' });
  expect(seen).toEqual(expected);
});

it('sends the write registered last with the proof', () => {
  register('/first');
  register('/second');
  facade.doFinalRequest('a.b.c').subscribe();
  // expectOne throws unless exactly one request matches, which proves that the later registration
  // is the one sent.
  expect(write('/second').request.headers.get('Strong-Authentication')).toBe('a.b.c');
});

it('fails without a registered write', async () => {
  // A synchronous throw would fail the test before rejects could catch it, so the error must
  // arrive through the stream.
  await expect(firstValueFrom(facade.doFinalRequest('a.b.c'))).rejects.toThrow('No registered request');
});
