import type { AbstractControl } from '@angular/forms';
import { map, Observable, startWith } from 'rxjs';
import { ObjectUtils } from './object-utils';

/** Reads one comma as the decimal mark. */
const toNumber = (value: unknown): number => {
  const number = Number(value);
  return Number.isNaN(number) ? Number(String(value).replace(',', '.')) : number;
};

export class DecimalHelper {
  /** Hands the amount typed in a text field on to the control that holds it as a number. */
  static checkDecimalSeparator(typed: { value: unknown }, numeric?: AbstractControl | null): void {
    if (!numeric || ObjectUtils.isEmpty(typed.value)) return;
    const number = toNumber(typed.value);
    if (!Number.isNaN(number) && number !== numeric.value) numeric.setValue(number);
  }

  /** 7 gives "7.00", 5.5 stays "5.5", 0 stays "0". */
  static addDefaultDecimals(value: number | string): string {
    const number = toNumber(value);
    return number !== 0 && Number.isInteger(number) ? `${number}.00` : String(number);
  }

  /** Now, and after each change. */
  static isValid(control: AbstractControl): Observable<boolean> {
    return control.statusChanges.pipe(
      map((status) => status === 'VALID'),
      startWith(control.valid),
    );
  }

  static isInvalid(control: AbstractControl): Observable<boolean> {
    return DecimalHelper.isValid(control).pipe(map((valid) => !valid));
  }
}
