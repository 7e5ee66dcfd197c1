/*
 * Publishes the analytics traces of the time-savings flow on the event bus, as views or as
 * actions. Each trace is built from a code and optional parameters, and tells whether the mobile
 * app is in use, which is read at every call.
 */
import { inject, Injectable } from '@angular/core';
import { CetTraceBuilder, type CetTraceCode } from '@core/analytics/catalogue/time-savings-traces';
import type { TraceParams } from '@core/analytics/trace';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';

@Injectable({ providedIn: 'root' })
export class CetTracer {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly french = inject(TraceTranslate);

  view(code: CetTraceCode, params?: TraceParams): void {
    this.bus.publish(
      'VIEW',
      CetTraceBuilder.createCetTraceWithParams(this.media.isAppMobile(), code, params),
    );
  }

  action(code: CetTraceCode, params?: TraceParams): void {
    this.bus.publish(
      'ACTION',
      CetTraceBuilder.createCetTraceWithParams(this.media.isAppMobile(), code, params),
    );
  }

  /** An action labelled with the French text of what was chosen. */
  choice(code: CetTraceCode, textKey: string): void {
    // Takes a translation key, not the text itself, and goes out as an ordinary action.
    this.action(code, { clicLabel: this.french.instant(textKey) });
  }
}
