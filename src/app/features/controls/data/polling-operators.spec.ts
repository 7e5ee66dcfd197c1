/*
 * Checks the polling operator on a fake clock, with a scripted request that logs when it is sent.
 * The table compares send times and emitted values for various settings; a separate test covers
 * answers slower than the interval.
 */
import { defer, delay, Observable, of, throwError } from 'rxjs';
import { PollingOperators } from './polling-operators';

type Settings = Parameters<typeof PollingOperators.pollWhile<string>>[0];

const isPollingActive = (answer: string): boolean => answer === 'PENDING';

/** Polls for a minute. The last answer repeats; "fail" is a failed request. */
async function poll(settings: Settings, answers: string[], latency = 0) {
  const start = Date.now();
  const sentAt: number[] = [];
  const seen: string[] = [];
  // `defer` runs this for each subscription, so every poll logs its own time and takes the next
  // answer.
  const request = defer((): Observable<string> => {
    // `push` returns the new length, so one less is the index of this request.
    const answer = answers[sentAt.push(Date.now() - start) - 1] ?? answers.at(-1) ?? '';
    if (answer === 'fail') return throwError(() => new Error('failed'));
    return latency ? of(answer).pipe(delay(latency)) : of(answer);
  });
  request.pipe(PollingOperators.pollWhile(settings)).subscribe({
    next: (answer) => seen.push(answer),
    error: ({ message }: Error) => seen.push(message),
  });
  await vi.advanceTimersByTimeAsync(60_000);
  return { sentAt, seen };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// Columns: name, settings, answers, send times, values seen. A retry restarts the timer with its
// delay, hence 10 and then 20.
it.each<[string, Settings, string[], number[], string[]]>([
  ['passes on each answer', { isPollingActive }, ['PENDING', 'OK'], [0, 1000], ['PENDING', 'OK']],
  [
    'passes on only the last answer',
    { isPollingActive, emitOnlyLast: true, startDelay: 500, pollInterval: 3000 },
    ['PENDING', 'PENDING', 'OK'],
    [500, 3500, 6500],
    ['OK'],
  ],
  ['sends once without settings', {}, ['PENDING'], [0], ['PENDING']],
  ['sends once with an empty setting', { isPollingActive, maxRetry: null }, ['PENDING'], [0], ['PENDING']],
  ['gives up', { maxAttempts: 2, emitOnlyLast: true }, ['PENDING'], [0, 1000], ['Exceeded maxAttempts']],
  ['ends at a failure', { isPollingActive }, ['fail', 'OK'], [0], ['failed']],
  [
    'starts again after one',
    { isPollingActive, maxRetry: 1, startDelay: 10 },
    ['fail', 'OK'],
    [10, 20],
    ['OK'],
  ],
])('%s', async (_, settings, answers, sentAt, seen) => {
  expect(await poll(settings, answers)).toEqual({ sentAt, seen });
});

// The tick at 1000 ms is skipped because the answer comes at 1500, so the next request leaves at
// 2000.
it('waits for an answer that is slower than the interval, and counts the ticks meanwhile', async () => {
  expect(await poll({ isPollingActive }, ['PENDING', 'OK'], 1500)).toEqual({
    sentAt: [0, 2000],
    seen: ['PENDING', 'OK'],
  });
  // Ticks at 0, 1000 and 2000 use up the three attempts; the one at 3000 fails, long before the
  // answer.
  expect(await poll({ maxAttempts: 3 }, ['OK'], 9000)).toEqual({
    sentAt: [0],
    seen: ['Exceeded maxAttempts'],
  });
});
