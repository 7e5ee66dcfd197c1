/*
 * Checks who receives a press when cards, tooltips and links are nested. One page holds all the
 * variants and counts the presses that reach it, while a stubbed bottom sheet records whether a
 * tooltip opened its explanation. Each test opens a fresh page, sends an event to an inner element
 * and compares the counts.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { provideTestApp, render } from '@core/testing/test-app';
import { Tooltip } from '../feedback/tooltip';
import { Link } from '../links/link';
import { ExpansionCard } from '../navigation-cards/expansion-card';
import { NavigationCard } from '../navigation-cards/navigation-card';
import { Card } from './card';

@Component({
  imports: [Card, ExpansionCard, Link, NavigationCard, Tooltip],
  template: `
    <app-card id="plain">PEE</app-card>
    <app-card id="interactive" [interactive]="true" (click)="presses = presses + 1">PER</app-card>
    <app-navigation-card id="navigation" [card]="{ isDisplayed: true }" (navClick)="presses = presses + 1">
      <app-tooltip content="Why" />
    </app-navigation-card>
    <app-navigation-card
      id="disabled"
      [card]="{ isDisplayed: true, disabled: true }"
      (click)="presses = presses + 1"
    >
      <app-tooltip content="Why not" />
    </app-navigation-card>
    <app-expansion-card id="expansion"
      ><app-tooltip app-expansion-card-header content="What"
    /></app-expansion-card>
    <app-link (click)="presses = presses + 1">Change</app-link>
  `,
})
class Page {
  /**
   * Shared by the listeners of the template, so a test must trigger a single element for the
   * number to mean anything.
   */
  presses = 0;
}

async function open() {
  // Replaces the real sheet, so a tooltip's explanation shows up as a recorded call and not as an
  // overlay.
  const sheet = { open: vi.fn() };
  TestBed.configureTestingModule({
    providers: [provideTestApp(), { provide: MatBottomSheet, useValue: sheet }],
  });
  const { fixture, component: page, element } = await render(Page);
  return { fixture, page, sheet, find: (selector: string) => element.querySelector<HTMLElement>(selector) };
}

describe('presses', () => {
  it.each(['Enter', ' '])('reach an interactive card by the key "%s"', async (key) => {
    const { page, find } = await open();
    // The selector also asserts the role and the focusability: if nothing matches, no event is
    // sent and the count stays 0.
    find('#interactive [role=button][tabindex="0"]')?.dispatchEvent(new KeyboardEvent('keydown', { key }));
    expect([page.presses, find('#plain [role], #plain [tabindex]')]).toEqual([1, null]);
  });

  it.each(['#navigation', '#disabled', '#expansion'])('on a tooltip in %s only explain', async (card) => {
    const { fixture, page, sheet, find } = await open();
    find(`${card} app-tooltip button`)?.click();
    await fixture.whenStable();
    // One explanation opened, no press counted, and the expansion card still closed.
    expect([sheet.open.mock.calls.length, page.presses, find('#expansion .open')]).toEqual([1, 0, null]);
  });

  it('on a link without an address reach the page, and are cancelled', async () => {
    const { page, find } = await open();
    // It must bubble to reach the listener on the host of `app-link`, and be cancelable for
    // `defaultPrevented` to become true.
    const click = new MouseEvent('click', { bubbles: true, cancelable: true });
    find('app-link a')?.dispatchEvent(click);
    expect([page.presses, click.defaultPrevented]).toEqual([1, true]);
  });
});
