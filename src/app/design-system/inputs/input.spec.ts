/*
 * Types amounts key by key into an `Input` created without a host page, leaves the field, and
 * compares its text, the control's validity and whether an error is displayed.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { provideTestApp } from '@core/testing/test-app';
import { Input } from './input';

describe('an amount typed into a French page', () => {
  const type = (text: string) => {
    TestBed.configureTestingModule({ providers: [provideTestApp({ language: 'fr' })] });
    const control = new FormControl<number | null>(null);
    const fixture = TestBed.createComponent(Input);
    fixture.componentRef.setInput('type', 'amount');
    fixture.componentRef.setInput('control', control);
    fixture.detectChanges();
    const page = fixture.nativeElement as HTMLElement;
    const field = page.querySelector('input') as HTMLInputElement;
    for (const key of text) {
      // Appends at the end without a `beforeinput`; the field still takes it as typing, because
      // the new text begins with the one it showed.
      field.value += key;
      field.dispatchEvent(new InputEvent('input'));
    }
    // Leaving the field ends any wait with the error, so the message has to be there exactly when
    // the control is invalid.
    field.dispatchEvent(new Event('blur'));
    fixture.detectChanges();
    return {
      shown: field.value,
      isValid: control.valid,
      isExplained: !!page.querySelector('app-field-error'),
    };
  };

  it.each<[text: string, shown: string, isValid: boolean]>([
    ['1234,5', '1 234,5', true],
    ['1234,567', '1 234,56', true],
    ['12,3456', '12,34', true],
    ['12,500', '12,5', false],
    ['1.234', '1,23', false],
    ['1.234,5', '1 234,5', true],
    ['12k', '12', false],
  ])('as %s shows %s and is taken: %s', (text, shown, isValid) => {
    expect(type(text)).toEqual({ shown, isValid, isExplained: !isValid });
  });
});
