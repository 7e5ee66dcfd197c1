import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '../../events/event-bus';
import type { Trace } from '../trace';
import { TraceAction } from './trace-action';
import { TraceLog } from './trace-log';
import { TracePopinLoad } from './trace-popin-load';
import { TraceView } from './trace-view';

@Component({
  imports: [TraceAction, TraceLog, TracePopinLoad, TraceView],
  template: `
    <button [appTraceAction]="trace()" [appTraceLog]="code()" (click)="clicks = clicks + 1">One</button>
    <button [appTraceView]="trace()" [appTracePopinLoad]="trace()">Two</button>
  `,
})
class Host {
  readonly trace = signal<Trace | undefined>({ traceChannel: 'MOBILE' });
  readonly code = signal<string | undefined>('');
  clicks = 0;
}

describe('The trace directives', () => {
  it('publish what is bound at each click, and nothing when nothing is', () => {
    const fixture = TestBed.createComponent(Host);
    const host = fixture.componentInstance;
    const published: unknown[] = [];
    for (const type of ['ACTION', 'VIEW', 'POPIN_LOAD'] as const) {
      TestBed.inject(EventBus)
        .of(type)
        .subscribe((trace) => published.push([type, trace]));
    }
    const clickAll = () => {
      fixture.detectChanges();
      fixture.nativeElement.querySelectorAll('button').forEach((button: HTMLElement) => button.click());
      return published.splice(0).sort();
    };

    expect(clickAll()).toEqual([
      ['ACTION', { traceChannel: 'MOBILE' }],
      ['POPIN_LOAD', { traceChannel: 'MOBILE' }],
      ['VIEW', { logData: { forceNavigationLog: true, navigationLog: { featureCode: '' } } }],
      ['VIEW', { traceChannel: 'MOBILE' }],
    ]);

    host.trace.set(undefined);
    host.code.set(undefined);
    expect(clickAll()).toEqual([]);
    expect(host.clicks).toBe(2);
  });
});
