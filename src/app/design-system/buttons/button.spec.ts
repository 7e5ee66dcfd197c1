/*
 * Checks that the button lets one press through at a time, none while it is disabled, and raises
 * no error once destroyed. The host page counts clicks and form submissions separately, since a
 * submit button acts through the browser's default action as well as through listeners.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { Button } from './button';

@Component({
  imports: [Button],
  template: `
    <form (submit)="payments = payments + 1; $event.preventDefault()">
      <app-button type="submit" label="Pay" [disabled]="isWriting()" (click)="clicks = clicks + 1" />
    </form>
  `,
})
class Page {
  readonly isWriting = signal(false);
  clicks = 0;
  payments = 0;
}

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

it('two clicks in the same tick pay once', async () => {
  const { fixture } = await render(Page);
  const button = (fixture.nativeElement as HTMLElement).querySelector('button');
  // No rendering happens between these two calls, so only the button's own record of the first
  // press can stop the second.
  button?.click();
  button?.click();
  expect(fixture.componentInstance.payments).toBe(1);

  // Waits for the render that clears that record, after which a new press counts again.
  await fixture.whenStable();
  button?.click();
  expect(fixture.componentInstance.payments).toBe(2);
});

it('a button that is locked by its own press keeps the focus, and lets nothing through', async () => {
  const { fixture, component, element } = await render(Page);
  const button = element.querySelector('button');
  button?.focus();
  component.isWriting.set(true);
  await fixture.whenStable();
  button?.click();
  expect([component.clicks, component.payments, document.activeElement]).toEqual([0, 0, button]);
});

it('a click on a button that has just been destroyed does nothing', async () => {
  const { fixture, element } = await render(Page);
  const button = element.querySelector('button');
  const failures: unknown[] = [];
  // An exception in a listener does not reach the caller of `click`; the browser reports it as an
  // error event on the window, where this collects it.
  const note = (event: ErrorEvent): void => {
    event.preventDefault();
    failures.push(event.error);
  };
  addEventListener('error', note);
  fixture.destroy();
  button?.click();
  removeEventListener('error', note);
  expect(failures).toEqual([]);
});
