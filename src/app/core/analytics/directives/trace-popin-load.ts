import { Directive, input } from '@angular/core';
import { Trace, TraceEventType } from '../trace';
import { TraceOnClick } from './trace-on-click';

@Directive({ selector: '[appTracePopinLoad]' })
export class TracePopinLoad extends TraceOnClick {
  override readonly trace = input<Trace | null>(undefined, { alias: 'appTracePopinLoad' });
  protected override readonly type = TraceEventType.POPIN_LOAD;
}
