/*
 * Checks how typed amounts become numbers, how numbers get their decimals, and how a control's
 * validity is streamed. The reading cases start from a control that holds 7, so an outcome of 7
 * means that the text was ignored.
 */
import { FormControl, Validators } from '@angular/forms';
import { DecimalHelper } from './decimal-helper';

describe('DecimalHelper', () => {
  it.each([
    ['12,5', 12.5],
    ['12.5', 12.5],
    ['1,234,5', 7],
    ['', 7],
    ['abc', 7],
  ])('reads the typed amount %s', (typed, amount) => {
    const numeric = new FormControl<number | null>(7);
    DecimalHelper.checkDecimalSeparator({ value: typed }, numeric);
    expect(numeric.value).toBe(amount);
  });

  it.each([
    [7, '7.00'],
    ['10,00', '10.00'],
    ['5,5', '5.5'],
    [0.5, '0.5'],
    [0, '0'],
  ])('writes %s as %s', (value, text) => {
    expect(DecimalHelper.addDefaultDecimals(value)).toBe(text);
  });

  it('follows the validity of a form', () => {
    const control = new FormControl('', Validators.required);
    const seen: boolean[] = [];
    DecimalHelper.isInvalid(control).subscribe((invalid) => seen.push(invalid));
    control.setValue('x');
    // A disabled control has the status DISABLED rather than VALID, so it is reported as invalid
    // although its value is filled in.
    control.disable();
    expect(seen).toEqual([true, false, true]);
  });
});
