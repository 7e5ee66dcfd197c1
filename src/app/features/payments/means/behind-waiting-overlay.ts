import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import { EventBus } from '@core/events/event-bus';

/** Covers the page until a request answers or fails. The overlay is gone before the next operator runs. */
export function behindWaitingOverlay<T>(bus: EventBus): MonoTypeOperatorFunction<T> {
  const close = (): void => bus.publish('CLOSE_EVENT');
  return tap({ subscribe: () => bus.publish('OPEN_EVENT'), next: close, error: close });
}
