/*
 * Checks that the action button of a page layout keeps up with its `ButtonConfig` and with writes
 * in flight. Both tests render the real layout through `show` and compare the label and the locked
 * state after each change.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { provideTestApp, render } from '@core/testing/test-app';
import { BehaviorSubject } from 'rxjs';
import { ButtonConfig } from '../buttons/button-config';
import { PageLayout } from './page-layout';

async function show(primaryAction: ButtonConfig) {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  // The button is looked up once, so later reads rely on the layout keeping the same element; it
  // tracks its actions by identity.
  const { fixture, element } = await render(PageLayout, { primaryAction });
  const button = element.querySelector('button');
  // Waits for the fixture to settle first, as a changed signal or a new emission only reaches the
  // DOM with the next render. The lock is read from `aria-disabled`.
  const shown = async () => {
    await fixture.whenStable();
    return [button?.textContent.trim(), button?.ariaDisabled === 'true'];
  };
  return { button, shown };
}

it('an action follows its label, state and handler while it is shown', async () => {
  const amount = signal(0);
  const action = new ButtonConfig({ label: () => `Pay ${amount()}`, disabled: () => amount() === 0 });
  const { button, shown } = await show(action);
  expect(await shown()).toEqual(['Pay 0', true]);
  amount.set(5);
  expect(await shown()).toEqual(['Pay 5', false]);

  const [disabled, onClick] = [new BehaviorSubject(true), vi.fn()];
  // The same object is updated and no new input is set, so the button has to follow the config it
  // already shows. Here the label turns from a function into a string and `disabled` into an
  // observable.
  action.update({ label: 'Next', disabled, onClick });
  expect(await shown()).toEqual(['Next', true]);
  disabled.next(false);
  expect(await shown()).toEqual(['Next', false]);
  button?.click();
  expect(onClick).toHaveBeenCalledOnce();
});

it('an action is locked while a write is in flight', async () => {
  const { shown } = await show(new ButtonConfig({ label: 'Pay' }));
  // `begin` returns the function that ends this write. The action has no `disabled` of its own, so
  // the lock can only come from the indicator.
  const end = TestBed.inject(QueryProgressIndicator).begin();
  expect(await shown()).toEqual(['Pay', true]);
  end();
  expect(await shown()).toEqual(['Pay', false]);
});
