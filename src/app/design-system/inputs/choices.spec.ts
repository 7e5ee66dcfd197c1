/*
 * Checks that checkboxes and radio buttons pass on one click per tap and show the right choice.
 * `open` renders a `Page` with a lone checkbox, a group bound to a control, a pair whose state the
 * page dictates and a pair left to itself. The tests tap a label with `tap`, then read the inputs'
 * state with `chosen`.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { provideTestApp, render } from '@core/testing/test-app';
import { Checkbox } from './checkbox';
import { RadioButton } from './radio-button';

@Component({
  imports: [Checkbox, MatRadioGroup, RadioButton, ReactiveFormsModule],
  template: `
    <app-checkbox id="box" label="I agree" [control]="agreed" (click)="clicks = clicks + 1" />
    <mat-radio-group id="group" [formControl]="plan">
      <app-radio-button label="PEE" value="PEE" (click)="clicks = clicks + 1" />
      <app-radio-button label="PER" value="PER" [checked]="isPerChecked()" />
    </mat-radio-group>
    <div id="told">
      <app-radio-button label="Invest" [checked]="true" />
      <app-radio-button label="Receive" [checked]="false" />
    </div>
    <div id="free"><app-radio-button label="Yes" /><app-radio-button label="No" /></div>
  `,
})
class Page {
  readonly agreed = new FormControl(false);
  readonly plan = new FormControl<string | null>(null);
  readonly isPerChecked = signal(false);
  clicks = 0;
}

async function open() {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const { fixture, component: page, element } = await render(Page);
  return {
    page,
    // Clicks the mark and not the input, so the browser repeats the click on the input. If the
    // label let both through, `clicks` would be 2 after one tap.
    tap: (place: string, index = 0) =>
      element.querySelectorAll<HTMLElement>(`${place} .mark`)[index]?.click(),
    chosen: async (place: string) => {
      await fixture.whenStable();
      return [...element.querySelectorAll<HTMLInputElement>(`${place} input`)].map(({ checked }) => checked);
    },
  };
}

describe('checkboxes and radio buttons', () => {
  it.each(['#box', '#group'])('hand the page one click for a tap on a label of %s', async (place) => {
    const { page, tap, chosen } = await open();
    tap(place);
    expect([page.clicks, (await chosen(place))[0]]).toEqual([1, true]);
  });

  it('in a group are chosen by `checked`, for the control too, until the next tap', async () => {
    const { page, tap, chosen } = await open();
    page.isPerChecked.set(true);
    expect([await chosen('#group'), page.plan.value]).toEqual([[false, true], 'PER']);
    // Taps the first button, PEE. `isPerChecked` is still true, yet the tap wins, in the control
    // as well.
    tap('#group');
    expect([await chosen('#group'), page.plan.value]).toEqual([[true, false], 'PEE']);
  });

  it('outside a group never show two as chosen', async () => {
    const { tap, chosen } = await open();
    // The page doesn't answer this tap by changing `checked`, so "Invest" stays chosen. The free
    // pair has no such input and follows the last tap.
    tap('#told', 1);
    tap('#free', 0);
    tap('#free', 1);
    expect(await chosen('#told')).toEqual([true, false]);
    expect(await chosen('#free')).toEqual([false, true]);
  });
});
