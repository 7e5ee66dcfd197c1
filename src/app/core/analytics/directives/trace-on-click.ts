import { Directive, inject, Signal } from '@angular/core';
import { EventBus } from '../../events/event-bus';
import { Trace, TraceEventType } from '../trace';

/** Publishes the bound trace at each click, beside whatever else the click does. */
@Directive({ host: { '(click)': 'onClick()' } })
export abstract class TraceOnClick {
  private readonly eventBus = inject(EventBus);
  protected abstract readonly type: TraceEventType;
  abstract readonly trace: Signal<Trace | null | undefined>;

  onClick(): void {
    const trace = this.trace();
    if (trace) this.eventBus.publish(this.type, trace);
  }
}
