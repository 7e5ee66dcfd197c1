import { TestBed } from '@angular/core/testing';
import { Subject, tap } from 'rxjs';
import { QueryProgressIndicator } from './query-progress-indicator';
import { Requests } from './requests';

it('a write outlives its subscriber, and buttons stay locked until the last write has ended', () => {
  const requests = TestBed.inject(Requests);
  const { isWriting } = TestBed.inject(QueryProgressIndicator);
  const [first, second] = [new Subject<string>(), new Subject<string>()];
  const stored = vi.fn();
  first.pipe(tap(stored), requests.write()).subscribe().unsubscribe();
  second.pipe(requests.write()).subscribe({ error: () => undefined });

  second.error(new Error('Refused'));
  expect(isWriting()).toBe(true);
  first.next('answer');
  first.complete();
  expect(stored).toHaveBeenCalledWith('answer');
  expect(isWriting()).toBe(false);
});
