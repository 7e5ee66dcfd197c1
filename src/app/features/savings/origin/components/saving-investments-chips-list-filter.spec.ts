import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import type { ChipFilterOption } from '../models/chip-filter-option';
import { SavingInvestmentsChipsListFilter } from './saving-investments-chips-list-filter';

const chip = (value: string, fields: Partial<ChipFilterOption> = {}): ChipFilterOption =>
  Object.freeze({ value, displayName: value, disabled: false, selected: false, ...fields });
const [a, b, off] = [chip('a'), chip('b'), chip('off', { disabled: true })];

it.each([
  ['another chip takes over', [a, b], [1], ['a', 'b'], ['b']],
  ['the chosen chip is unselected', [a, b], [0], ['a', undefined], []],
  ['a disabled chip repeats the choice', [a, b, off], [2], ['a', 'a'], ['a']],
  ['the only enabled chip is chosen, and stays', [a, off], [0], ['a'], ['a']],
  ['a chip that arrives selected is unselected', [chip('a', { selected: true }), b], [], [undefined], []],
])('%s', async (_, chips, taps, emitted, pressed) => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const { fixture, component, element } = await render(SavingInvestmentsChipsListFilter, { chips });
  const choices: unknown[] = [];
  component.currentSelectedChip.subscribe((value) => choices.push(value));
  fixture.componentRef.setInput('autoSelectedChip', 'a');
  await fixture.whenStable();
  for (const index of taps) element.querySelector<HTMLElement>(`#chip-${index} button`)?.click();
  await fixture.whenStable();

  expect(choices).toEqual(emitted);
  const buttons = element.querySelectorAll<HTMLButtonElement>('[aria-pressed=true]');
  expect(Array.from(buttons, ({ value }) => value)).toEqual(pressed);
});
