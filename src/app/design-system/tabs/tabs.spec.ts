/*
 * Checks how the tabs react when the selected one disappears: the view moves to the nearest
 * remaining tab and the parent is told its index.
 */
import { Component, signal } from '@angular/core';
import { render } from '@core/testing/test-app';
import { Tab } from './tab';
import { Tabs } from './tabs';

@Component({
  imports: [Tab, Tabs],
  template: `
    <app-tabs [selectedIndex]="2" (changeTab)="changes.push($event)">
      @for (plan of plans(); track plan) {
        <app-tab [label]="plan">{{ plan }}</app-tab>
      }
    </app-tabs>
  `,
})
class Page {
  readonly plans = signal(['PEE', 'PER', 'CET']);
  readonly changes: number[] = [];
}

it('tabs show the last one when the selected one is gone, and say so', async () => {
  const { fixture, component: page, element } = await render(Page);
  const shown = () => element.querySelector('[role=tabpanel]')?.textContent;
  // The starting index must not count as a change, so nothing is reported yet.
  expect([shown(), page.changes]).toEqual(['CET', []]);
  page.plans.set(['PEE', 'PER']);
  await fixture.whenStable();
  // Index 2 no longer exists among two tabs, so it is limited to 1, and that move is reported.
  expect([shown(), page.changes]).toEqual(['PER', [1]]);
});
