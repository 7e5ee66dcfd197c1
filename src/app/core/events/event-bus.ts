/*
 * Keeps one list of listeners, and `publish` calls those whose type matches, in order of
 * subscription. Each subscription to `of` adds its own entry and removes it when it ends.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import type { AppEvents, AppEventType } from './app-events';

type Listener = (data: never) => void;
/**
 * Data may be left out only where the event's type allows undefined: `publish('REFRESH_SESSION')`
 * compiles, `publish('OPEN_FUND_DETAIL')` does not.
 */
type DataOf<K extends AppEventType> = undefined extends AppEvents[K]
  ? [data?: AppEvents[K], toWindow?: boolean]
  : [data: AppEvents[K], toWindow?: boolean];

/** Carries app-wide events to the current subscribers; nothing is replayed. */
@Injectable({ providedIn: 'root' })
export class EventBus {
  private listeners: readonly { type: AppEventType; receive: Listener }[] = [];

  /** Synchronous. A listener that throws is reported by RxJS; the others still get the event. */
  publish<K extends AppEventType>(type: K, ...[data, toWindow]: DataOf<K>): void {
    // The list is replaced, never altered, so a listener added during this loop first hears the
    // next event.
    for (const listener of this.listeners) {
      if (listener.type === type) listener.receive(data as never);
    }
    if (toWindow) {
      const { apiKey } = AppEnvironment.config;
      // The browser clones the message, so data holding a function would throw here, after the
      // listeners have run.
      window.postMessage({ type, data, apiKey }, window.location.origin);
    }
  }

  of<K extends AppEventType>(type: K): Observable<AppEvents[K]> {
    return new Observable((subscriber) => {
      const listener = { type, receive: (data: AppEvents[K]) => subscriber.next(data) };
      this.listeners = [...this.listeners, listener];
      return () => (this.listeners = this.listeners.filter((other) => other !== listener));
    });
  }
}
