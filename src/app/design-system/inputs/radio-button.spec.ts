/*
 * Mounts a real Material radio group with two of the app's buttons, bound to a form control that
 * starts at 1, and checks both directions. Changes to the control must reach the native inputs,
 * and a click must reach the control. The steps share one fixture, so each starts from the state
 * that the step before left.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { provideTestApp } from '@core/testing/test-app';
import { RadioButton } from './radio-button';

@Component({
  imports: [MatRadioGroup, RadioButton, ReactiveFormsModule],
  template: `
    <mat-radio-group [formControl]="control">
      <app-radio-button label="Invest" [value]="1" />
      <app-radio-button label="Receive" [value]="2" />
    </mat-radio-group>
  `,
})
class Page {
  readonly control = new FormControl(1);
}

describe('the choices of a radio group', () => {
  it('follow its control, and the control follows them', async () => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(Page);
    const { control } = fixture.componentInstance;
    const page = fixture.nativeElement as HTMLElement;
    // Waits for the fixture first: the buttons copy the group's state during change detection, so
    // an earlier read could find the old choice.
    const chosen = async () => {
      await fixture.whenStable();
      return [...page.querySelectorAll('input')].map((button) => button.checked);
    };
    expect(await chosen()).toEqual([true, false]);

    page.querySelectorAll('input')[1]?.click();
    expect(await chosen()).toEqual([false, true]);
    expect(control.value).toBe(2);

    // Without `nonNullable`, a reset sets null, which equals neither 1 nor 2, so no button stays
    // chosen.
    control.reset();
    expect(await chosen()).toEqual([false, false]);

    control.disable();
    await fixture.whenStable();
    expect(page.querySelectorAll('input:disabled')).toHaveLength(2);
  });
});
