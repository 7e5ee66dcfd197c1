/*
 * Builds a trace from ready data or from a store-backed provider and publishes it on the event bus
 * under the given event type, or as a view if there is none.
 */
import { inject, Injectable, Injector } from '@angular/core';
import { EventBus } from '../events/event-bus';
import { AnalyticsData, AnalyticsDataProvider, TraceChannel, TraceEventType, TraceParams } from './trace';
import { TraceBuilder } from './trace-builder';

export interface TraceOptions {
  analyticsData?: AnalyticsData;
  analyticsDataProvider?: AnalyticsDataProvider;
  channel?: TraceChannel;
  params?: TraceParams;
  /** Defaults to a view. */
  type?: TraceEventType;
}

@Injectable({ providedIn: 'root' })
export class TraceService {
  /**
   * Passed on to the builder, which needs it to reach a provider's store when the trace is made.
   */
  private readonly injector = inject(Injector);
  private readonly eventBus = inject(EventBus);

  trace({ analyticsData, analyticsDataProvider, channel, params, type }: TraceOptions): void {
    const definition = { analyticsData, analyticsDataProvider };
    // Building comes first, so subscribers receive a copy with its parameters already filled in.
    const trace = TraceBuilder.createTrace(definition, channel, params, this.injector);
    this.eventBus.publish(type ?? TraceEventType.VIEW, trace);
  }
}
