import { Directive, input } from '@angular/core';
import { Trace, TraceEventType } from '../trace';
import { TraceOnClick } from './trace-on-click';

@Directive({ selector: '[appTraceAction]' })
export class TraceAction extends TraceOnClick {
  override readonly trace = input<Trace | null>(undefined, { alias: 'appTraceAction' });
  protected override readonly type = TraceEventType.ACTION;
}
