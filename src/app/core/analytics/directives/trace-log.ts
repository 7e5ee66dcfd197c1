import { computed, Directive, input } from '@angular/core';
import { Trace, TraceEventType } from '../trace';
import { TraceOnClick } from './trace-on-click';

/** Logs at each click that the employee goes to this feature. */
@Directive({ selector: '[appTraceLog]' })
export class TraceLog extends TraceOnClick {
  readonly featureCode = input<string | null>(undefined, { alias: 'appTraceLog' });
  protected override readonly type = TraceEventType.VIEW;

  override readonly trace = computed<Trace | undefined>(() => {
    const featureCode = this.featureCode() ?? undefined;
    if (featureCode === undefined) return undefined;
    return { logData: { forceNavigationLog: true, navigationLog: { featureCode } } };
  });
}
