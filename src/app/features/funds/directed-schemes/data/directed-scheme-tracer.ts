/*
 * Publishes the update screen's views and actions on the event bus; both go through `build` and
 * differ only in the event name.
 */
import { inject, Injectable } from '@angular/core';
import {
  DirectedSchemeTraceBuilder,
  DirectedSchemeTraceCode,
  DirectedSchemeTraceParams,
} from '@core/analytics/catalogue/directed-scheme-traces';
import type { Trace } from '@core/analytics/trace';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';

/**
 * Has to keep its literal type, without a `string` annotation, because the types below take the
 * prefix from it.
 */
const PREFIX = 'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_';

/**
 * Applied to each code of the union separately; a code without the prefix becomes `never` and
 * drops out, so it cannot be passed as a name.
 */
type WithoutPrefix<Code> = Code extends `${typeof PREFIX}${infer Name}` ? Name : never;
type ScreenTrace = WithoutPrefix<DirectedSchemeTraceCode>;

/** The traces of the update screen, named without the prefix that all their codes share. */
@Injectable({ providedIn: 'root' })
export class DirectedSchemeTracer {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);

  view(name: ScreenTrace, params?: DirectedSchemeTraceParams): void {
    this.bus.publish('VIEW', this.build(name, params));
  }

  action(name: ScreenTrace, params?: DirectedSchemeTraceParams): void {
    this.bus.publish('ACTION', this.build(name, params));
  }

  private build(name: ScreenTrace, params?: DirectedSchemeTraceParams): Trace {
    return DirectedSchemeTraceBuilder.createCompleteTrace(
      this.media.isAppMobile(),
      `${PREFIX}${name}`,
      params,
    );
  }
}
