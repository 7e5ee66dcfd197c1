import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { Tooltip } from './tooltip';
import type { TooltipExplanation, TooltipType } from './tooltip-content';

@Component({
  imports: [Tooltip],
  template: '<app-tooltip [type]="type" [title]="title" [content]="content">Gain</app-tooltip>',
})
class Page {
  type: TooltipType = 'TEXT';
  title?: string;
  content?: TooltipExplanation;
}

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
  const parts = sheet?.querySelectorAll('.handle ~ div, h2, p, li, dt, dd') ?? [];
  expect(Array.from(parts, ({ textContent }) => textContent).join(' ')).toBe(text);
});

it('what has no explanation does not show', () => {
  const { element, sheet } = open({});
  expect(element.textContent).toBe('');
  expect(sheet).toBeNull();
});
