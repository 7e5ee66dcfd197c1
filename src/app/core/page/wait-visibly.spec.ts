/*
 * Checks when a pending load shows and hides the waiting overlay, on fake timers. Each row pairs a
 * delay on one side of the 700 ms threshold with a way for the load to end, and the events seen on
 * the bus are compared in order.
 */
import { TestBed } from '@angular/core/testing';
import { merge, map, Subject, type Subscription } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { waitVisibly } from './wait-visibly';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each<[string, number, (load: Subject<void>, waiting: Subscription) => void, string[]]>([
  ['answers quickly', 600, (load) => load.next(), []],
  ['answers late', 800, (load) => load.next(), ['open', 'close']],
  ['fails late', 800, (load) => load.error(new Error('down')), ['open', 'close']],
  ['is given up', 800, (_, waiting) => waiting.unsubscribe(), ['open', 'close']],
])('the overlay of a load that %s', (_, delay, end, expected) => {
  const bus = TestBed.inject(EventBus);
  const seen: string[] = [];
  merge(
    bus.of('OPEN_EVENT').pipe(map(() => 'open')),
    bus.of('CLOSE_EVENT').pipe(map(() => 'close')),
  ).subscribe((event) => seen.push(event));
  const load = new Subject<void>();
  const waiting = load.pipe(waitVisibly(bus)).subscribe({ error: () => undefined });

  vi.advanceTimersByTime(delay);
  end(load, waiting);
  // The extra second proves that a load answered at 600 ms does not open the overlay afterwards,
  // at 700 ms.
  vi.advanceTimersByTime(1000);
  expect(seen).toEqual(expected);
});
