/*
 * Tests the tooltip from the outside, through a small page that holds it. The helper fills the
 * page, clicks the button and returns both the page element and the sheet, which is looked up in
 * the whole document because Material puts it outside the page.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Trace } from '@core/analytics/trace';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { Tooltip } from './tooltip';
import type { TooltipExplanation, TooltipType } from './tooltip-content';

@Component({
  imports: [Tooltip],
  template: `
    <app-tooltip [type]="type" [title]="title" [content]="content" [trace]="trace"><b>Gain</b></app-tooltip>
  `,
})
class Page {
  type: TooltipType = 'TEXT';
  title?: string;
  content?: TooltipExplanation;
  trace?: Trace;
}

/**
 * The values are assigned before the first change detection, so the tooltip starts out with them.
 * The click is optional because there is no button without content, and the tick runs the render
 * hook that names the dialog.
 */
function open(explained: Partial<Page>) {
  TestBed.configureTestingModule({
    providers: [provideTestApp({ texts: [{ gain: 'A gain' }] })],
  });
  const fixture = TestBed.createComponent(Page);
  Object.assign(fixture.componentInstance, explained);
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  element.querySelector('button')?.click();
  TestBed.tick();
  return { element, sheet: document.querySelector('[role=dialog]') };
}

it.each<[explained: Partial<Page>, name: string, text: string]>([
  [{ content: 'gain' }, 'component.common.explanation', 'A gain'],
  [
    { title: 'gain', type: 'LIST', content: { listHeader: 'gain', items: ['gain'] } },
    'A gain',
    'A gain gain gain',
  ],
  [
    { title: 'gain', type: 'KEY_VALUE_ARRAY', content: [{ key: 'gain', value: '5' }] },
    'A gain',
    'A gain A gain 5',
  ],
])('%j opens a sheet named "%s" that reads "%s"', (explained, name, text) => {
  const { sheet } = open(explained);
  expect(sheet?.ariaLabel).toBe(name);
  // The sibling selector finds the block of a plain text, but not the wrappers inside the list of
  // rows, whose texts would otherwise count twice.
  const parts = sheet?.querySelectorAll('.handle ~ div, h2, p, li, dt, dd') ?? [];
  expect(Array.from(parts, ({ textContent }) => textContent).join(' ')).toBe(text);
});

// Even the projected "Gain" must be gone, not just the button.
it('what has no explanation does not show', () => {
  const { element, sheet } = open({});
  expect(element.textContent).toBe('');
  expect(sheet).toBeNull();
});

it('is traced when it opens, by the "i" or by the text before it', () => {
  const trace: Trace = {};
  const { element } = open({ content: 'gain', trace });
  // Subscribed after the click in `open`, so that only the two clicks of the loop are counted.
  const traced = vi.fn();
  TestBed.inject(EventBus).of('ACTION').subscribe(traced);
  // The "b" is the projected text: its click bubbles to the same host as that of the button.
  for (const part of ['button', 'b']) element.querySelector<HTMLElement>(part)?.click();
  expect(traced.mock.calls).toEqual([[trace], [trace]]);
});
