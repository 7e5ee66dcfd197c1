import { defer, finalize, type MonoTypeOperatorFunction, NEVER, switchMap, tap, timer } from 'rxjs';
import type { EventBus } from '../events/event-bus';

/** Beyond this many milliseconds the pressed card or button would seem dead. */
const PATIENCE = 700;

/** For a load between a press and the next page: shows the waiting overlay from when it is slow until it answers. */
export function waitVisibly<T>(bus: EventBus): MonoTypeOperatorFunction<T> {
  const overlay$ = timer(PATIENCE).pipe(
    tap(() => bus.publish('OPEN_EVENT')),
    switchMap(() => NEVER.pipe(finalize(() => bus.publish('CLOSE_EVENT')))),
  );
  return (load) =>
    defer(() => {
      const overlay = overlay$.subscribe();
      const stop = (): void => overlay.unsubscribe();
      return load.pipe(tap({ next: stop, error: stop, finalize: stop }));
    });
}
