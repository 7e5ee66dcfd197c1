/*
 * Builds the analytics traces of the help pages and publishes them on the event bus. The language
 * is asked of the context at each build rather than kept in a field, and callers pass only a code.
 */
import { inject, Injectable } from '@angular/core';
import { HelpTraceBuilder, HelpTraceCode } from '@core/analytics/catalogue/help-traces';
import type { Trace } from '@core/analytics/trace';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';

/** The help traces in the current language. */
@Injectable({ providedIn: 'root' })
export class HelpTracer {
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);

  build(code: HelpTraceCode): Trace {
    return HelpTraceBuilder.createHelpContextualTrace(code, this.context.isFrenchLanguage());
  }

  publish(kind: 'VIEW' | 'ACTION' | 'POPIN_LOAD', code: HelpTraceCode): void {
    this.bus.publish(kind, this.build(code));
  }
}
