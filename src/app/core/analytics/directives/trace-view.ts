import { Directive, input } from '@angular/core';
import { Trace, TraceEventType } from '../trace';
import { TraceOnClick } from './trace-on-click';

@Directive({ selector: '[appTraceView]' })
export class TraceView extends TraceOnClick {
  override readonly trace = input<Trace | null>(undefined, { alias: 'appTraceView' });
  protected override readonly type = TraceEventType.VIEW;
}
