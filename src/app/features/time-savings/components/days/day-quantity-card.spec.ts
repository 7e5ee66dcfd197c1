/*
 * Checks which days `DayQuantityCard` emits, through its buttons and through its field. `show`
 * builds a card from the test records, renders it and collects each emitted number in `taken`,
 * which both tables compare with the expected list.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { CetFactory } from '../../builders/cet-factory';
import { options } from '../../testing/records';
import { DayQuantityCard } from './day-quantity-card';

/** A card of 7.8 available days. */
async function show(quantityToTransfer: number) {
  TestBed.configureTestingModule({ providers: provideTestApp() });
  // The real factory supplies the rest of the card, its step included. Only the fields that the
  // cases depend on are replaced.
  const built = TestBed.inject(CetFactory).buildInterrogationOptions(options())?.investableDaysTypes[0]?.card;
  const card = { ...built, quantity: 7.8, quantityToTransfer, isPossibleToInvest: true };
  const shown = await render(DayQuantityCard, { card });
  const taken: number[] = [];
  // Subscribed after the render, so `taken` holds what the user's action emits.
  shown.component.refresh.subscribe((days) => taken.push(days));
  return { ...shown, taken };
}

it.each([
  [1.2, 'plus', [1.5]],
  [1.2, 'minus', [1]],
  [1.5, 'minus', [1]],
  [7.5, 'plus', [7.8]],
  [7.8, 'plus', []],
  [0, 'minus', []],
])('from %d, %s gives %j', async (start, button, days) => {
  const { element, taken } = await show(start);
  // The minus button comes first in the card, the plus button second.
  element.querySelectorAll('button')[button === 'plus' ? 1 : 0]?.click();
  expect(taken).toEqual(days);
});

// Refused entries emit nothing and show their error, while an empty field is taken as 0.
it.each([
  ['2,25', [2.25], undefined],
  ['', [0], undefined],
  ['2.2555', [], 'two-decimal'],
  ['8', [], 'errors.max'],
  ['two', [], 'unreadable'],
])('typed "%s" gives %j', async (text, days, error) => {
  const { element, fixture, taken } = await show(1);
  const field = element.querySelector('input');
  if (field) field.value = text;
  // Setting `value` from code fires no event, so typing and leaving the field are both imitated.
  for (const type of ['input', 'blur', 'focusout']) field?.dispatchEvent(new Event(type, { bubbles: true }));
  await fixture.whenStable();
  expect(taken).toEqual(days);
  // Without an expected error both sides are undefined, which also proves that no error element is
  // there.
  expect(element.querySelector('app-field-error')?.textContent).toEqual(
    error && expect.stringContaining(error),
  );
});
