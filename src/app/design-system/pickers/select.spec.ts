/*
 * Checks what a select shows for the value of its control, and what the control holds after the
 * sheet has closed. A stub replaces the bottom sheet and closes at once with a given result, so a
 * single click runs the whole path from opening to storing the value.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { provideTestApp } from '@core/testing/test-app';
import { of } from 'rxjs';
import { Select } from './select';

describe('a select', () => {
  const items = [
    { label: 'One', code: '1' },
    { label: 'Three', code: '3' },
  ];
  const choose = (control: FormControl, result: unknown, itemValueProperty?: string) => {
    // `of` emits during the subscription, so the control already has its new value when `click`
    // returns.
    const bottomSheet = { open: () => ({ afterDismissed: () => of(result) }) };
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: MatBottomSheet, useValue: bottomSheet }],
    });
    const fixture = TestBed.createComponent(Select);
    fixture.componentRef.setInput('control', control);
    fixture.componentRef.setInput('items', items);
    fixture.componentRef.setInput('itemValueProperty', itemValueProperty);
    fixture.detectChanges();
    const button = (fixture.nativeElement as HTMLElement).querySelector('button') as HTMLButtonElement;
    // Read before the click, so this is the label for the initial value and not for the chosen
    // one.
    const shown = button.querySelector('span')?.textContent;
    button.click();
    return { shown, value: control.value as unknown };
  };

  // The control holds the number 3 and the item the string '3'; the default `compareWith` uses
  // `==`, so they match.
  it('shows the item whose code reads like the value', () => {
    expect(choose(new FormControl(3), '1', 'code')).toEqual({ shown: 'Three', value: '1' });
  });

  // Objects compare by reference, so the control has to hold the very item from the list.
  it('holds whole items when they have no code', () => {
    expect(choose(new FormControl(items[0]), items[1])).toEqual({ shown: 'One', value: items[1] });
  });

  // With `clearOnDismiss` off, its default, each falsy result counts as closing without a choice.
  it.each([undefined, '', 0, false])('keeps its value when the sheet closes with %o', (result) => {
    expect(choose(new FormControl('3'), result, 'code').value).toBe('3');
  });
});
