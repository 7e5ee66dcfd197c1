/*
 * Checks `Requests` against the real `QueryProgressIndicator` and `EventBus`: how long a write
 * locks the buttons, and which text a failed demand shows.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Subject, tap, throwError } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { acceptUnreadableAnswer, LostAnswer } from './accept-unreadable-answer';
import { QueryProgressIndicator } from './query-progress-indicator';
import { Requests } from './requests';

it('a write outlives its subscriber, and buttons stay locked until the last write has ended', () => {
  const requests = TestBed.inject(Requests);
  const { isWriting } = TestBed.inject(QueryProgressIndicator);
  const [first, second] = [new Subject<string>(), new Subject<string>()];
  const stored = vi.fn();
  // `tap` stands before `write()`, so it belongs to the part that runs on after this immediate
  // unsubscribe.
  first.pipe(tap(stored), requests.write()).subscribe().unsubscribe();
  // Without an `error` listener RxJS would rethrow the refusal as an unhandled error.
  second.pipe(requests.write()).subscribe({ error: () => undefined });

  // Two writes are in flight; this failure takes the count from 2 to 1, so the lock holds.
  second.error(new Error('Refused'));
  expect(isWriting()).toBe(true);
  first.next('answer');
  first.complete();
  expect(stored).toHaveBeenCalledWith('answer');
  expect(isWriting()).toBe(false);
});

it.each([
  ['got no answer', 0, true, LostAnswer.TEXT],
  ['got none in time', 504, true, LostAnswer.TEXT],
  ['got one that the gateway could not read', 502, true, LostAnswer.TEXT],
  ['never left the phone', 0, false, 'own text'],
  ['was refused', 500, true, 'own text'],
  ['met a keeper that takes none', 503, true, 'own text'],
])('only a demand that may have arrived says so: one that %s', (_, status, isOnline, text) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  const notice = vi.fn();
  TestBed.inject(EventBus).of('ERROR_POPUP_EVENT').subscribe(notice);
  // `acceptUnreadableAnswer` goes first, since `reportFailure` replaces the caller's text only
  // when it receives a `LostAnswer`.
  throwError(() => new HttpErrorResponse({ status }))
    .pipe(acceptUnreadableAnswer, TestBed.inject(Requests).reportFailure('notice', 'own text'))
    .subscribe();
  expect(notice).toHaveBeenCalledExactlyOnceWith({ errorMessage: text });
});
